import { afterEach, beforeEach, expect, it, vi } from 'vitest'

const pause = () => new Promise(resolve => setTimeout(resolve, 50))
const refuse = async () => {
  throw new Error('no locks here')
}
const grant = async (_: string, ...[options, hold = options]: unknown[]) => (hold as (lock: object) => unknown)({})
const errors: string[] = []
const done: string[] = []
const act = (what: string) => () => void done.push(what)
const fail = () => {
  done.push('failed')
  throw new Error('half a medal')
}

/** The storage of a page whose tabs share a lock. */
async function open(request: unknown) {
  vi.stubGlobal('window', new EventTarget())
  vi.stubGlobal('navigator', { locks: { request } })
  vi.resetModules()
  const { faults } = await import('./faults.ts')
  faults.report = error => void errors.push(`${error}`)
  return (await import('./storage.ts')).storage
}

beforeEach(() => {
  errors.length = done.length = 0
})
afterEach(() => void vi.unstubAllGlobals())

it.each([
  ['a lock', grant],
  ['a lock that fails', refuse],
])('%s: runs each save and each claim once, though one of them throws', async (_, request) => {
  const storage = await open(request)
  for (const save of [act('keys'), fail, act('seats')]) storage.inTurn!(save)
  await pause()
  expect(done.splice(0)).toEqual(['keys', 'failed', 'seats'])
  expect(errors.splice(0)).toEqual(['Error: half a medal'])
  storage.claim!('sign-in', fail, act('too late'))
  storage.claim!('task 1', act('paid'), act('too late'))
  await pause()
  expect(done).toEqual(['failed', 'paid'])
  expect(errors).toEqual(['Error: half a medal'])
})

it('calls `tooLate` once, though it throws', async () => {
  const storage = await open(async (_: string, __: object, hold: (lock: null) => unknown) => hold(null))
  storage.claim!('sign-in', act('paid'), fail)
  await pause()
  expect(done).toEqual(['failed'])
  expect(errors).toEqual(['Error: half a medal'])
})

it('runs claims that still wait once, when the page closes', async () => {
  let free = () => {}
  const others = new Promise<void>(resolve => (free = resolve))
  const storage = await open((...request: Parameters<typeof grant>) => others.then(() => grant(...request)))
  storage.claim!('task 1', act('paid'), act('too late'))
  window.dispatchEvent(new Event('pagehide'))
  storage.claim!('task 2', act('paid, too'), act('too late'))
  expect(done).toEqual(['paid', 'paid, too'])
  free()
  await pause()
  expect(done).toHaveLength(2)
})
