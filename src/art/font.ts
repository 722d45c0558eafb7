/**
 * The game's font: first the characters that a new player's first screens write, with plainer digits and Latin letters,
 * then all others. Text written before its font has loaded shows in a fallback font, and is redrawn when the font arrives.
 */

import { fontFamilies, screen } from '../engine/draw/drawing.ts'
import { environment } from '../engine/environment.ts'
import { retry, type Schedule } from '../engine/index.ts'

const files: Record<'first' | 'rest', [file: string, name: string, range?: string][]> = {
  first: [
    // Letters and digits are a font family of their own: within one family the last file would win where ranges overlap.
    ['letters.woff2', 'KuaiLeLetters', 'U+21-7E'],
    ['kuaile.woff2', 'KuaiLe'],
  ],
  rest: [['rest.woff2', 'KuaiLeRest']],
}

/** Seconds that a screen waits for its font. */
const TIMEOUT = 5

async function load(part: keyof typeof files) {
  const names = await Promise.all(files[part].map(([file, name, range]) => environment.loadFont(`art/${file}`, name, range)))
  for (const name of names) if (!fontFamilies.includes(name)) fontFamilies.push(name)
  screen.loadedFonts++
}

/** Resolves with the font, or without it after a timeout; loading then goes on in the background, with retries. */
export function loadFont(part: keyof typeof files, schedule?: Schedule): Promise<void> {
  const there = retry(() => load(part), { rounds: 10 }, schedule).catch(error => console.warn('[font]', error))
  return Promise.race([there, new Promise<void>(done => setTimeout(done, TIMEOUT * 1000))])
}
