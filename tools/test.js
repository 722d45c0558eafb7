/**
 * `npm test`, all checks: types, style, imports, words that older browsers lack, tests in Node and in Chromium, and the release build.
 * Closes with the sum.
 * `npm run check` leaves out what takes minutes.
 */
import { spawn } from 'node:child_process'
import { join } from 'node:path'
import { installChromium, installPackages, refuseInPath, root } from './setup.js'

let passed = 0
let failed = 0

/** How many characters of a step are printed as they come, and how many more at its end: a failing one can print very much. */
const [BEGIN, END] = [20_000, 12_000]
/** After so many milliseconds of silence a step says that it still runs. */
const SILENCE = 20_000

/** Runs a step and prints what it says. */
async function follow(name, words) {
  const step = spawn(process.execPath, words, {
    cwd: root,
    stdio: ['ignore', 'pipe', 'pipe'],
    env: { ...process.env, NO_COLOR: '1', FORCE_COLOR: '0' },
  })
  let log = ''
  const begun = Date.now()
  const reminder = setInterval(() => {
    console.log(`… ${name}: ${Math.round((Date.now() - begun) / 1000)} s`)
  }, SILENCE)
  for (const output of [step.stdout, step.stderr])
    output.setEncoding('utf8').on('data', text => {
      if (log.length < BEGIN) {
        process.stdout.write(text.slice(0, BEGIN - log.length))
        reminder.refresh()
      }
      log += text
    })
  const status = await new Promise(done => step.on('close', done))
  clearInterval(reminder)
  const rest = log.slice(BEGIN)
  process.stdout.write(rest.length > END ? `\n…\n${rest.slice(-END)}` : rest)
  if (log && !log.endsWith('\n')) console.log()
  return { status, log }
}

/** `advice`: what to do when it fails. */
async function run(name, words, { count, advice } = {}) {
  console.log(`\n== ${name}`)
  const { status, log } = await follow(name, words)
  if (advice && status !== 0) console.log(advice)
  const own = count ? count(log) : null
  passed += own?.passed ?? (status === 0 ? 1 : 0)
  // A run that crashes before it reports any failed test counts as one failure.
  failed += Math.max(own?.failed ?? 0, status === 0 ? 0 : 1)
  return status === 0
}

const bin = (name, path) => join('node_modules', name, path)
const tests = said => {
  const line = /^\s*Tests\s+(.*)$/m.exec(said)?.[1] ?? ''
  const count = word => Number(new RegExp(`(\\d+) ${word}`).exec(line)?.[1] ?? 0)
  return { passed: count('passed'), failed: count('failed') }
}

const isShort = process.argv[2] === 'check'

if (!isShort) refuseInPath('%')
installPackages()
await run('pictures', ['tools/pictures/names.js'])
const typesFit = await run('types', [bin('typescript', 'bin/tsc'), '--noEmit'])
await run('style', [bin('@biomejs/biome', 'bin/biome'), 'check', '--error-on-warnings'], {
  advice: 'npm run format puts right what it can.',
})
await run('imports', ['tools/imports.js'])
// This check runs TypeScript, too: it would report wrong types again, as words that older browsers lack.
if (typesFit)
  await run('older browsers', ['tools/olderBrowsers/check.js'], {
    advice: 'Ask whether it is there before you use it, or give it to all in src/engine/browser/older.ts.',
  })
else console.log('\nWords that older browsers lack are looked for once the types are right.')
if (!isShort) await testAndBuild()

console.log(`\n${passed} passed, ${failed} failed`)
process.exitCode = failed > 0 ? 1 : 0

async function testAndBuild() {
  const hasBrowser = installChromium()
  await run('tests in Node', [bin('vitest', 'vitest.mjs'), 'run', '--project', 'node'], { count: tests })
  await run('release build', ['tools/build.js'])
  const inChromium = [bin('vitest', 'vitest.mjs'), 'run', '--project', 'browser', '--reporter', 'verbose']
  if (hasBrowser) await run('tests in Chromium', inChromium, { count: tests })
  else failed++
}
