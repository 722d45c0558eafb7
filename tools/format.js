/** Puts right what `npm run check` says about style; with names of files, only there. */
import { spawnSync } from 'node:child_process'
import { join } from 'node:path'
import { installPackages, root } from './setup.js'

installPackages()
const biome = join(root, 'node_modules/@biomejs/biome/bin/biome')
const { status } = spawnSync(process.execPath, [biome, 'check', '--write', ...process.argv.slice(2)], { stdio: 'inherit' })
process.exit(status ?? 1)
