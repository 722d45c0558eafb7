/** Leaves in dist/ a folder that any web server can serve from any path; with the word `mini` in dist-mini/ one for hosts without a page. */
import { spawnSync } from 'node:child_process'
import { join } from 'node:path'
import { installPackages, root } from './setup.js'

installPackages()
const config = process.argv[2] === 'mini' ? ['--config', 'vite.mini.config.ts'] : []
const { status } = spawnSync(process.execPath, [join(root, 'node_modules/vite/bin/vite.js'), 'build', ...config], {
  cwd: root,
  stdio: 'inherit',
})
process.exit(status ?? 1)
