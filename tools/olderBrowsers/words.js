/** What the oldest supported browsers know of the language and of web APIs: package.json names these browsers. */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'

const root = join(import.meta.dirname, '../..')
const read = file => JSON.parse(readFileSync(join(root, file), 'utf8'))
const { api, javascript } = read('node_modules/@mdn/browser-compat-data/data.json')
export const interfaces = api
export const { builtins } = javascript

const names = { chrome: ['chrome', 'webview_android'], firefox: ['firefox'], ios: ['safari_ios'] }
const oldest = read('package.json').browserslist.flatMap(browser => {
  const [name, version] = browser.split(' ')
  return names[name].map(one => [one, age(version)])
})

/** A number by which versions can be compared: 13.10 is later than 13.4. */
function age(version) {
  const [major, minor = 0] = version.replace('≤', '').split('.').map(Number)
  return major * 1000 + minor
}

const isIn = (support, version) =>
  [support ?? []].flat().some(({ version_added: from, version_removed: until, prefix, alternative_name, flags }) => {
    if (!from || from === 'preview' || prefix || alternative_name || flags) return false
    return age(from) <= version && !(until && age(until) <= version)
  })

/** Whether all supported browsers have this feature; undefined if the browser data does not say. */
export const isKnown = entry =>
  entry?.__compat && oldest.every(([browser, version]) => isIn(entry.__compat.support[browser], version))

/** Syntax that some supported browsers cannot parse and that the build does not transpile. */
const hardForms = {
  '(?<=…) and (?<!…)': /\(\?<[=!]/,
  'a?.(...b, c)': /\?\.\([^()[\]{}]*\.\.\.[^()[\]{},]+,/,
}
export const hardFormsIn = code => Object.keys(hardForms).filter(form => hardForms[form].test(code))

/** What some supported browsers lack: globals (`things`), and members of others (`parts`). */
export function missingWords() {
  const all = Object.entries({ ...interfaces, ...builtins }).filter(([, feature]) => feature.__compat)
  const parts = all.flatMap(([owner, feature]) =>
    Object.keys(feature)
      .filter(part => isKnown(feature[part]) === false)
      .map(part => [owner, part.replace(/_static$/, '')]),
  )
  return { things: all.filter(([, entry]) => !isKnown(entry)).map(([name]) => name), parts }
}
