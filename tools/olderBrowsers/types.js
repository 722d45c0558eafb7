/**
 * TypeScript's own declarations of web APIs, where all that older browsers may lack is possibly undefined.
 * @import { Identifier } from '@mdn/browser-compat-data/types'
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { interfaces, isKnown } from './features.js'

/** The polyfills of src/engine/polyfills/browser.ts. */
const given = ['structuredClone', 'AudioContext', 'OfflineAudioContext', 'Blob.text', 'Blob.arrayBuffer']

/** What the game uses of the language beyond ES2019: the polyfills of src/engine/polyfills/language.ts, and what it checks for. */
const language = `
interface ReadonlyArray<T> {
  at(index: number): T | undefined
  findLast(test: (one: T, index: number) => unknown): T | undefined
  findLastIndex(test: (one: T, index: number) => unknown): number
  with(index: number, one: T): T[]
}
interface Array<T> extends ReadonlyArray<T> {}
interface String {
  at(index: number): string | undefined
  replaceAll(old: string | RegExp, fresh: string): string
  matchAll(pattern: RegExp): IterableIterator<RegExpExecArray>
}
interface ObjectConstructor { hasOwn(owner: object, name: PropertyKey): boolean }
declare namespace Intl {
  const Segmenter: undefined | (new (language: string, options: object) => { segment(text: string): Iterable<{ index: number }> })
}
`

/** Each system has a package of its own with TypeScript's declarations. */
function readTypes() {
  const packages = join(import.meta.dirname, '../../node_modules/@typescript')
  const files = readdirSync(packages).map(name => join(packages, name, 'lib/lib.dom.d.ts'))
  const file = files.find(name => existsSync(name))
  if (!file) throw new Error('This version of TypeScript has its declarations in another folder')
  return readFileSync(file, 'utf8')
}
const types = readTypes()

/**
 * Subtypes of each interface: the browser data lists the members that they inherit under each subtype.
 * @type {Map<string, string[]>}
 */
const heirs = new Map()
for (const [, name = '', parents = ''] of types.matchAll(/^interface (\w+)(?:<.*?>)? extends (.+) \{/gm))
  for (const parent of parents.split(', ')) heirs.set(parent, [...(heirs.get(parent) ?? []), name])

/** @param {Identifier | undefined} feature */
const isMissing = feature => isKnown(feature) === false

/**
 * What the browser data says of a member: once, or once for each subtype.
 * @param {string} owner
 * @param {string} member
 * @returns {Identifier[]}
 */
function entriesOf(owner, member) {
  const entry = interfaces[owner]?.[member]
  if (entry) return [entry]
  const others = (heirs.get(owner) ?? []).filter(heir => !isMissing(interfaces[heir]))
  return others.flatMap(heir => entriesOf(heir, member))
}

/** @param {string} name */
const lacks = name => !given.includes(name) && isMissing(interfaces[name] ?? interfaces.Window?.[name])

/**
 * @param {string} owner
 * @param {string} member
 */
function lacksMember(owner, member) {
  // A browser may lack the whole type: code that has checked for the type may use its members.
  if (isMissing(interfaces[owner]) || given.includes(`${owner}.${member}`)) return false
  const entries = entriesOf(owner, member)
  return entries.length > 0 && entries.every(isMissing)
}

/**
 * Marks in TypeScript's declarations, line by line, what browsers may lack. The lines have the layout that TypeScript's own
 * generator gives them.
 */
class Marker {
  /** The declaration that holds the current line: an interface or a var. */
  kind = ''
  owner = ''
  /**
   * Overloads of each function that browsers may lack, to be written as one declaration.
   * @type {Map<string, string>}
   */
  functions = new Map()

  /** @param {string} line */
  mark(line) {
    const [, kind, owner] = /^(?:declare )?(interface|var) (\w+)/.exec(line) ?? []
    if (kind && owner) [this.kind, this.owner] = [kind, owner]
    return this.markVariable(line) ?? this.takeFunction(line) ?? this.markMember(line)
  }

  /** @param {string} line */
  markVariable(line) {
    const [, name, type] = /^declare var (\w+): (.+);$/.exec(line) ?? []
    if (name) return lacks(name) ? `declare var ${name}: (${type}) | undefined;` : line
    if (line === '};' && this.kind === 'var') return lacks(this.owner) ? '} | undefined;' : line
  }

  /** @param {string} line */
  takeFunction(line) {
    const [, name, form, result] = /^declare function (\w+)(.+\)): (.+);$/.exec(line) ?? []
    if (!name || !lacks(name)) return
    this.functions.set(name, `${this.functions.get(name) ?? ''} ${form}: ${result};`)
    return ''
  }

  /** @param {string} line */
  markMember(line) {
    const [start = '', member] = /^ {4}(?:readonly )?(\w+)(?=[:(<])/.exec(line) ?? []
    const isLacking = member && lacksMember(this.owner, this.kind === 'var' ? `${member}_static` : member)
    return isLacking ? `${start}?${line.slice(start.length)}` : line
  }
}

/**
 * Some browser always lacks some globals and some members. If none was marked, the declarations have a new layout.
 * @param {string[]} marked
 */
function refuseNewLayout(marked) {
  if ([/^\};/, /^ {4}\w/].every(form => marked.some(line => form.test(line)))) return
  console.error(
    'Features that older browsers lack cannot be found: this version of TypeScript describes browsers in a layout that Marker in tools/olderBrowsers/types.js does not read yet.',
  )
  process.exit(1)
}

export function describeBrowser() {
  const marker = new Marker()
  const written = types.split('\n')
  const lines = written.map(line => marker.mark(line))
  refuseNewLayout(written.filter((line, i) => line !== lines[i]))
  for (const [name, forms] of marker.functions) lines.push(`declare var ${name}: {${forms} } | undefined;`)
  // Stubs for Node: some types of the game are declared in tools that run there.
  lines.push(language, "declare module 'node:*'", 'interface ImportMeta { dirname: string }')
  return lines.join('\n')
}
