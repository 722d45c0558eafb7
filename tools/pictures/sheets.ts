/** Contact sheets: pictures side by side with their names, to be looked at. */
import { mkdirSync, readdirSync } from 'node:fs'
import { join } from 'node:path'
import sharp from 'sharp'
import { cast } from '../../src/art/people/cast.ts'
import { clothes } from '../../src/art/people/clothes/index.ts'
import { faces } from '../../src/art/people/faces.ts'
import { type Clothes, type Face, headArt, type Pose, personArt, type Wear, type Who } from '../../src/art/people/names.ts'
import { poses } from '../../src/art/people/poses.ts'
import { wears } from '../../src/art/people/wears.ts'
import { placeNames } from '../../src/art/places/index.ts'
import { scenes } from '../../src/art/scenes/index.ts'
import { drawnSize } from './draw.ts'
import { cutSides } from './edges.ts'
import { lettering } from './lettering.ts'
import { drawQuestionSheets } from './questionSheets.ts'
import { mentionedArt } from './release.ts'
import { paint } from './render.ts'

const root = join(import.meta.dirname, '../..')
const LABEL = 22

const label = (name: string, width: number, left: number, top: number) => {
  const words = `<text x="${width / 2}" y="16" font-size="${Math.min(15, (width / name.length) * 1.7)}" text-anchor="middle" fill="#4a3426">${name}</text>`
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${LABEL}">${lettering(words)}</svg>`
  return { input: Buffer.from(svg), left, top }
}

/** A picture's name without the parts that all names on its sheet share. */
function shorten(art: string, arts: readonly string[]) {
  const own = art.split('/').filter((part, i) => arts.some(other => other.split('/')[i] !== part))
  return own.join('/') || art
}

async function sheet(file: string, arts: readonly string[], cell: number, columns: number) {
  const sizes = arts.map(art => {
    const fit = (cell - 16) / Math.max(...drawnSize(art, 1))
    return drawnSize(art, fit).map(side => Math.max(1, Math.round(side))) as [width: number, height: number]
  })
  const rowHeight = Math.max(...sizes.map(([, height]) => height)) + 16
  const tiles = await Promise.all(
    arts.map(async (art, i) => {
      const [width, height] = sizes[i]!
      const [left, top] = [(i % columns) * cell, Math.floor(i / columns) * (rowHeight + LABEL)]
      const picture = {
        input: await paint(art, width, height),
        left: left + Math.round((cell - width) / 2),
        top: top + Math.round((rowHeight - height) / 2),
      }
      return [picture, label(shorten(art, arts), cell, left, top + rowHeight)]
    }),
  )
  const size = { width: columns * cell, height: Math.ceil(arts.length / columns) * (rowHeight + LABEL) }
  mkdirSync(join(root, 'out'), { recursive: true })
  await sharp({ create: { ...size, channels: 3, background: '#dff0e6' } })
    .composite(tiles.flat())
    .png()
    .toFile(join(root, 'out', file))
  console.log(`out/${file}: ${arts.length} pictures`)
}

async function drawPages(name: string, arts: readonly string[], cell: number, columns: number, rows: number) {
  const perPage = columns * rows
  for (let start = 0; start < arts.length; start += perPage)
    await sheet(
      arts.length > perPage ? `${name}-${start / perPage + 1}.png` : `${name}.png`,
      arts.slice(start, start + perPage),
      cell,
      columns,
    )
}

const keys = <K extends string>(table: Record<K, unknown>) => Object.keys(table) as K[]

/** Without names: everything we draw ourselves, and the icons that the game shows. "questions": the lessons' pictures. */
export async function drawSheets(names: readonly string[]) {
  if (names[0] === 'questions') return drawQuestionSheets(names.slice(1))
  if (names.length > 0) {
    await (names.length > 16 ? drawPages('chosen', names, 150, 10, 8) : drawPages('chosen', names, 300, 4, 4))
    for (const fault of (await Promise.all(names.map(cutSides))).flat()) console.error(fault)
    return
  }
  const things = readdirSync(join(root, 'src/art/things'))
    .filter(file => file.endsWith('.svg'))
    .map(file => file.slice(0, -4))
  const icons = [...((await mentionedArt()) ?? [])].map(([art]) => art).filter(art => !art.includes('/') && !things.includes(art))
  const places = placeNames.map(place => `place/${place}`)
  const people = keys<Who>(cast)
  const model = 'xiaoming'
  await drawPages('things', things, 150, 10, 8)
  await drawPages('places', places, 400, 4, 3)
  await drawPages('scenes', Object.keys(scenes), 330, 5, 6)
  const figures: Record<string, string[]> = {
    cell: people.map(who => personArt(who)),
    poses: keys<Pose>(poses).map(pose => personArt(model, { pose })),
    columns: keys<Face>(faces).map(face => headArt(model, face)),
    rows: keys<Clothes>(clothes).map(one => personArt(model, { clothes: one, wear: 'nothing' })),
    wears: keys<Wear>(wears).map(wear => personArt(model, { wear })),
  }
  for (const [name, arts] of Object.entries(figures)) await drawPages(name, arts, 200, 8, 5)
  await drawPages('icons', icons.sort(), 150, 10, 8)
}
