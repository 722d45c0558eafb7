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

/** A name in the middle of its cell. */
function label(name: string, { width, left, top }: { width: number; left: number; top: number }) {
  const words = `<text x="${width / 2}" y="16" font-size="${Math.min(15, (width / name.length) * 1.7)}" text-anchor="middle" fill="#4a3426">${name}</text>`
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${LABEL}">${lettering(words)}</svg>`
  return { input: Buffer.from(svg), left, top }
}

/** A picture's name without the parts that all names on its sheet share. */
function shorten(art: string, arts: readonly string[]) {
  const distinct = art.split('/').filter((part, i) => arts.some(other => other.split('/')[i] !== part))
  return distinct.join('/') || art
}

interface Grid {
  /** Width of a cell. */
  cell: number
  columns: number
}

/** Pictures in a grid, with their names below. */
export async function compose(arts: readonly string[], { cell, columns }: Grid, names = arts.map(art => shorten(art, arts))) {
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
      return [picture, label(names[i]!, { width: cell, left, top: top + rowHeight })]
    }),
  )
  const size = { width: columns * cell, height: Math.ceil(arts.length / columns) * (rowHeight + LABEL) }
  return sharp({ create: { ...size, channels: 3, background: '#dff0e6' } }).composite(tiles.flat())
}

async function drawSheet(file: string, arts: readonly string[], grid: Grid) {
  mkdirSync(join(root, 'out'), { recursive: true })
  await (await compose(arts, grid)).png().toFile(join(root, 'out', file))
  console.log(`out/${file}: ${arts.length} pictures`)
}

/** One sheet, or as many numbered ones as the pictures need. */
async function drawPages(name: string, arts: readonly string[], grid: Grid & { rows: number }) {
  const perPage = grid.columns * grid.rows
  for (let start = 0; start < arts.length; start += perPage) {
    const file = arts.length > perPage ? `${name}-${start / perPage + 1}.png` : `${name}.png`
    await drawSheet(file, arts.slice(start, start + perPage), grid)
  }
}

const keys = <K extends string>(table: Record<K, unknown>) => Object.keys(table) as K[]

const model = 'xiaoming'
/** People, and what they can do and wear. */
export const figures = {
  people: keys<Who>(cast).map(who => personArt(who)),
  poses: keys<Pose>(poses).map(pose => personArt(model, { pose })),
  faces: keys<Face>(faces).map(face => headArt(model, face)),
  clothes: keys<Clothes>(clothes).map(one => personArt(model, { clothes: one, wear: 'nothing' })),
  wears: keys<Wear>(wears).map(wear => personArt(model, { wear })),
}

async function drawChosen(names: readonly string[]) {
  const grid = names.length > 16 ? { cell: 150, columns: 10, rows: 8 } : { cell: 300, columns: 4, rows: 4 }
  await drawPages('chosen', names, grid)
  for (const fault of (await Promise.all(names.map(cutSides))).flat()) console.error(fault)
}

/** Everything we draw ourselves, and the icons that the game shows. */
async function drawAll() {
  const things = readdirSync(join(root, 'src/art/things'))
    .filter(file => file.endsWith('.svg'))
    .map(file => file.slice(0, -4))
  const mentioned = [...((await mentionedArt()) ?? [])].map(([art]) => art)
  const icons = mentioned.filter(art => !art.includes('/') && !things.includes(art))
  const places = placeNames.map(place => `place/${place}`)
  await drawPages('things', things, { cell: 150, columns: 10, rows: 8 })
  await drawPages('places', places, { cell: 400, columns: 4, rows: 3 })
  await drawPages('scenes', Object.keys(scenes), { cell: 330, columns: 5, rows: 6 })
  for (const [name, arts] of Object.entries(figures)) await drawPages(name, arts, { cell: 200, columns: 8, rows: 5 })
  await drawPages('icons', icons.sort(), { cell: 150, columns: 10, rows: 8 })
}

/** What `npm run art` draws: the pictures of these names, after "questions" the lessons' pictures, and without names all. */
export async function drawSheets(names: readonly string[]) {
  if (names[0] === 'questions') await drawQuestionSheets(names.slice(1))
  else if (names.length > 0) await drawChosen(names)
  else await drawAll()
}
