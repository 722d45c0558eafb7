import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { pictures } from '../engine/index.ts'
import { isArtLoaded, waitForArt } from './waitForArt.ts'

const gone: string[] = []
let line: Promise<unknown> | undefined

beforeEach(() => {
  vi.useFakeTimers()
  gone.length = 0
  line = undefined
  pictures.plug({ load: name => line?.then(() => name) ?? name, unload: (_, name) => void gone.push(name) })
})
afterEach(() => {
  pictures.dropUnused()
  vi.useRealTimers()
})

/** Loads and releases more pictures than the cache keeps. */
async function showMuchElse() {
  const others = Array.from({ length: 60 }, (_, i) => `other ${i}`)
  await pictures.preload(others)
  pictures.releaseAll(others)
}

it('a screen keeps its pictures until it is drawn, though the one before lets go of more than stays at hand', async () => {
  await waitForArt(['sign'])
  await vi.advanceTimersByTimeAsync(5000)
  expect(isArtLoaded(['sign'])).toBe(true)
  await showMuchElse()
  expect(gone).not.toContain('sign')
  await vi.advanceTimersByTimeAsync(5000)
  await showMuchElse()
  expect(gone).toContain('sign')
})

it('nobody waits twice for a picture that is late, but anew for one that had come and is gone', async () => {
  let arrive = (_: unknown) => {}
  line = new Promise(resolve => {
    arrive = resolve
  })
  const waiting = waitForArt(['late'])
  expect(isArtLoaded(['late'])).toBe(false)
  await vi.advanceTimersByTimeAsync(3000)
  await waiting
  expect(isArtLoaded(['late'])).toBe(true)
  arrive(true)
  await vi.advanceTimersByTimeAsync(5000)
  line = undefined
  await showMuchElse()
  expect(gone).toContain('late')
  line = new Promise(() => {})
  expect(isArtLoaded(['late'])).toBe(false)
})
