/**
 * TypeScript's own declarations of the language and of browsers, where all that older browsers may lack is possibly undefined.
 * @import { Identifier } from '@mdn/browser-compat-data/types'
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { builtins, interfaces, isKnown } from './features.js'

const root = join(import.meta.dirname, '../..')
/** @param {string} file */
const read = file => readFileSync(join(root, file), 'utf8')

/** The polyfills that the game brings, such as `Array.at` or `structuredClone`. */
function findGiven() {
  /** @type {Set<string>} */
  const given = new Set()
  for (const file of ['src/engine/polyfills/language.ts', 'src/engine/polyfills/browser.ts'])
    for (const [, owner, line, lines = ''] of read(file).matchAll(/^complete\((\w+).*?, \{(?: (.+) \}\)$|([\s\S]+?)^\}\))/gm)) {
      const names = line ? line.split(', ') : [...lines.matchAll(/^ {2}(\w+)/gm)].map(([, name = '']) => name)
      for (const name of names) given.add(owner === 'globalThis' ? name : `${owner}.${name}`)
    }
  return given
}

/** The folder of TypeScript's declaration files. */
function findDeclarations() {
  const folders = readdirSync(join(root, 'node_modules/@typescript')).map(name => `node_modules/@typescript/${name}/lib`)
  const folder = folders.find(name => readdirSync(join(root, name)).includes('lib.dom.d.ts'))
  if (!folder) throw new Error('This version of TypeScript has its declarations in another folder')
  return folder
}

/** The declaration files that tsconfig.json names under `lib`, and those that they refer to. */
function readTypes() {
  const folder = findDeclarations()
  /** @type {Map<string, string>} */
  const texts = new Map()
  /** @param {string} name */
  const add = name => {
    const file = `lib.${name.toLowerCase()}.d.ts`
    if (texts.has(file)) return
    const text = read(join(folder, file))
    texts.set(file, text.replace(/^\/\/\/ <reference.*/gm, ''))
    for (const [, other = ''] of text.matchAll(/^\/\/\/ <reference lib="(.+)"/gm)) add(other)
  }
  JSON.parse(read('tsconfig.json')).compilerOptions.lib.forEach(add)
  return [...texts.values()].join('\n')
}

const given = findGiven()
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
const numbers = /^(Big)?(Int|Uint|Float)\d+(Clamped)?Array$/

/**
 * What the browser data says of a member: once, or once for each subtype.
 * @param {string} owner
 * @param {string} member
 * @returns {Identifier[]}
 */
function entriesOf(owner, member) {
  const ofNumbers = numbers.test(owner) ? builtins.TypedArray : interfaces[owner]
  const entry = builtins[owner]?.[member] ?? ofNumbers?.[member]
  if (entry) return [entry]
  const others = (heirs.get(owner) ?? []).filter(heir => !isMissing(interfaces[heir]))
  return others.flatMap(heir => entriesOf(heir, member))
}

/** @param {string} name */
const lacks = name => !given.has(name) && isMissing(interfaces[name] ?? interfaces.Window?.[name] ?? builtins[name])

/**
 * @param {string} type
 * @param {string} member
 */
function lacksMember(type, member) {
  // A browser may lack the whole type: code that has checked for the type may use its members.
  if (isMissing(interfaces[type])) return false
  const owner = type.replace(/Constructor$|^Readonly(?=Array)/, '')
  if (given.has(`${owner}.${member}`)) return false
  const entries = entriesOf(owner, member)
  return entries.length > 0 && entries.every(isMissing)
}

/**
 * Marks in TypeScript's declarations, line by line, what browsers may lack. The lines have the layout that TypeScript's own
 * generator gives them.
 */
class Marker {
  /** The declaration that holds the current line: an interface, a var or a namespace. */
  kind = ''
  owner = ''
  /** The constant of a namespace that holds it, as in `Intl`. */
  constant = ''
  /**
   * Overloads of each function that browsers may lack, to be written as one declaration.
   * @type {Map<string, string>}
   */
  functions = new Map()

  /** @param {string} line */
  mark(line) {
    const [, kind, owner] = /^(?:declare )?(interface|var|namespace) (\w+)/.exec(line) ?? []
    if (kind && owner) [this.kind, this.owner] = [kind, owner]
    this.constant = /^ {4}const (\w+): \{$/.exec(line)?.[1] ?? this.constant
    return this.markVariable(line) ?? this.takeFunction(line) ?? this.markConstant(line) ?? this.markMember(line)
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
  markConstant(line) {
    if (line === '    };' && this.owner === 'Intl') return isMissing(builtins.Intl?.[this.constant]) ? '    } | undefined;' : line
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
  lines.push("declare module 'node:*'", 'interface ImportMeta { dirname: string }')
  return lines.join('\n')
}
