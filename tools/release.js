/** Makes a release without a gap: a server may be sending the files of the one before. */
import { spawnSync } from 'node:child_process'
import { copyFileSync, lstatSync, mkdirSync, readdirSync, renameSync, rmSync, statSync } from 'node:fs'
import { join, relative, sep } from 'node:path'
import { root } from './setup.js'

/** `start`: the file with which the game starts, and which names the others. */
const kinds = {
  dist: { config: 'vite.config.ts', start: 'index.html' },
  'dist-mini': { config: 'vite.mini.config.ts', start: 'game.js' },
}

const entriesOf = folder =>
  readdirSync(folder, { recursive: true, withFileTypes: true }).map(entry => ({
    path: relative(folder, join(entry.parentPath, entry.name)),
    isFolder: entry.isDirectory(),
  }))

/** Bytes of all files. */
export const sizeOf = folder =>
  entriesOf(folder).reduce((sum, { path, isFolder }) => sum + (isFolder ? 0 : statSync(join(folder, path)).size), 0)

/** A file is replaced in one go, so that nobody gets half of it. */
function move(from, to) {
  try {
    renameSync(from, to)
  } catch (error) {
    if (error.code !== 'EXDEV') throw error
    // The folder is on another disk, as in a container.
    copyFileSync(from, `${to}.new`)
    renameSync(`${to}.new`, to)
  }
}

/**
 * Moves all files of one folder into another, `start` last: until then the old release runs, also if this is interrupted.
 * Then removes what the new release lacks.
 */
export function replaceRelease(from, to, start) {
  const entries = entriesOf(from)
  mkdirSync(to, { recursive: true })
  for (const { path, isFolder } of entries.sort((a, b) => Number(a.path === start) - Number(b.path === start))) {
    const target = join(to, path)
    const old = lstatSync(target, { throwIfNoEntry: false })
    if (old && old.isDirectory() !== isFolder) rmSync(target, { recursive: true })
    if (isFolder) mkdirSync(target, { recursive: true })
    else move(join(from, path), target)
  }
  const paths = new Set(entries.map(({ path }) => path))
  for (const { path } of entriesOf(to))
    if (!paths.has(path) && path.split(sep)[0] !== '.git') rmSync(join(to, path), { recursive: true, force: true })
  rmSync(from, { recursive: true })
}

/** `name`: dist or dist-mini. Returns whether there is a new release; why not, Vite has said. */
export function makeRelease(name) {
  const { config, start } = kinds[name]
  const made = join('.cache', name)
  const words = ['build', '--config', config, '--outDir', made, '--logLevel', 'warn']
  const { status } = spawnSync(process.execPath, [join(root, 'node_modules/vite/bin/vite.js'), ...words], {
    cwd: root,
    stdio: 'inherit',
    // Else a line in .env could make it a development build.
    env: { ...process.env, NODE_ENV: 'production' },
  })
  if (status === 0) replaceRelease(join(root, made), join(root, name), start)
  return status === 0
}
