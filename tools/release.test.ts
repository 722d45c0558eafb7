import {
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { expect, it, vi } from 'vitest'
import { replaceRelease } from './release.js'

vi.mock('node:fs', async original => {
  const fs = await original<typeof import('node:fs')>()
  return { ...fs, renameSync: vi.fn(fs.renameSync) }
})
const rename = vi.mocked(renameSync)
const plainRename = rename.getMockImplementation()!

type Files = Record<string, string>

function write(folder: string, files: Files) {
  for (const [file, text] of Object.entries(files)) {
    mkdirSync(dirname(join(folder, file)), { recursive: true })
    writeFileSync(join(folder, file), text)
  }
}
function read(folder: string): Files {
  const files = readdirSync(folder, { recursive: true, withFileTypes: true }).filter(file => file.isFile())
  const paths = files.map(({ parentPath, name }) => join(parentPath, name))
  return Object.fromEntries(paths.map(path => [path.slice(folder.length + 1).replaceAll('\\', '/'), readFileSync(path, 'utf8')]))
}

const old = { 'index.html': 'old', 'assets/old.js': 'old', 'art/hat.webp': 'old', 'art/bag.webp': 'bag', '.git/config': 'kept' }
const made = { 'index.html': 'new', 'assets/new.js': 'new', 'art/hat.webp': 'new', 'art/bag.webp': 'bag' }

it.each(['the same disk', 'another disk'])('keeps the old release until the new one is whole, on %s', disk => {
  const folder = mkdtempSync(join(tmpdir(), 'release-'))
  const [from, to] = [join(folder, 'made'), join(folder, 'dist')]
  write(to, old)
  write(from, made)
  const date = new Date(2020, 1)
  for (const file of Object.keys(old)) utimesSync(join(to, file), date, date)
  let before: Files = {}
  rename.mockImplementation((file, target) => {
    if (disk === 'another disk' && dirname(`${file}`) !== dirname(`${target}`))
      throw Object.assign(new Error(), { code: 'EXDEV' })
    if (`${target}`.endsWith('index.html')) before = read(to)
    plainRename(file, target)
  })
  replaceRelease(from, to, 'index.html')
  expect(before).toMatchObject({ ...old, ...made, 'index.html': 'old' })
  expect(read(to)).toEqual({ ...made, '.git/config': 'kept' })
  // Servers tell by the date whether returning players need a file anew.
  const unchanged = Object.keys(made).filter(file => +statSync(join(to, file)).mtime === +date)
  expect(unchanged).toEqual(['art/bag.webp'])
  rmSync(folder, { recursive: true })
})
