/** Installs what is missing, serves the game and prints its address. */
import { spawn } from 'node:child_process'
import { join } from 'node:path'
import { installPackages, root } from './setup.js'

installPackages()
const vite = spawn(process.execPath, [join(root, 'node_modules/vite/bin/vite.js'), '--host', ...process.argv.slice(2)], {
  cwd: root,
  stdio: ['inherit', 'inherit', 'pipe'],
})
let runsAt
vite.stderr.on('data', words => {
  runsAt ??= /process for this project at (\S+)/.exec(words)?.[1]
  if (!runsAt) process.stderr.write(words)
})
vite.on('close', code => {
  if (runsAt) console.log(`The game already runs: ${runsAt}`)
  process.exit(runsAt ? 0 : (code ?? 0))
})
