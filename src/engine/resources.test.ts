import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { Library } from './resources.ts'
import { LostCause, retry } from './retry.ts'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

describe('retry', () => {
  it.each([
    ['a refused connection as long as one that hangs', new Error('no net'), {}, [0, 0.5, 1.5, 3.5, 5.5, 7.5]],
    ['nothing for what has hung, or is not there', new LostCause('404'), {}, [0]],
    ['what no player can ask for in several rounds', new LostCause('404'), { rounds: 3 }, [0, 0, 0]],
  ])('waits for %s', async (_, error, options, times) => {
    const attempts: number[] = []
    const start = Date.now()
    const load = () => {
      attempts.push((Date.now() - start) / 1000)
      return Promise.reject(error)
    }
    const rejection = expect(retry(load, options)).rejects.toBe(error)
    await vi.runAllTimersAsync()
    await rejection
    expect(attempts).toEqual(times)
  })
})

describe('library', () => {
  function library(spare = 0) {
    const log: string[] = []
    const source = {
      load: async (name: string) => {
        log.push(`+${name}`)
        if (name === 'bad') throw new Error('broken')
        if (name === 'slow') await new Promise(() => {})
        return name
      },
      unload: (name: string) => void log.push(`-${name}`),
    }
    return { log, things: new Library<string>(source, spare, { tries: 1 }) }
  }

  it('loads once for all users, and unloads after the last release', async () => {
    const { log, things } = library()
    await things.preload(['a', 'b', 'a'])
    expect(things.use('a').asset).toBe('a')
    things.releaseAll(['a', 'b', 'a'])
    expect(log).toEqual(['+a', '+b', '-b'])
    things.release('a')
    things.release('a')
    expect(log.at(-1)).toBe('-a')
  })

  it('keeps the latest unused assets in its cache', async () => {
    const { log, things } = library(1)
    await things.preload(['a', 'b'])
    things.releaseAll(['a', 'b'])
    await things.preload(['b'])
    expect(log).toEqual(['+a', '+b', '-a'])
  })

  it('loads any number of files over a slow network', async () => {
    let line = Promise.resolve()
    const load = (name: string) => {
      line = line.then(() => new Promise(resolve => setTimeout(resolve, 1000)))
      return line.then(() => name)
    }
    const things = new Library<string>({ load, unload() {} }, 0, { tries: 1 })
    const many = things.preload(Array.from({ length: 60 }, (_, i) => `${i}`))
    await vi.advanceTimersByTimeAsync(60_000)
    await many
  })

  it('unloads what was released while it was loading', async () => {
    const { log, things } = library()
    things.use('a')
    things.release('a')
    await vi.runAllTimersAsync()
    expect(log).toEqual(['+a', '-a'])
  })

  it('asks anew for who waits, if an earlier prefetch fails', async () => {
    const answers = [Promise.reject(new LostCause()), Promise.resolve('a')]
    const things = new Library<string>({ load: () => answers.shift()!, unload() {} })
    const warn = vi.spyOn(console, 'warn').mockReturnValue()
    things.prefetch(['a'], load => load())
    await Promise.all([things.preload(['a']), things.preload(['a'])])
    expect(things.has(['a'])).toBe(true)
    warn.mockRestore()
  })

  it('names what failed without waiting for the others, and tries it again at its next use', async () => {
    const { log, things } = library()
    const warn = vi.spyOn(console, 'warn').mockReturnValue()
    await expect(things.preload(['slow', 'bad'])).rejects.toThrow('bad')
    things.use('bad')
    await vi.runAllTimersAsync()
    expect(log.filter(line => line === '+bad')).toHaveLength(2)
    expect(warn).toHaveBeenCalledTimes(2)
    warn.mockRestore()
  })
})
