/** Refuses a build whose settings cannot work: the game would lack something, and nobody would be told. */
import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { loadEnv } from 'vite'
import { MyPackageName } from '../src/framework/platformSetup.ts'
import { fallbackRows, platformNames, platforms } from '../src/framework/platforms.ts'
import { adUnits } from '../src/framework/projectConst.ts'
import { sourceTexts } from './pictures/sources.ts'

const root = join(import.meta.dirname, '..')

type Settings = Record<string, string>
/** Says what is wrong with a value, if anything. Secret values are not repeated: many can read the log of a build. */
type Rule = (value: string, settings: Settings) => string | false

const oneOf =
  (names: readonly string[]): Rule =>
  value =>
    !names.includes(value) && `there is no ${value}, only ${names.join(', ')}`

export function webAddress(value: string) {
  if (!/^https?:\/\//i.test(value)) return `${value} does not begin with https://`
  const host = URL.canParse(value) ? new URL(value).hostname : ''
  return (!/^(?!https?$)([\w.-]+|\[.*\])$/.test(host) || /\s/.test(value)) && `"${value}" is no address`
}

/** A path on the game's own server will do, but not a host without https://: browsers take that for a path. */
const addressOrPath: Rule = value => {
  const [first = ''] = value.split('/')
  const isHost = /^(https?|localhost|[\d.]{7,}|.*:.*|.*\.(?!php$)[a-z]{2,})$/i.test(first)
  const fault = isHost && webAddress(value)
  return fault && `${fault}; a path on the game's own server begins with ./ or /`
}

const checkLength = (value: string, ...lengths: number[]) => {
  const length = Buffer.byteLength(value)
  const wanted = lengths.join(', ').replace(/, (\d+)$/, ' or $1')
  return (
    !lengths.includes(length) &&
    `it must have ${wanted} characters, not ${length} (in .env, quotes around it keep a #, and \\$ stands for a $)`
  )
}

const rules: Record<string, Rule> = {
  VITE_PLATFORM: oneOf(['dev', ...platformNames]),
  VITE_PACKAGE: oneOf(Object.keys(MyPackageName)),
  VITE_DEBUG_BACKEND: oneOf(Object.keys(fallbackRows)),
  VITE_BACKEND: addressOrPath,
  VITE_MEDIA: webAddress,
  VITE_AD_DATA_BACKEND: webAddress,
  VITE_TT_MORE_GAMES_PICTURE: webAddress,
  VITE_CONFIG_KEY: (value, { VITE_CONFIG_VECTOR }) =>
    checkLength(value, 16, 24, 32) || (!VITE_CONFIG_VECTOR && 'it needs VITE_CONFIG_VECTOR, too'),
  VITE_CONFIG_VECTOR: value => checkLength(value, 16),
  VITE_TEST_MODE: value => /^(true|yes|on)$/i.test(value) && 'write 1',
  VITE_EDITION: value => !Number(value) && 'it must be a number',
  VITE_DEBUG_CODE: value =>
    !/^>(?!.*\.\.)[.>]{8}$/.test(value) && 'it must be nine signs, . or >, the first a >, and no two . side by side',
}

const adTable: Rule = value => {
  const parts = value.split(',').map(part => part.trim())
  const unreadable = parts.find(part => part && !/^\w+=[^=;\s]*$/.test(part))
  if (unreadable) return `${unreadable} is not written like video=id,banner=id`
  const names = parts.map(part => part.split('=')[0]!)
  const unknown = names.find(name => name && Object.keys(adUnits('', `${name}=id`)).length === 0)
  return !!unknown && `there are no advertisements called ${unknown}`
}

/** All that the game's code asks `buildSettings.text` for, and the tables of ad units. */
function knownNames() {
  const calls = sourceTexts(() => true)
    .filter(text => text.includes('buildSettings'))
    .flatMap(text => text.match(/\btext\([^()]*\)/g) ?? [])
  const names = calls.join().match(/(?<=')[A-Z][A-Z\d_]+(?=')/g) ?? []
  const tables = Object.values(platforms).flatMap(row => (row?.units ? [`ADS_${row.units}`] : []))
  return new Set([...names, ...tables].map(one => `VITE_${one}`))
}

/** `more`: rules of this build alone. */
export function faultsOf(settings: Settings, more: Record<string, Rule> = {}, known = knownNames()): string[] {
  return Object.entries(settings).flatMap(([name, value]) => {
    if (!known.has(name)) return `${name}: the game has no such setting`
    const rule = { ...rules, ...more }[name] ?? (name.startsWith('VITE_ADS_') && adTable)
    const fault = value !== '' && rule && rule(value, settings)
    return fault ? `${name}: ${fault}` : []
  })
}

/** What Vite would skip in silence. */
export function unreadIn(file: string, text: string): string[] {
  // Windows PowerShell writes UTF-16.
  if (/^\uFEFF|\0/.test(text)) return [`${file}: save it as UTF-8, without a byte order mark`]
  return [...text.matchAll(/^\s*(?:export\s+)?(VITE_\w+)(?!\w|\s*=)/gm)].map(([, name]) => `${name}: in ${file} it lacks its =`)
}

const unread = (mode: string) =>
  ['.env', '.env.local', `.env.${mode}`, `.env.${mode}.local`]
    .filter(file => existsSync(join(root, file)))
    .flatMap(file => unreadIn(file, readFileSync(join(root, file), 'utf8')))

/**
 * An unknown name stops the build only if it stands in a file such as `.env`: the machine's environment also holds names of other
 * programs, which must not get into the game's code. The development server minds nothing but the platform.
 */
export function checkSettings({ mode, command }: { mode: string; command: string }, more?: Record<string, Rule>) {
  const isBuild = command === 'build'
  const settings = loadEnv(mode, root)
  const known = knownNames()
  const foreign = Object.keys(settings).filter(name => name in process.env && !known.has(name))
  for (const name of foreign) {
    delete settings[name]
    if (isBuild) delete process.env[name]
  }
  // Vite itself sets this one.
  const told = foreign.filter(name => name !== 'VITE_USER_NODE_ENV')
  if (isBuild && told.length > 0) console.warn(`The game does not know, and leaves out: ${told.join(', ')}`)
  const faults = [...unread(mode), ...faultsOf(settings, more, known)].filter(
    fault => isBuild || fault.startsWith('VITE_PLATFORM:'),
  )
  if (faults.length === 0) return
  const error = new Error(`These settings cannot work:\n${faults.join('\n')}`)
  // Where in this file it was thrown is of no use to anybody.
  error.stack = error.message
  throw error
}
