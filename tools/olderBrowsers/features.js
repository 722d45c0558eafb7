/**
 * What the oldest supported browsers know of the language and of web APIs: package.json names these browsers.
 * @import { BrowserName, CompatData, Identifier, SupportStatement } from '@mdn/browser-compat-data/types'
 */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'

const root = join(import.meta.dirname, '../..')
/** @param {string} file */
const read = file => JSON.parse(readFileSync(join(root, file), 'utf8'))

const data = /** @type {CompatData} */ (read('node_modules/@mdn/browser-compat-data/data.json'))
export const interfaces = data.api
const builtins = /** @type {Identifier} */ (data.javascript.builtins)

/** The browser data's own names. */
const names = /** @satisfies {Record<string, BrowserName[]>} */ ({
  chrome: ['chrome', 'webview_android'],
  firefox: ['firefox'],
  ios: ['safari_ios'],
})

/**
 * A number by which versions can be compared: 13.10 is later than 13.4.
 * @param {string} version
 */
function age(version) {
  const [major = 0, minor = 0] = version.replace('≤', '').split('.').map(Number)
  return major * 1000 + minor
}

const oldest = /** @type {string[]} */ (read('package.json').browserslist).flatMap(browser => {
  const [name, version] = /** @type {[keyof typeof names, string]} */ (browser.split(' '))
  return names[name].map(one => ({ browser: one, version: age(version) }))
})

/**
 * @param {SupportStatement | undefined} support
 * @param {number} version
 */
const isIn = (support, version) =>
  [support ?? []].flat().some(({ version_added: from, version_removed: until, prefix, alternative_name, flags }) => {
    if (!from || from === 'preview' || prefix || alternative_name || flags) return false
    return age(from) <= version && !(until && age(until) <= version)
  })

/**
 * Whether all supported browsers have this feature; undefined if the browser data does not say.
 * @param {Identifier | undefined} feature
 */
export function isKnown(feature) {
  const support = feature?.__compat?.support
  return support && oldest.every(({ browser, version }) => isIn(support[browser], version))
}

/** Syntax that some supported browsers cannot parse and that the build does not transpile. */
const unsupportedSyntax = {
  '(?<=…) and (?<!…)': /\(\?<[=!]/,
  'a?.(...b, c)': /\?\.\([^()[\]{}]*\.\.\.[^()[\]{},]+,/,
}
/** @param {string} code */
export const unsupportedSyntaxIn = code =>
  Object.entries(unsupportedSyntax)
    .filter(([, form]) => form.test(code))
    .map(([name]) => name)

/**
 * What some supported browsers lack: whole globals, and members of globals.
 * @typedef {{ globals: string[], members: [owner: string, member: string][] }} Missing
 * @returns {Missing}
 */
export function missingFeatures() {
  const features = /** @type {[string, Identifier][]} */ (Object.entries({ ...interfaces, ...builtins }))
  const globals = features.filter(([, feature]) => feature.__compat)
  return {
    globals: globals.filter(([, feature]) => !isKnown(feature)).map(([name]) => name),
    members: globals.flatMap(([owner, feature]) =>
      Object.keys(feature)
        .filter(member => isKnown(feature[member]) === false)
        .map(member => /** @type {Missing['members'][number]} */ ([owner, member.replace(/_static$/, '')])),
    ),
  }
}
