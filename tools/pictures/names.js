/** Writes the names of all pictures as types, so that a wrong name does not compile, and the proportions of our own things. */
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { root } from '../setup.js'

const things = join(root, 'src/art/things')
const target = join(root, 'src/art/names.generated.ts')

const iconSet = join(root, 'node_modules/@iconify-json/fluent-emoji-flat/icons.json')
if (!existsSync(iconSet)) refuse('Without the packages for developers nothing works: npm ci --include=dev')
const { icons, aliases = {} } = JSON.parse(readFileSync(iconSet, 'utf8'))
const thingNames = readdirSync(things)
  .filter(file => file.endsWith('.svg'))
  .map(file => file.slice(0, -4))
  .sort()

/** Icons that drawings of our own replace wherever they are shown. */
const replaced = ['bird', 'door', 'loudspeaker', 'teacup-without-handle', 'tent']
const taken = thingNames.find(name => (icons[name] || aliases[name]) && !replaced.includes(name))
if (taken)
  refuse(
    `src/art/things/${taken}.svg would replace the icon ${taken} wherever it is shown: give it another name, or, if that is meant, name it in tools/pictures/names.js, too`,
  )

/**
 * Width : height of one of our own things.
 * @param {string} name
 */
function proportionOf(name) {
  const svg = readFileSync(join(things, `${name}.svg`), 'utf8')
  const [, , width = 0, height = 0, ...more] = (/viewBox="([^"]+)"/.exec(svg)?.[1] ?? '')
    .trim()
    .split(/[\s,]+/)
    .map(Number)
  if (!(width > 0 && height > 0) || more.length > 0) refuse(`src/art/things/${name}.svg needs a viewBox`)
  return width / height
}

/** For all that are not square. */
const proportions = thingNames
  .map(name => ({ name, proportion: proportionOf(name) }))
  .filter(({ proportion }) => proportion !== 1)
  .map(({ name, proportion }) => `  '${name}': ${Number(proportion.toFixed(4))},`)

/**
 * @param {string} why
 * @returns {never}
 */
function refuse(why) {
  console.error(why)
  process.exit(1)
}

/** @param {string[]} names */
const union = names => names.map(name => `  | '${name}'`).join('\n') || '  never'
const text = `// Written by tools/pictures/names.js
export type Icon =
${union([...Object.keys(icons), ...Object.keys(aliases)])}

export type Thing =
${union(thingNames)}

export const proportions: { readonly [thing: string]: number } = {
${proportions.join('\n')}
}
`
if (!existsSync(target) || readFileSync(target, 'utf8') !== text) writeFileSync(target, text)
