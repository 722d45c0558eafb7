/** Saves as players still have them: a new one is added whenever `records.ts` grows. */
import { createHash } from 'node:crypto'
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { type Check, entry } from './checks.ts'
import './index.ts'
import { allRecords } from './savedRecord.ts'
import { setTime, startAnew } from './testing.ts'

type Save = Record<string, object>
const folder = join(import.meta.dirname, 'saves')
const files = readdirSync(folder).sort((a, b) => Number(a.split('-')[0]) - Number(b.split('-')[0]))
const textOf = (file: string) => readFileSync(join(folder, file), 'utf8')
/** Checksums, so that no save is edited later: players may still have it as it was. */
const sums: Record<string, string | undefined> = {
  '1-first.json': '97808f9f',
  '2-paid-hints-and-offered-medals.json': '2e7111e4',
  '3-heart-cap.json': '3ba65e86',
  '4-every-field.json': '4d5a3cdb',
  '5-kept-rewards.json': '0c0ee61b',
}
/** Fields that change on a new day or at the next start. */
const passing = [
  ...['dailyDate', 'dailyTaskDoneInfo', 'keptRewards', 'todySignInDoneFlag', 'signInDate'],
  ...['lastDate', 'loginDay', 'playing'],
]

test.each(files)('%s opens whole', file => {
  setTime('2027-01-20T19:00')
  const saved: Save = JSON.parse(textOf(file))
  const lasting: Save = JSON.parse(textOf(file), (name, value) => (passing.includes(name) ? undefined : value))
  startAnew(Object.fromEntries(Object.entries(saved).map(([key, record]) => [key, JSON.stringify(record)])))
  for (const { key, fields, vo } of allRecords) {
    const lost = `players with such a save lose what they have in ${key}`
    expect(
      Object.keys(saved[key] ?? {}).filter(name => !Object.hasOwn(fields, name)),
      lost,
    ).toEqual([])
    expect(vo, lost).toMatchObject(lasting[key] ?? {})
  }
})

test('saves stay as players have them', () => {
  const copy = `write what is new into a copy of ${files.at(-1)}, as src/data/saves/${files.length + 1}-….json`
  for (const file of new Set([...Object.keys(sums), ...files])) {
    const text = files.includes(file) ? JSON.stringify(JSON.parse(textOf(file))) : ''
    const sum = createHash('sha256').update(text).digest('hex').slice(0, 8)
    const advice = sums[file]
      ? `players may have src/data/saves/${file} as it was: put it back, and ${copy}`
      : `add '${file}': '${sum}' to the sums in src/data/saves.test.ts`
    expect(sum === sums[file], advice).toBe(true)
  }
})

test('the newest save holds every field: so none is renamed unnoticed', () => {
  const newest = files.at(-1)!
  const saved: Save = JSON.parse(textOf(newest))
  const lacking = allRecords.flatMap(({ key, fields }) => lackingIn([saved[key]], entry(fields), key))
  const advice = `put a copy of src/data/saves/${newest} beside it, as ${files.length + 1}-….json, and add these fields to it`
  expect(lacking, advice).toEqual([])
})

/** Paths of the known fields that no save contains. */
function lackingIn(values: unknown[], { fields = {}, each }: Check<unknown>, path: string): string[] {
  const stored = values.filter(value => value !== undefined) as Record<string, unknown>[]
  if (stored.length === 0) return [path]
  if (each) return lackingIn(stored.flatMap(Object.values), each, `${path}.*`)
  return Object.entries(fields).flatMap(([name, check]) =>
    lackingIn(
      stored.map(value => value[name]),
      check,
      `${path}.${name}`,
    ),
  )
}
