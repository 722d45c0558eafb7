/** Makes all sounds again and measures them: only needed after a change of a sound, as the clips are in the repository. */
import { spawnSync } from 'node:child_process'
import { join } from 'node:path'
import { root } from '../setup.js'

const run = (program, ...args) => spawnSync(program, args, { stdio: ['ignore', 'inherit', 'pipe'], encoding: 'utf8' })
const missing = [
  ['python3', '-c', 'import numpy, scipy'],
  ['fluidsynth', '-q', '--version'],
  ['ffmpeg', '-v', 'quiet', '-h'],
].some(([command, ...args]) => spawnSync(command, args, { stdio: 'ignore' }).status !== 0)
if (missing) {
  console.error(
    'To make the sounds, install python3 with numpy and scipy, fluidsynth, the sound font fluid-soundfont-gm and ffmpeg.',
  )
  process.exit(1)
}
for (const [program, ...args] of [['render.py', ...process.argv.slice(2)], ['check.py']]) {
  const { status, stderr } = run('python3', '-B', join(root, 'tools/sound', program), ...args)
  if (stderr) console.error(stderr)
  if (status !== 0) process.exit(status ?? 1)
}
