/**
 * The game's font: first the characters that a new player's first screens write, with plainer digits and Latin letters,
 * then all others. What is written before its font has come shows in the device's own, and is written again when it comes.
 */
import { fontFamilies, screen } from '../engine/draw/drawing.ts'
import { insist } from '../engine/resources.ts'

const [FIRST, REST] = fontFamilies
const files = {
  first: [
    ['kuaile.woff2', FIRST, {}],
    ['letters.woff2', FIRST, { unicodeRange: 'U+21-7E' }],
  ],
  rest: [['rest.woff2', REST, {}]],
} as const

/** Seconds that a screen waits for its font. */
const PATIENCE = 5

async function load(part: keyof typeof files) {
  const faces = files[part].map(([file, family, rules]) => new FontFace(family, `url(art/${file})`, rules).load())
  for (const face of await Promise.all(faces)) document.fonts.add(face)
  screen.fonts++
}

/** Comes back with the font, or without it when that takes too long; then it is still asked for, again and again. */
export function loadFont(part: keyof typeof files): Promise<void> {
  const there = insist(() => load(part), { tries: 10 }).catch(error => console.warn('[font]', error))
  return Promise.race([there, new Promise<void>(done => setTimeout(done, PATIENCE * 1000))])
}
