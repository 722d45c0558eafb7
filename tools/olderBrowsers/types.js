/**
 * TypeScript's own declarations of the language and of browsers, where all that older browsers may lack is possibly undefined.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { builtins, interfaces, isKnown } from './words.js'

const root = join(import.meta.dirname, '../..')
const read = file => readFileSync(join(root, file), 'utf8')

/** The polyfills that the game brings, such as `Array.at` or `structuredClone`. */
function findGiven() {
  const given = new Set()
  for (const file of ['src/engine/olderLanguage.ts', 'src/engine/browser/older.ts'])
    for (const [, owner, line, lines] of read(file).matchAll(/^complete\((\w+).*?, \{(?: (.+) \}\)$|([\s\S]+?)^\}\))/gm)) {
      const names = line ? line.split(', ') : [...lines.matchAll(/^ {2}(\w+)/gm)].map(([, name]) => name)
      for (const name of names) given.add(owner === 'globalThis' ? name : `${owner}.${name}`)
    }
  return given
}

/** The declaration files that tsconfig.json names under `lib`, and those that they refer to. */
function readTypes() {
  const folder = readdirSync(join(root, 'node_modules/@typescript'))
    .map(name => `node_modules/@typescript/${name}/lib`)
    .find(name => readdirSync(join(root, name)).includes('lib.dom.d.ts'))
  const texts = new Map()
  const add = name => {
    const file = `lib.${name.toLowerCase()}.d.ts`
    if (texts.has(file)) return
    const text = read(join(folder, file))
    texts.set(file, text.replace(/^\/\/\/ <reference.*/gm, ''))
    for (const [, other] of text.matchAll(/^\/\/\/ <reference lib="(.+)"/gm)) add(other)
  }
  JSON.parse(read('tsconfig.json')).compilerOptions.lib.forEach(add)
  return [...texts.values()].join('\n')
}

const given = findGiven()
const types = readTypes()

/** Subtypes of each interface: the browser data lists the members that they inherit under each subtype. */
const heirs = new Map()
for (const [, name, parents] of types.matchAll(/^interface (\w+)(?:<.*?>)? extends (.+) \{/gm))
  for (const parent of parents.split(', ')) heirs.set(parent, [...(heirs.get(parent) ?? []), name])

const isMissing = feature => isKnown(feature) === false
const numbers = /^(Big)?(Int|Uint|Float)\d+(Clamped)?Array$/

function entriesOf(owner, member) {
  const own = builtins[owner]?.[member] ?? (numbers.test(owner) ? builtins.TypedArray[member] : interfaces[owner]?.[member])
  if (own) return [own]
  const others = (heirs.get(owner) ?? []).filter(heir => !isMissing(interfaces[heir]))
  return others.flatMap(heir => entriesOf(heir, member))
}

const lacks = name => !given.has(name) && isMissing(interfaces[name] ?? interfaces.Window[name] ?? builtins[name])

function lacksMember(type, member) {
  // A browser may lack the whole type: code that has checked for the type may use its members.
  if (isMissing(interfaces[type])) return false
  const owner = type.replace(/Constructor$|^Readonly(?=Array)/, '')
  if (given.has(`${owner}.${member}`)) return false
  const entries = entriesOf(owner, member)
  return entries.length > 0 && entries.every(isMissing)
}

export function describeBrowser() {
  let [kind, owner, inner] = ['', '', '']
  /** Overloads of each function, to be written as one declaration. */
  const functions = new Map()

  const written = types.split('\n')
  const lines = written.map(line => {
    const head = /^(?:declare )?(interface|var|namespace) (\w+)/.exec(line)
    if (head) [, kind, owner] = head

    const [, name, type] = /^declare var (\w+): (.+);$/.exec(line) ?? []
    if (name) return lacks(name) ? `declare var ${name}: (${type}) | undefined;` : line
    if (line === '};' && kind === 'var') return lacks(owner) ? '} | undefined;' : line

    const [, called, form, result] = /^declare function (\w+)(.+\)): (.+);$/.exec(line) ?? []
    if (called && lacks(called)) {
      functions.set(called, `${functions.get(called) ?? ''} ${form}: ${result};`)
      return ''
    }

    inner = /^ {4}const (\w+): \{$/.exec(line)?.[1] ?? inner
    if (line === '    };' && owner === 'Intl') return isMissing(builtins.Intl[inner]) ? '    } | undefined;' : line

    const [start, member] = /^ {4}(?:readonly )?(\w+)(?=[:(<])/.exec(line) ?? []
    const isLacking = member && lacksMember(owner, kind === 'var' ? `${member}_static` : member)
    return isLacking ? `${start}?${line.slice(start.length)}` : line
  })

  // Self-check: some browser always lacks some globals and some members. If none was marked, the declarations have a new layout.
  const marked = written.filter((line, i) => line !== lines[i])
  if (![/^\};/, /^ {4}\w/].every(form => marked.some(line => form.test(line)))) {
    console.error(
      'Words that older browsers lack cannot be found: this version of TypeScript describes browsers in a layout that describeBrowser in tools/olderBrowsers/types.js does not read yet.',
    )
    process.exit(1)
  }

  for (const [name, forms] of functions) lines.push(`declare var ${name}: {${forms} } | undefined;`)
  // Stubs for Node: some types of the game are declared in tools that run there.
  lines.push("declare module 'node:*'", 'interface ImportMeta { dirname: string }')
  return lines.join('\n')
}
