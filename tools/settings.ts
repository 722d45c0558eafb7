/** Refuses a build whose settings cannot work: the game would lack something, and nobody would be told. */
import { existsSync, readFileSync } from 'node:fs'
import { isIPv4 } from 'node:net'
import { extname, join } from 'node:path'
import { loadEnv } from 'vite'
import { type Accepted, type SettingName, settingTable, valueIn } from '../src/framework/buildSettings.ts'
import { MyPackageName } from '../src/framework/platformSetup.ts'
import { browserRows, platformNames, platforms } from '../src/framework/platforms.ts'
import { adUnits } from '../src/framework/projectConst.ts'

const root = join(import.meta.dirname, '..')

type Settings = Record<string, string>
/** Says what is wrong with a value, if anything. Secret values are not repeated: many can read the log of a build. */
type Rule = (value: string, settings: Settings) => string | false

const oneOf =
  (names: readonly string[]): Rule =>
  value =>
    !names.includes(value) && `there is no ${value}, only ${names.join(', ')}`

function webAddress(value: string) {
  if (!/^https?:\/\//i.test(value)) return `${value} does not begin with https://`
  const { hostname } = URL.canParse(value) ? new URL(value) : { hostname: '' }
  const isHost = /^[\w.-]+$/.test(hostname) || hostname.startsWith('[')
  // The host of https://https://example.com is "https".
  const isDoubled = hostname === 'http' || hostname === 'https'
  return (!isHost || isDoubled || /\s/.test(value)) && `"${value}" is no address`
}

function looksLikeHost(word: string) {
  const ending = extname(word)
  const hasDomain = /^\.[a-z]{2,}$/.test(ending) && ending !== '.php'
  return hasDomain || isIPv4(word) || word.includes(':') || ['http', 'https', 'localhost'].includes(word)
}

/** A path on the game's own server will do, but not a host without https://: browsers take that for a path. */
const addressOrPath: Rule = value => {
  const [first = ''] = value.toLowerCase().split('/')
  const fault = looksLikeHost(first) && webAddress(value)
  return fault && `${fault}; a path on the game's own server begins with ./ or /`
}

const checkLength = (value: string, ...lengths: number[]) => {
  const length = Buffer.byteLength(value)
  return (
    !lengths.includes(length) &&
    `it must have ${lengths.join(' or ')} characters, not ${length} (in .env, quotes around it keep a #, and \\$ stands for a $)`
  )
}

const adTable: Rule = value => {
  const parts = value.split(',').flatMap(part => part.trim() || [])
  const unreadable = parts.find(part => !/^\w+=[^=;\s]*$/.test(part))
  if (unreadable) return `${unreadable} is not written like video=id,banner=id`
  const names = parts.map(part => part.split('=')[0]!)
  const unknown = names.find(name => Object.keys(adUnits('', `${name}=id`)).length === 0)
  return !!unknown && `there are no advertisements called ${unknown}`
}

const rules: { [kind in Accepted]: Rule } = {
  text: () => false,
  number: value => !Number(value) && 'it must be a number',
  '1': value => /^(true|yes|on)$/i.test(value) && 'write 1',
  address: webAddress,
  'address or path': addressOrPath,
  'address of the page': value =>
    webAddress(value) || (!/(\/|\.html?)$/.test(new URL(value).pathname) && `${value} must end with a slash`),
  platform: oneOf(['dev', ...platformNames]),
  'platform without a host': oneOf(Object.keys(browserRows)),
  edition: oneOf(Object.keys(MyPackageName)),
  key: (value, { VITE_CONFIG_VECTOR }) =>
    checkLength(value, 16, 24, 32) || (!VITE_CONFIG_VECTOR && 'it needs VITE_CONFIG_VECTOR, too'),
  vector: value => checkLength(value, 16),
  gestures: value =>
    (!/^>[.>]{8}$/.test(value) || value.includes('..')) &&
    'it must be nine signs, . or >, the first a >, and no two . side by side',
  'ad units': adTable,
}

const hostTables = Object.values(platforms).flatMap(row => (row?.units ? [`ADS_${row.units}`] : []))
/** What each setting accepts, by the name that it has in `.env`. */
const acceptedValues = new Map<string, Accepted>(
  Object.entries(settingTable).flatMap(([name, [accepted]]) =>
    (name === 'ADS_*' ? hostTables : [name]).map(one => [`VITE_${one}`, accepted] as const),
  ),
)

type Exceptions = { readonly [name in `VITE_${SettingName}`]?: Accepted }

/** `exceptions`: what this build alone accepts. */
export function faultsOf(settings: Settings, exceptions: Exceptions = {}): string[] {
  return Object.entries(settings).flatMap(([name, value]) => {
    const accepted = exceptions[name as keyof Exceptions] ?? acceptedValues.get(name)
    if (!accepted) return `${name}: the game has no such setting`
    const fault = value !== '' && rules[accepted](value, settings)
    return fault ? `${name}: ${fault}` : []
  })
}

/** What Vite would skip in silence. */
export function unreadIn(file: string, text: string): string[] {
  // Windows PowerShell writes UTF-16.
  if (/^\uFEFF|\0/.test(text)) return [`${file}: save it as UTF-8, without a byte order mark`]
  const lines = [...text.matchAll(/^\s*(?:export\s+)?(\w+)(\s*=)?/gm)].map(([, name = '', sign]) => ({ name, sign }))
  return lines.flatMap(({ name, sign }) => {
    if (name.startsWith('VITE_')) return sign ? [] : `${name}: in ${file} it lacks its =`
    const rightName = `VITE_${name}`
    // VITE_BACKEND=$BACKEND is a line that Vite understands.
    const isMeant = acceptedValues.has(rightName) && !lines.some(line => line.name === rightName)
    return isMeant ? `${name}: in ${file} it must be called ${rightName}` : []
  })
}

const unread = (mode: string) =>
  ['.env', '.env.local', `.env.${mode}`, `.env.${mode}.local`]
    .filter(file => existsSync(join(root, file)))
    .flatMap(file => unreadIn(file, readFileSync(join(root, file), 'utf8')))

/** The machine's environment also holds names of other programs: only in a file such as `.env` is an unknown name a mistake. */
function withoutForeign(settings: Settings) {
  const isForeign = (name: string) => name in process.env && !acceptedValues.has(name)
  return {
    settings: Object.fromEntries(Object.entries(settings).filter(([name]) => !isForeign(name))),
    // Vite itself sets this one.
    ignored: Object.keys(settings).filter(name => isForeign(name) && name !== 'VITE_USER_NODE_ENV'),
  }
}

/**
 * Checks the settings; the development server minds nothing but the platform.
 * Returns what the build writes into the game's code: only the settings that it knows.
 */
export function takeSettings({ mode, command }: { mode: string; command: string }, exceptions?: Exceptions) {
  const isBuild = command === 'build'
  const { settings, ignored } = withoutForeign(loadEnv(mode, root))
  if (isBuild && ignored.length > 0) console.warn(`The game does not know, and leaves out: ${ignored.join(', ')}`)
  const faults = [...unread(mode), ...faultsOf(settings, exceptions)].filter(
    fault => isBuild || fault.startsWith('VITE_PLATFORM:'),
  )
  if (faults.length > 0) {
    const error = new Error(`These settings cannot work:\n${faults.join('\n')}`)
    // Where in this file it was thrown is of no use to anybody.
    error.stack = error.message
    throw error
  }
  const names = [...acceptedValues.keys()].map(name => name.slice('VITE_'.length))
  const values = Object.fromEntries(names.map(name => [name, valueIn(settings, name)]))
  return isBuild ? { 'import.meta.env.RELEASE_SETTINGS': JSON.stringify(values) } : {}
}
