/**
 * Finds in the game's code what the oldest supported browsers lack: package.json names them. TypeScript reports it, since
 * types.js declares it as possibly undefined: code that first checks whether it exists may use it.
 */
import { spawnSync } from 'node:child_process'
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { stripVTControlCharacters } from 'node:util'
import { unsupportedSyntaxIn } from './features.js'
import { describeBrowser } from './types.js'

const root = join(import.meta.dirname, '../..')
const folder = join(root, '.cache/olderBrowsers')

function runTypeScript() {
  // The entry files of the game and of the page's own scripts: they import all the rest.
  const parts = ['main.ts', 'mini.ts', 'engine/browser/page/*.ts', '*/views/*.ts', 'levels/*/*.ts', 'channels/*/index.ts']
  const settings = {
    extends: '../../tsconfig.json',
    compilerOptions: { target: 'ES2019', lib: ['ES2019'], types: ['vite/client'] },
    include: ['browser.d.ts', ...parts.map(name => `../../src/${name}`)],
    exclude: ['../../src/**/*.test.ts'],
  }
  mkdirSync(folder, { recursive: true })
  writeFileSync(join(folder, 'browser.d.ts'), describeBrowser())
  writeFileSync(join(folder, 'tsconfig.json'), JSON.stringify(settings))
  const args = ['node_modules/typescript/bin/tsc', '--noEmit', '--pretty', '-p', folder]
  const { status, stdout, stderr } = spawnSync(process.execPath, args, { cwd: root, encoding: 'utf8' })
  return status === 0 ? '' : stripVTControlCharacters(stdout + stderr)
}

/** @param {string} word */
const unknown = word => `not every browser that plays the game knows ${word}`

/**
 * TypeScript marks the faulty code with ~ in the line below: the last word marked is what browsers may lack.
 * @param {string} error
 */
function faultOf(error) {
  const [, place, fault = ''] = /^(\S+):\d+ - error (.+)/.exec(error) ?? []
  const [, line = '', mark = ''] = [...error.matchAll(/^(.*)\n( *~+)$/gm)].pop() ?? []
  const word = /(\w+)\W*$/.exec(line.slice(0, mark.length))?.[1]
  return place && word && /undefined|target library|Cannot find name/.test(fault) ? `${place} ${unknown(word)}` : error.trim()
}

/** Syntax that the compiler leaves as it is. */
function unsupportedSyntax() {
  const files = readdirSync(join(root, 'src'), { recursive: true, encoding: 'utf8' })
  return files
    .filter(name => /\.ts$/.test(name) && !/\.test\.ts$/.test(name))
    .flatMap(name =>
      unsupportedSyntaxIn(readFileSync(join(root, 'src', name), 'utf8')).map(form => `${join('src', name)} ${unknown(form)}`),
    )
}

const output = runTypeScript().replace(/\nFound \d+ errors?[\s\S]*$/, '')
const faults = new Set([...(output ? output.split(/^(?=\S+ - error )/m).map(faultOf) : []), ...unsupportedSyntax()])

for (const fault of faults) console.error(fault)
console.log(`Features that older browsers lack: ${faults.size}`)
process.exit(faults.size > 0 ? 1 : 0)
