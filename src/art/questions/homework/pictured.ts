/** Exercises told in pictures: rows that go on, and scales in balance. */
import type { Box } from '../../../engine/index.ts'
import { area, dot, each, line, tidy } from '../../svg.ts'
import { type DrawPart, frame, WIDTH } from './blocks.ts'
import { print, sketch, write } from './hand.ts'
import { SHEET } from './paper.ts'
import type { Picture } from './sheet.ts'

const isArt = (word: string) => /[a-z]/.test(word)

/** What the pupil put in (in brackets) gets a dashed frame. */
export const series: DrawPart = (words, top, { picture, ink = 'pen' }) => {
  const rows = words.split(' / ').map(row => row.split(' '))
  const taken: Box[] = []
  const drawn = rows.flatMap((row, i) => {
    const size = Math.min(96, WIDTH / row.length)
    return row.map((word, place) => {
      const box = { x: SHEET.left + place * size, y: top + i * 104 + (96 - size) / 2, width: size, height: size }
      taken.push(box)
      const [x, y] = [box.x + size / 2, box.y + size / 2]
      const inner = { x: box.x + 9, y: box.y + 9, width: size - 18, height: size - 18 }
      if (!word.startsWith('['))
        return isArt(word)
          ? picture(word, x, y, size * 0.86)
          : print(word, x, y + size * 0.24, { size: size * 0.7, anchor: 'middle' })
      const written = word.slice(1, -1)
      const rim = { x: box.x + 2, y: box.y + 2, width: size - 4, height: size - 4 }
      const dashes = frame(rim, 10, 'fill="#fffaf0" stroke="#f5a623" stroke-width="4" stroke-dasharray="10 7"')
      if (isArt(written)) return dashes + sketch(written, inner)
      return dashes + write(written, x, y + size * 0.26, { size: size * 0.74, ink, anchor: 'middle' })
    })
  })
  return { svg: drawn.join(''), taken, end: top + 104 * rows.length }
}

const METAL = '#8291b5'

function scales(words: string, maxCount: number, box: Box, picture: Picture): string {
  const middle = box.x + box.width / 2
  const pan = box.width * 0.42
  const y = box.y + box.height - 62
  const size = Math.min(70, pan / maxCount)
  const load = (things: string[], centre: number) => {
    return things.map((thing, i) => {
      const x = centre + (i - (things.length - 1) / 2) * size
      return isArt(thing) ? picture(thing, x, y - size / 2 + 2, size) : print(thing, x, y - 8, { size: 60, anchor: 'middle' })
    })
  }
  const sides = words.split(' = ').map((side, i) => {
    const centre = middle + (i ? 1 : -1) * box.width * 0.25
    const bowl = `M${tidy(centre - pan / 2)} ${y}H${tidy(centre + pan / 2)}Q${tidy(centre)} ${y + 38} ${tidy(centre - pan / 2)} ${y}Z`
    return load(side.split(' '), centre).join('') + area(bowl, METAL)
  })
  const stand = line(
    `M${tidy(middle - box.width * 0.25)} ${y + 17}H${tidy(middle + box.width * 0.25)}M${middle} ${y + 17}V${y + 50}`,
    METAL,
    8,
  )
  return (
    frame(box, 14, 'fill="#d5ecf9"') +
    stand +
    line(`M${middle - 28} ${y + 52}H${middle + 28}`, METAL, 10) +
    sides.join('') +
    dot(middle, y + 17, 9, '#f5a623')
  )
}

export const balance: DrawPart = (words, top, { picture }) => {
  const all = words.split(' / ')
  // An animal is drawn equally large on all scales, or it would seem to weigh less on some.
  const maxCount = Math.max(...all.flatMap(one => one.split(' = ')).map(side => side.split(' ').length))
  const width = (WIDTH - 12 * (all.length - 1)) / all.length
  const taken = all.map((_, i) => ({ x: SHEET.left + i * (width + 12), y: top, width, height: 172 }))
  return { svg: each(all, (one, i) => scales(one, maxCount, taken[i]!, picture)), taken, end: top + 184 }
}
