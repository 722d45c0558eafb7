/** Contact sheets of the drawings, into out/: all of ours, or those named. */
import { createServer } from 'vite'

const server = await createServer({ server: { middlewareMode: true, ws: false, watch: null }, logLevel: 'error' })
try {
  const { drawSheets } = await server.ssrLoadModule('/tools/pictures/sheets.ts')
  await drawSheets(process.argv.slice(2))
} finally {
  await server.close()
}
