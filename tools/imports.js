/**
 * Folders are layers: fails on imports from other folders than those below, of types too, on circular imports, on chunks that a
 * release could not load, and on code for few levels that all would load. Also fails on state and listeners that outlive their
 * level or view, and on milliseconds where the game counts seconds.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, join, relative } from 'node:path'

const source = join(import.meta.dirname, '../src')

/** What each folder may import, besides itself. `main.ts` alone knows them all. */
const below = {
  engine: [],
  art: ['engine'],
  sound: ['engine'],
  framework: ['engine', 'art', 'sound'],
  data: ['engine', 'art', 'sound', 'framework'],
  levels: ['engine', 'art', 'sound', 'framework', 'data'],
  shell: ['engine', 'art', 'sound', 'framework', 'data'],
  popups: ['engine', 'art', 'sound', 'framework', 'data', 'shell'],
  channels: ['engine', 'art', 'sound', 'framework'],
}
const rooms = ['challenge', 'classroom', 'campus']
for (const room of rooms) below[room] = [...below.popups, 'popups', 'levels']

const files = readdirSync(source, { recursive: true, encoding: 'utf8' }).filter(name => name.endsWith('.ts'))
const faults = []

const leftBehind = 'the next level would begin with what this one leaves here; move it into the function that uses it'
/** Lint rules by regular expression: code that compiles, but goes wrong in the game. */
const slips = [
  {
    within: /^levels.[^.]+[\\/]/,
    // Mutable state of a module: variables, and constants that begin as an empty collection.
    word: /^(?:export )?(?:let\s.*|const\s(?!.*\breadonly\b).*=\s*(?:\[\]|new (?:Map|Set)\b.*\(\));?$)/m,
    advice: leftBehind,
  },
  {
    // All files of levels but kit/touch, which keeps facts about the player's device: they are the same in all levels.
    within: /^levels.(?!kit.touch)[^.]+[\\/]/,
    // An object used as mutable state: a constant of which a field is set or counted up.
    word: /^(?:export )?const (\w+)(?:: .*)? = [{[][\s\S]*?(?<![.\w])(?:(?:\+\+|--)\1\.\w+|\1(?:\.\w+|\[[^\]\n]*\])+\s*(?:\+\+|--|[-+*/|&?]*=(?![=>])))/m,
    advice: leftBehind,
  },
  {
    within: /^(levels|popups|challenge|classroom|campus)\b/,
    word: /\bObject\.assign\(.*[,?:] \{.*/,
    advice: 'a misspelt name passes the type check here; node.set({ … }) refuses it',
  },
  {
    within: /^(popups|challenge|classroom|campus)\b/,
    word: /\bgameEvents\.on\(.*/,
    advice: 'this goes on hearing when its view is gone; v.hear(…) ends with it',
  },
  {
    within: /./,
    word: /\b(?:(?:after|every|wait)\(|say\([^(),]+, )\d{3,}\b/,
    advice: 'the game counts time in seconds',
  },
  {
    within: /^(levels|popups|challenge|classroom|campus)\b/,
    word: /\bMath\.random\(/,
    advice: 'what happens by chance could not be played again; luck.next() can',
  },
  {
    // Lessons may play the sound of a wrong answer: only a level in the chapter challenge counts hearts.
    within: /^(?!levels\b|sound\b|classroom.results\b)/,
    // Comparing with the name of this sound is allowed, playing it is not.
    word: /^(?!import\b).*(?<![=!]== )(?:\bWRONG_ANSWER\b|(['"`])movra_dasp_error\1).*/m,
    advice: 'this sound is a wrong answer and costs a heart; outside of levels play another one of src/sound/names.ts',
  },
]

/** The only module that may import files whose names are known only at run time: it loads the chunks of a release. */
const bringer = join('engine', 'browser', 'code.ts')

function importsOf(file) {
  const text = readFileSync(join(source, file), 'utf8')
  const unnamed = /\bimport\((?:\/\*.*?\*\/)?\s*[\w$].*/.exec(text)?.[0]
  if (unnamed && file !== bringer)
    faults.push(`${file}: a release can only bring parts that are named here, as './part.ts': ${unnamed}`)
  if (!file.endsWith('.test.ts'))
    for (const { within, word, advice } of slips) {
      const found = within.test(file) && word.exec(text)?.[0].split('\n').pop().trim()
      if (found) faults.push(`${file}: ${advice}: ${found}`)
    }
  const found = [
    ...text.matchAll(/^\s*(?:import|export)\s(?!type\b)[^'"]*?from\s*'(\.[^']+)'/gm),
    ...text.matchAll(/^import\s+'(\.[^']+)'/gm),
  ]
  const types = [...text.matchAll(/^\s*(?:import|export)\s+type\s[^'"]*?from\s*'(\.[^']+)'/gm)]
  const resolve = match => relative(source, join(source, dirname(file), match[1]))
  return { code: found.map(resolve), types: types.map(resolve) }
}

const folder = file => file.split(/[\\/]/)[0]
const graph = new Map(files.map(file => [file, importsOf(file)]))

for (const [file, { code, types }] of graph) {
  const from = folder(file)
  if (!below[from]) continue
  for (const to of [...code, ...types]) {
    if (!existsSync(join(source, to)) && !/\.generated\.ts$|\?/.test(to)) faults.push(`${file}: there is no ${to}`)
    if (folder(to) !== from && !below[from].includes(folder(to))) faults.push(`${file}: ${from} may not import ${to}`)
  }
}

/** The modules that every level loads. */
const shared = new Set([join('levels', 'kit', 'index.ts')])
for (const file of shared)
  for (const next of graph.get(file)?.code ?? []) {
    if (/\b(puzzles|physics)\b/.test(next))
      faults.push(`${file} would bring ${next} to every level: those that need it import it from its own file`)
    else shared.add(next)
  }

for (const { name } of readdirSync(source, { withFileTypes: true }).filter(entry => entry.isDirectory()))
  if (!below[name]) faults.push(`src/${name} has no place among the folders: give it one in tools/imports.js`)

const state = new Map()
function visit(file, path) {
  if (state.get(file) === 'done') return
  if (state.get(file) === 'open') {
    faults.push(`A circle: ${[...path.slice(path.indexOf(file)), file].join(' -> ')}`)
    return
  }
  state.set(file, 'open')
  for (const next of graph.get(file)?.code ?? []) visit(next, [...path, file])
  state.set(file, 'done')
}
for (const file of files) visit(file, [])

for (const fault of faults) console.error(fault)
console.log(`Imports: ${files.length} files, ${faults.length} faults`)
process.exit(faults.length > 0 ? 1 : 0)
