/** npm run docs: draws the pictures of the Markdown pages anew, or the named ones, into docs/. */
import { installChromium, installPackages } from './setup.js'

installPackages()
if (!installChromium()) process.exit(1)
const { createToolServer } = await import('./server.js')
const server = await createToolServer()
try {
  const { drawDocs } = await server.ssrLoadModule('/tools/docs/draw.ts')
  await drawDocs(process.argv.slice(2), server)
} finally {
  await server.close()
}
