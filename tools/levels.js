/** npm run levels -- 1147 c5 all --sheet FILE.png: plays levels, prints a line each and their sum, and draws their starts and ends. More options: --help. */
import { installPackages } from './setup.js'

installPackages()
process.setSourceMapsEnabled(true)
const { createToolServer } = await import('./server.js')
const server = await createToolServer()
let failed = 1
try {
  const { run } = await server.ssrLoadModule('/tools/levels/run.ts')
  failed = await run(process.argv.slice(2), server)
} finally {
  await server.close()
}
process.exit(failed > 0 ? 1 : 0)
