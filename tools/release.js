/** Makes a release without a gap: a server may be sending the files of the one before. */
import { copyFileSync, lstatSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync } from 'node:fs'
import { join, relative, sep } from 'node:path'
import { root } from './setup.js'
import { runVite } from './vite.js'

/** `start`: the file with which the game starts, and which names the others. */
const kinds = {
  dist: { config: 'vite.config.ts', start: 'index.html' },
  'dist-mini': { config: 'vite.mini.config.ts', start: 'game.js' },
}

/** @param {string} folder */
const entriesOf = folder =>
  readdirSync(folder, { recursive: true, withFileTypes: true }).map(entry => ({
    path: relative(folder, join(entry.parentPath, entry.name)),
    isFolder: entry.isDirectory(),
  }))

/**
 * Bytes of all files.
 * @param {string} folder
 */
export const sizeOf = folder =>
  entriesOf(folder).reduce((sum, { path, isFolder }) => sum + (isFolder ? 0 : statSync(join(folder, path)).size), 0)

/**
 * A file is replaced in one go, so that nobody gets half of it.
 * @param {string} from
 * @param {string} to
 */
function move(from, to) {
  try {
    renameSync(from, to)
  } catch (error) {
    if (/** @type {NodeJS.ErrnoException} */ (error).code !== 'EXDEV') throw error
    // The folder is on another disk, as in a container.
    copyFileSync(from, `${to}.new`)
    renameSync(`${to}.new`, to)
  }
}

/**
 * @param {string} file
 * @param {string} other
 */
const isSame = (file, other) => statSync(file).size === statSync(other).size && readFileSync(file).equals(readFileSync(other))

/**
 * What has not changed stays, with its date: by that, servers tell browsers whether to fetch a file anew.
 * @param {string} from
 * @param {string} to
 */
function moveChanged(from, to) {
  const old = lstatSync(to, { throwIfNoEntry: false })
  if (old?.isDirectory()) rmSync(to, { recursive: true })
  if (!old?.isFile() || !isSame(from, to)) move(from, to)
}

/** @param {string} folder */
function makeFolder(folder) {
  if (lstatSync(folder, { throwIfNoEntry: false })?.isDirectory() === false) rmSync(folder)
  mkdirSync(folder, { recursive: true })
}

/**
 * Removes what the new release lacks.
 * @param {string} folder
 * @param {Set<string>} kept
 */
function removeOthers(folder, kept) {
  for (const { path } of entriesOf(folder))
    if (!kept.has(path) && path.split(sep)[0] !== '.git') rmSync(join(folder, path), { recursive: true, force: true })
}

/**
 * Moves all files of one folder into another, `start` last: until then the old release runs, also if this is interrupted.
 * @param {string} from
 * @param {string} to
 * @param {string} start
 */
export function replaceRelease(from, to, start) {
  const entries = entriesOf(from)
  mkdirSync(to, { recursive: true })
  for (const { path, isFolder } of entries.sort((a, b) => Number(a.path === start) - Number(b.path === start)))
    if (isFolder) makeFolder(join(to, path))
    else moveChanged(join(from, path), join(to, path))
  removeOthers(to, new Set(entries.map(({ path }) => path)))
  rmSync(from, { recursive: true })
}

/**
 * Returns whether there is a new release; why not, it has said.
 * @param {keyof typeof kinds} name
 */
export async function makeRelease(name) {
  const { config, start } = kinds[name]
  const made = join('.cache', name)
  const args = ['build', '--config', config, '--outDir', made, '--logLevel', 'warn']
  // Otherwise a line in .env could make it a development build.
  const { status, signal, other } = await runVite(args, { ...process.env, NODE_ENV: 'production' })
  if (other) console.error(`Another build is running in this folder (process ${other.id}): wait until it is done, or end it.`)
  if (signal === 'SIGKILL')
    console.error('The system has ended the build, which takes up to 1.4 GB of memory: free some, and build again.')
  if (status !== 0) return false
  try {
    replaceRelease(join(root, made), join(root, name), start)
    return true
  } catch (error) {
    console.error(`The new release cannot be put into ${name}/, where the old one stays: ${/** @type {Error} */ (error).message}`)
    return false
  }
}
