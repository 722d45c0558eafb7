/** Contact sheets into out/: of all our drawings, or the named ones. `questions [jgw | yw12 …]`: the lessons' pictures. */
import { writeFileSync } from 'node:fs'
import { installChromium, installPackages } from '../setup.js'

installPackages()
const { createToolServer } = await import('../server.js')
const names = process.argv.slice(2)
const server = await createToolServer()

async function writeParts() {
  const { drawParts } = await import('../ui/draw.js')
  await server.listen()
  for (const [i, picture] of (await drawParts(server)).entries()) {
    const file = `out/ui-${i + 1}.png`
    writeFileSync(file, picture)
    console.log(`${file}: parts of screens`)
  }
}

try {
  const { drawSheets } = await server.ssrLoadModule('/tools/pictures/sheets.ts')
  await drawSheets(names)
  if (names.length === 0 && installChromium()) await writeParts()
} finally {
  await server.close()
}
