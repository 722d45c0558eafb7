/**
 * Loads the code chunks of a release. Firefox and WebKit never retry a module that failed once: so each file is fetched like any
 * other, and a copy of it is run. The build writes `bringCode` wherever the game imports a chunk: tools/code.ts.
 */
import { faults } from '../faults.ts'
import { distrustCache, fetchFile } from './fetchFile.ts'
import { fetchOnce, loadOnce } from './loadOnce.ts'
import { checkCachedPage, checkForNewRelease, failedChunks } from './newRelease.ts'

const texts = new Map<string, Promise<string>>()
const modules = new Map<string, Promise<unknown>>()

/** Each file ends with what it exports. One that a server has cut off before that, and called complete, might run without an error. */
const isWhole = (text: string) => /\bexport *\{/.test(text)

async function fetchText(file: string) {
  try {
    const text = await (await fetchFile(file)).text()
    if (isWhole(text)) return text
    distrustCache(file)
    throw new Error(`${file} came in part`)
  } catch (error) {
    void checkForNewRelease()
    throw error
  }
}

const copy = (text: string) => URL.createObjectURL(new Blob([text], { type: 'text/javascript' }))
const original = (file: string) => new URL(file, document.baseURI).href
const run = (address: string): Promise<unknown> => import(/* @vite-ignore */ address)

/** This very file, which the page itself has loaded. */
const entry = `assets/${import.meta.url.split('/').pop()}`
/** The address from which each chunk was run, mostly a blob's: imports of that chunk are rewritten to it. */
const addresses = new Map([[entry, original(entry)]])

const tryCopy = () =>
  run(copy('')).then(
    () => true,
    () => false,
  )
/** Whether chunks can run from copies. Where the server's security policy forbids it, they run from their own address. */
let mayCopy: Promise<boolean> | undefined

async function start(file: string) {
  let linked = await texts.get(file)!
  // Chunks import each other as ./name-fingerprint.js, which no other text contains.
  for (const [needed, address] of addresses) linked = linked.split(needed.replace('assets', '.')).join(address)
  mayCopy ??= tryCopy()
  const address = (await mayCopy) ? copy(`${linked}\n//# sourceURL=${original(file)}`) : original(file)
  addresses.set(file, address)
  try {
    const module = await run(address)
    failedChunks.delete(file)
    return module
  } catch (error) {
    // The file may be incomplete: so it is fetched again when it is next asked for.
    texts.delete(file)
    distrustCache(file)
    if (address === original(file)) failedChunks.add(file)
    throw error
  }
}

/** `needed`: the files that must run before `wanted`, in their order. */
async function bringCode(wanted: string, needed: string[]) {
  const files = [...needed, wanted]
  await Promise.all(files.map(file => fetchOnce(texts, file, () => fetchText(file))))
  let module: unknown
  for (const file of files) module = await loadOnce(modules, file, () => start(file))
  return module
}

// WebKit reports errors with the address of the copy: this adds the name of the original file.
const { report } = faults
faults.report = (error, where) => {
  const [file] = [...addresses].find(([, address]) => address === (error as { sourceURL?: string } | undefined)?.sourceURL) ?? []
  report(error, file ? `${where}, ${file}` : where)
}

Object.assign(globalThis, { bringCode })
window.prefetchAll?.()
checkCachedPage()
