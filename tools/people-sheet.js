/** Draws contact sheets of the cast into out/: everybody, all poses, all faces. Usage: node tools/people-sheet.js [who] [pictures...] */
import { mkdirSync } from 'node:fs'
import { join } from 'node:path'
import sharp from 'sharp'
import { runnerImport } from 'vite'

const root = join(import.meta.dirname, '..')
/**
 * Vite's runner compiles the TypeScript modules on the fly, so plain Node can use them. With
 * `configFile: false`, the project's own Vite settings and plugins stay out.
 */
const load = async file =>
  (await runnerImport(join(root, 'src/art/people', file), { root, configFile: false, logLevel: 'error' })).module
const { drawPerson } = await load('index.ts')
const { headArt, personArt } = await load('names.ts')
const { cast } = await load('cast.ts')
const { poses } = await load('poses.ts')
const { faces } = await load('faces.ts')
const { clothes } = await load('clothes/index.ts')
const { wears } = await load('wears.ts')
mkdirSync(join(root, 'out'), { recursive: true })

async function sheet(name, arts, columns, scale = 1) {
  const drawn = arts.map(art => drawPerson(art))
  const width = Math.max(...drawn.map(one => one.width)) * scale
  const height = Math.max(...drawn.map(one => one.height)) * scale
  // Cells are a little smaller than the largest drawing, so neighbours of full size overlap
  // slightly. For a width of 200 the columns lie 188 apart.
  const [cellX, cellY] = [Math.ceil(width * 0.94), Math.ceil(height * 0.9)]
  // Each drawing is centred across its cell, and drawings of one row share a bottom line, so
  // people of different heights stand on the same ground.
  const cells = await Promise.all(
    drawn.map(async (one, i) => ({
      input: await sharp(
        Buffer.from(one.svg.replace('<svg ', `<svg width="${one.width * scale}" height="${one.height * scale}" `)),
      )
        .png()
        .toBuffer(),
      left: Math.round((i % columns) * cellX + (width - one.width * scale) / 2),
      top: Math.round(Math.floor(i / columns) * cellY + height - one.height * scale),
    })),
  )
  // The extra tenth and 0.15 make up for the narrowed cells: with 8 columns and a width of 200 the
  // last drawing ends at 7 × 188 + 200 = 1516, within 1524.
  const size = {
    width: Math.ceil(columns * cellX + width * 0.1),
    height: Math.ceil(Math.ceil(arts.length / columns) * cellY + height * 0.15),
  }
  await sharp({ create: { ...size, channels: 4, background: '#dff0fb' } })
    .composite(cells)
    .png()
    .toFile(join(root, `out/${name}.png`))
  console.log(`out/${name}.png: ${arts.length} pictures`)
}

/**
 * The first argument is taken as `who` even when pictures follow; then just those pictures are
 * drawn, into some.png, and `who` has no effect.
 */
const [who = 'xiaoming', ...wanted] = process.argv.slice(2)
if (wanted.length > 0) await sheet('some', wanted, 5, 2)
else {
  await sheet(
    'cast',
    Object.keys(cast).map(one => personArt(one)),
    10,
  )
  await sheet(
    'poses',
    Object.keys(poses).map(pose => personArt(who, { pose })),
    8,
  )
  await sheet(
    'faces',
    Object.keys(faces).map(face => headArt(who, face)),
    8,
    1.2,
  )
  await sheet(
    'clothes',
    Object.keys(clothes).map(one => personArt(who, { clothes: one, wear: 'nothing' })),
    12,
  )
  await sheet(
    'wears',
    Object.keys(wears).map(one => personArt(who, { wear: one })),
    10,
  )
}
