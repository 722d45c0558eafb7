import { expect, test, vi } from 'vitest'
import { arrival } from '../art/people/animatedEffects.ts'
import { artOfFigure, bullyFigure } from '../art/people/skeleton.ts'
import { LostCause, Node, pictures, Stage } from '../engine/index.ts'
import { loadSkeleton } from './loadSkeleton.ts'

test('all faces of a figure stay at hand until it goes, also those that it does not show just now', async () => {
  const gone: string[] = []
  pictures.plug({ load: () => true, unload: (_, name) => void gone.push(name) })
  const figure = bullyFigure()
  const holder = new Stage().top.add(new Node('place'))
  await loadSkeleton(holder, figure)
  pictures.dropUnused()
  expect(gone).toEqual([])
  holder.remove()
  pictures.dropUnused()
  expect(gone.sort()).toEqual(artOfFigure(figure).sort())
})

test('whoever can be drawn takes the place at once; nobody stands there for one who is still on his way', async () => {
  let come = (_: unknown) => {}
  const late = new Promise(resolve => void (come = resolve))
  const holder = new Stage().top.add(new Node('place'))
  const isEmpty = () => !holder.find('skeleton/figure')
  pictures.plug({ load: () => true, unload: () => {} })
  void loadSkeleton(holder, arrival)
  expect(isEmpty()).toBe(false)
  pictures.plug({ load: () => late, unload: () => {} })
  pictures.dropUnused()
  const loaded = loadSkeleton(holder, bullyFigure())
  expect(isEmpty()).toBe(true)
  come(true)
  await loaded
  expect(isEmpty()).toBe(false)
})

test('who does not come at first comes later, as long as his place is there', async () => {
  vi.useFakeTimers()
  vi.spyOn(console, 'warn').mockReturnValue()
  const holder = new Stage().top.add(new Node('place'))
  pictures.dropUnused()
  pictures.plug({ load: () => Promise.reject(new LostCause()), unload: () => {} })
  const loaded = loadSkeleton(holder, bullyFigure())
  await vi.advanceTimersByTimeAsync(10_000)
  pictures.plug({ load: () => true, unload: () => {} })
  await vi.advanceTimersByTimeAsync(10_000)
  expect(await loaded).toBeDefined()
  vi.restoreAllMocks()
  vi.useRealTimers()
})
