/*
 * Draws the cast and checks the results in three ways: as SVG text, as pixels and as picture
 * names. The text check looks for unmatched tags and broken values, while the pixel check renders
 * a picture and looks for paint on the border of its frame. Both return lists of readable faults,
 * so a test passes when the list is empty and otherwise shows which picture failed. The last table
 * follows a change of look through nextLook and personArt to the final name.
 */
import sharp from 'sharp'
import { describe, expect, it } from 'vitest'
import { cast } from './cast.ts'
import { clothes } from './clothes/index.ts'
import { faces } from './faces.ts'
import { drawPerson } from './index.ts'
import { headArt, nextLook, type PersonArt, type PersonLook, personArt, personBox, type Who } from './names.ts'
import { poses } from './poses.ts'
import { bullyFigure, pupilFigure, teacherFigure } from './skeleton.ts'
import { wears } from './wears.ts'

/**
 * Object.keys gives plain strings; the cast keeps the exact names, so that they fit the types of a
 * look.
 */
const keys = <T extends object>(table: T) => Object.keys(table) as (keyof T)[]

/** Finds tags that do not match, and values that are no numbers. */
function faultsOf(svg: string): string[] {
  const open: string[] = []
  const faults: string[] = svg.match(/NaN|undefined|null|Infinity|\[object|false/g) ?? []
  // A tag whose attributes are badly quoted does not match here, so its partner is reported
  // instead: `<g fill=red></g>` leaves a closing tag with nothing to pop.
  for (const [, close, name = '', , self] of svg.matchAll(/<(\/?)(\w+)((?:\s[\w:-]+="[^"<]*")*)\s*(\/?)>/g)) {
    if (close && open.pop() !== name) faults.push(`</${name}>`)
    if (!close && !self) open.push(name)
  }
  // Tags still open at the end count as faults too.
  return [...faults, ...open]
}

/** Tells at which sides the frame cuts off the drawing. */
async function cutSides(art: PersonArt): Promise<string[]> {
  const { svg, width, height } = drawPerson(art)
  const size = [Math.round(width / 3), Math.round(height / 3)]
  // Only the first `<svg ` is replaced, which gives the root its size in pixels.
  const sized = Buffer.from(svg.replace('<svg ', `<svg width="${size[0]}" height="${size[1]}" `))
  const { data, info } = await sharp(sized).ensureAlpha().raw().toBuffer({ resolveWithObject: true })
  // Four bytes make a pixel and the last is its opacity. Up to 60 of 255 is let through, so a
  // faint edge does not count as cut off.
  const solid = (x: number, y: number) => data[(y * info.width + x) * 4 + 3]! > 60
  const across = (y: number) => Array.from({ length: info.width }, (_, x) => solid(x, y)).includes(true)
  const down = (x: number) => Array.from({ length: info.height }, (_, y) => solid(x, y)).includes(true)
  const sides = { top: across(0), bottom: across(info.height - 1), left: down(0), right: down(info.width - 1) }
  return keys(sides)
    .filter(side => sides[side])
    .map(side => `${art} ${side}`)
}

describe('the cast', () => {
  it('is drawn as valid SVG in every pose, with every face, outfit and accessory', () => {
    // Varies one table at a time instead of combining them all, so the number of pictures grows
    // with the sum of the tables, not their product.
    const looks: PersonLook[] = [
      ...keys(poses).map(pose => ({ pose })),
      ...keys(faces).map(face => ({ face })),
      ...keys(clothes).map(one => ({ clothes: one, pose: 'kneel' as const })),
      ...keys(wears).map(wear => ({ wear, flip: true, hair: '#ff0000' })),
    ]
    const arts = keys(cast).flatMap(who => [headArt(who), ...looks.map(look => personArt(who, look))])
    expect(arts.flatMap(art => faultsOf(drawPerson(art).svg).map(fault => `${art}: ${fault}`))).toEqual([])
  })

  it('fits into the frames that the game knows', async () => {
    // Only these people are rendered here; somebody who reaches further out than they do belongs
    // in this list.
    const widest: Who[] = ['xiaohong', 'baby', 'bigman', 'general', 'fairy', 'official', 'dwarf']
    const arts = widest.flatMap(who => [headArt(who), ...keys(poses).map(pose => personArt(who, { pose }))])
    expect((await Promise.all(arts.map(cutSides))).flat()).toEqual([])
  })

  it('has a drawing for every part that its animations show', async () => {
    const figures = [pupilFigure('xiaohong'), teacherFigure('lin'), bullyFigure()]
    // Collects the pictures the parts start with and those that the tracks switch to later; the
    // root has no picture and adds nothing.
    const arts = figures.flatMap(({ parts, animations }) => [
      ...parts.flatMap(part => part.art ?? []),
      ...keys(animations).flatMap(name =>
        Object.values(animations[name]!.tracks).flatMap(track => track.art?.map(key => key[1]) ?? []),
      ),
    ])
    expect((await Promise.all([...new Set(arts)].map(art => cutSides(art as PersonArt)))).flat()).toEqual([])
  })

  it('has the same box in every pose', () => {
    const boxes = keys(poses).map(pose => personBox(personArt('lele', { pose })))
    expect(new Set(boxes.map(({ width, height }) => `${width} ${height}`)).size).toBe(1)
    // Spelling out the defaults must give the same name, `person/lele/stand/smile`, so that one
    // picture does not get two names.
    expect(personArt('lele')).toBe(personArt('lele', { pose: 'stand', face: 'smile', hold: 'nothing', wear: [] }))
  })
})

it.each([
  ['a new pose brings its own face', { pose: 'hug', face: 'worried' }, { pose: 'cheer' }, 'cheer/laugh'],
  ['or the one that is asked for', { pose: 'hug' }, { pose: 'cheer', face: 'stars' }, 'cheer/stars'],
  ['a new face leaves all else', { pose: 'hold', hold: 'sock' }, { face: 'cry' }, 'hold/cry/hold=sock'],
  ['what was held stays in the hand', { pose: 'sing' }, { pose: 'cheer' }, 'cheer/laugh/hold=microphone'],
  ['unless the hand is needed', { pose: 'write' }, { pose: 'pray' }, 'pray/closed'],
  ['a book stays on its desk', { pose: 'desk' }, { pose: 'raise' }, 'raise/happy'],
  ['and so with who cheers there', { pose: 'desk' }, { pose: 'rejoice' }, 'rejoice/laugh/hold=open-book'],
] as const)('the next look: %s', (_, now, next, art) => {
  expect(personArt('xiaoming', nextLook(now, next))).toBe(`person/xiaoming/${art}`)
})
