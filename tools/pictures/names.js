/** Writes the names of all pictures as types, so that a wrong name does not compile, and the proportions of our own things. */
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

const root = join(import.meta.dirname, '../..')
const things = join(root, 'src/art/things')
const target = join(root, 'src/art/names.generated.ts')

const { icons, aliases = {} } = JSON.parse(
  readFileSync(join(root, 'node_modules/@iconify-json/fluent-emoji-flat/icons.json'), 'utf8'),
)
const thingNames = readdirSync(things)
  .filter(file => file.endsWith('.svg'))
  .map(file => file.slice(0, -4))
  .sort()

/** Width : height, for all that are not square. */
const proportions = thingNames.flatMap(name => {
  const box = /viewBox="([^"]+)"/
    .exec(readFileSync(join(things, `${name}.svg`), 'utf8'))?.[1]
    .trim()
    .split(/[\s,]+/)
    .map(Number)
  if (box?.length !== 4 || !(box[2] > 0 && box[3] > 0)) throw new Error(`src/art/things/${name}.svg needs a viewBox`)
  return box[2] === box[3] ? [] : [`  '${name}': ${Number((box[2] / box[3]).toFixed(4))},`]
})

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
