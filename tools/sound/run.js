/** Makes all sounds again and measures them: only needed after a change of a sound, as the clips are in the repository. */
import { spawnSync } from 'node:child_process'
import { join } from 'node:path'
import { root } from '../setup.js'

/**
 * Whether this program is installed.
 * @param {string} program
 * @param {string[]} args With them it ends at once.
 */
const works = (program, ...args) => spawnSync(program, args, { stdio: 'ignore' }).status === 0

/**
 * Runs one of our programs; ends this one if it fails.
 * @param {string} file
 * @param {string[]} args
 */
function run(file, ...args) {
  const { status, stderr } = spawnSync('python3', ['-B', join(root, 'tools/sound', file), ...args], {
    stdio: ['ignore', 'inherit', 'pipe'],
    encoding: 'utf8',
  })
  if (stderr) console.error(stderr)
  if (status !== 0) process.exit(status ?? 1)
}

const hasPython = works('python3', '-c', 'import numpy, scipy')
if (!hasPython || !works('fluidsynth', '-q', '--version') || !works('ffmpeg', '-v', 'quiet', '-h')) {
  console.error(
    'To make the sounds, install python3 with numpy and scipy, fluidsynth, the sound font fluid-soundfont-gm and ffmpeg.',
  )
  process.exit(1)
}
run('render.py', ...process.argv.slice(2))
run('check.py')
