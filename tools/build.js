/** Leaves in dist/ a folder that any web server can serve from any path. */
import { spawnSync } from 'node:child_process'
import { join } from 'node:path'
import { installPackages } from './setup.js'

installPackages()
const root = join(import.meta.dirname, '..')
const { status } = spawnSync(process.execPath, [join(root, 'node_modules/vite/bin/vite.js'), 'build'], {
  cwd: root,
  stdio: 'inherit',
})
process.exit(status ?? 1)
