/**
 * `npm test`, all checks: types, style, imports, words that older browsers lack, tests in Node and in Chromium, and the release build.
 * Closes with the sum.
 * `npm run check` leaves out what takes minutes.
 */
import { spawnSync } from 'node:child_process'
import { join } from 'node:path'
import { installChromium, installPackages, refuseInPath, root } from './setup.js'

let passed = 0
let failed = 0

/** `advice`: what to do when it fails. */
function run(name, words, { count, env, advice } = {}) {
  console.log(`\n== ${name}`)
  const { status, stdout, stderr } = spawnSync(process.execPath, words, {
    cwd: root,
    encoding: 'utf8',
    maxBuffer: 1 << 28,
    env: { ...process.env, NO_COLOR: '1', FORCE_COLOR: '0', ...env },
  })
  const said = `${stdout}${stderr}`.trim()
  console.log(said.length > 20000 ? `${said.slice(0, 8000)}\n…\n${said.slice(-12000)}` : said)
  if (advice && status !== 0) console.log(advice)
  const sums = count ? count(said) : null
  passed += sums?.passed ?? (status === 0 ? 1 : 0)
  // A run that crashes before it reports any failed test counts as one failure.
  failed += Math.max(sums?.failed ?? 0, status === 0 ? 0 : 1)
  return status === 0
}

const bin = (name, path) => join('node_modules', name, path)
const tests = said => {
  const line = /^\s*Tests\s+(.*)$/m.exec(said)?.[1] ?? ''
  const sum = word => Number(new RegExp(`(\\d+) ${word}`).exec(line)?.[1] ?? 0)
  return { passed: sum('passed'), failed: sum('failed') }
}

const isShort = process.argv[2] === 'check'

if (!isShort) refuseInPath('%')
installPackages()
run('pictures', ['tools/pictures/names.js'])
const typesFit = run('types', [bin('typescript', 'bin/tsc'), '--noEmit'])
run('style', [bin('@biomejs/biome', 'bin/biome'), 'check', '--error-on-warnings'], {
  advice: 'npm run format puts right what it can.',
})
run('imports', ['tools/imports.js'])
// This check runs TypeScript, too: it would report wrong types again, as words that older browsers lack.
if (typesFit)
  run('older browsers', ['tools/olderBrowsers/check.js'], {
    advice: 'Ask whether it is there before you use it, or give it to all in src/engine/browser/older.ts.',
  })
else console.log('\nWords that older browsers lack are looked for once the types are right.')
if (!isShort) testAndBuild()

console.log(`\n${passed} passed, ${failed} failed`)
process.exit(failed > 0 ? 1 : 0)

function testAndBuild() {
  const hasBrowser = installChromium()
  run('tests in Node', [bin('vitest', 'vitest.mjs'), 'run', '--project', 'node'], { count: tests })
  run('release build', ['tools/build.js'])
  if (hasBrowser) run('tests in Chromium', [bin('vitest', 'vitest.mjs'), 'run', '--project', 'browser'], { count: tests })
  else failed++
}
