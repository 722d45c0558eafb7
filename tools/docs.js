/** npm run docs: draws the pictures of the Markdown pages anew, or the named ones, into docs/. */
import { installChromium, installPackages } from './setup.js'

installPackages()
if (!installChromium()) process.exit(1)
const { createServer } = await import('vite')
const server = await createServer({ server: { port: 0, host: '127.0.0.1', hmr: false, watch: null }, logLevel: 'error' })
try {
  const { drawDocs } = await server.ssrLoadModule('/tools/docs/draw.ts')
  await drawDocs(process.argv.slice(2), server)
} finally {
  await server.close()
}
