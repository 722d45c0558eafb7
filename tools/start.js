/** Installs what is missing, serves the game and prints its address. */
import { spawn } from 'node:child_process'
import { join } from 'node:path'
import { installPackages } from './setup.js'

const root = join(import.meta.dirname, '..')
installPackages()
const vite = spawn(process.execPath, [join(root, 'node_modules/vite/bin/vite.js'), '--host', ...process.argv.slice(2)], {
  cwd: root,
  stdio: 'inherit',
})
vite.on('exit', code => process.exit(code ?? 0))
