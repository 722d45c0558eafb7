/**
 * `npm test`, all checks: types, style, imports, features that older browsers lack, tests in Node and in Chromium, and the release build.
 * Closes with the sum.
 * `npm run check` leaves out what takes minutes.
 */
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { join } from 'node:path'
import { installChromium, installPackages, refuseInPath, root } from './setup.js'

/** @typedef {{ passed: number, failed: number }} Sum */

/** @type {Sum} */
const sum = { passed: 0, failed: 0 }

/** How many characters of a step are printed as they come, and how many more at its end: a failing one can print very much. */
const [BEGIN, END] = [20_000, 12_000]
/** Milliseconds of silence after which a step says that it still runs. */
const SILENCE = 20_000

/** @param {string} name */
function remindOf(name) {
  const startedAt = Date.now()
  return setInterval(() => console.log(`… ${name}: ${Math.round((Date.now() - startedAt) / 1000)} s`), SILENCE)
}

/**
 * Runs a step and prints what it says.
 * @param {string} name
 * @param {string[]} args
 */
async function follow(name, args) {
  const step = spawn(process.execPath, args, {
    cwd: root,
    stdio: ['ignore', 'pipe', 'pipe'],
    env: { ...process.env, NO_COLOR: '1', FORCE_COLOR: '0' },
  })
  let log = ''
  const reminder = remindOf(name)
  for (const output of [step.stdout, step.stderr])
    output.setEncoding('utf8').on('data', text => {
      if (log.length < BEGIN) {
        process.stdout.write(text.slice(0, BEGIN - log.length))
        reminder.refresh()
      }
      log += text
    })
  const [status] = await once(step, 'close')
  clearInterval(reminder)
  const rest = log.slice(BEGIN)
  process.stdout.write(rest.length > END ? `\n…\n${rest.slice(-END)}` : rest)
  if (log && !log.endsWith('\n')) console.log()
  return { status, log }
}

/**
 * Runs a step and adds its result to the sum.
 * @param {string} name
 * @param {string[]} args
 * @param {{ count?: (log: string) => Sum, advice?: string }} [options] `count` finds the sum of the step's own tests;
 *   `advice` says what to do when it fails.
 */
async function run(name, args, { count, advice } = {}) {
  console.log(`\n== ${name}`)
  const { status, log } = await follow(name, args)
  if (advice && status !== 0) console.log(advice)
  const tests = count?.(log)
  sum.passed += tests?.passed ?? (status === 0 ? 1 : 0)
  // A run that crashes before it reports any failed test counts as one failure.
  sum.failed += Math.max(tests?.failed ?? 0, status === 0 ? 0 : 1)
  return status === 0
}

/**
 * The program of an installed package.
 * @param {string} name
 * @param {string} path
 */
const bin = (name, path) => join('node_modules', name, path)

/** @param {string} log */
function countTests(log) {
  const line = /^\s*Tests\s+(.*)$/m.exec(log)?.[1] ?? ''
  /** @param {keyof Sum} word */
  const count = word => Number(new RegExp(`(\\d+) ${word}`).exec(line)?.[1] ?? 0)
  return { passed: count('passed'), failed: count('failed') }
}

const isShort = process.argv[2] === 'check'

if (!isShort) refuseInPath('%')
installPackages()
await run('pictures', ['tools/pictures/names.js'])
const typesFit = await run('types', [bin('typescript', 'bin/tsc'), '--noEmit'])
await run('style and imports', [bin('@biomejs/biome', 'bin/biome'), 'check', '--error-on-warnings'], {
  advice: 'npm run format puts right what it can.',
})
// This check runs TypeScript, too: it would report wrong types again, as features that older browsers lack.
if (typesFit)
  await run('older browsers', ['tools/olderBrowsers/check.js'], {
    advice: 'Ask whether it is there before you use it, or give it to all in src/engine/polyfills/browser.ts.',
  })
else console.log('\nFeatures that older browsers lack are looked for once the types are right.')
if (!isShort) await testAndBuild()

console.log(`\n${sum.passed} passed, ${sum.failed} failed`)
process.exitCode = sum.failed > 0 ? 1 : 0

async function testAndBuild() {
  const hasBrowser = installChromium()
  await run('tests in Node', [bin('vitest', 'vitest.mjs'), 'run', '--project', 'node'], { count: countTests })
  await run('release build', ['tools/build.js'])
  const inChromium = [bin('vitest', 'vitest.mjs'), 'run', '--project', 'browser', '--reporter', 'verbose']
  if (hasBrowser) await run('tests in Chromium', inChromium, { count: countTests })
  else sum.failed++
}
