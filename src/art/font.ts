/**
 * The game's font: first the characters that a new player's first screens write, with plainer digits and Latin letters,
 * then all others. What is written before its font has come shows in the device's own, and is written again when it comes.
 */
import { fontFamilies, screen } from '../engine/draw/drawing.ts'
import type { Turn } from '../engine/line.ts'
import { page } from '../engine/page.ts'
import { insist } from '../engine/resources.ts'

const files: Record<'first' | 'rest', [file: string, name: string, range?: string][]> = {
  first: [
    // A family of its own, asked first: within one family, the file that comes last would win.
    ['letters.woff2', 'KuaiLeLetters', 'U+21-7E'],
    ['kuaile.woff2', 'KuaiLe'],
  ],
  rest: [['rest.woff2', 'KuaiLeRest']],
}

/** Seconds that a screen waits for its font. */
const PATIENCE = 5

async function load(part: keyof typeof files) {
  const names = await Promise.all(files[part].map(([file, name, range]) => page.loadFont(`art/${file}`, name, range)))
  for (const name of names) if (!fontFamilies.includes(name)) fontFamilies.push(name)
  screen.fonts++
}

/** Comes back with the font, or without it when that takes too long; then it is still asked for, again and again. */
export function loadFont(part: keyof typeof files, turn?: Turn): Promise<void> {
  const there = insist(() => load(part), { tries: 10 }, turn).catch(error => console.warn('[font]', error))
  return Promise.race([there, new Promise<void>(done => setTimeout(done, PATIENCE * 1000))])
}
