import { afterEach, expect, test, vi } from 'vitest'
import { Node } from '../../engine/index.ts'
import { EditBox } from '../../engine/ui/editBox.ts'
import { hostEnvironment } from './environment.ts'
import type { PageRuntime } from './pageRuntime.ts'

afterEach(() => void vi.useRealTimers())

/** A host that does nothing by itself; `emit` sends the game an event for which it listens. */
function setUp(own: Partial<PageRuntime> = {}) {
  const listeners: Record<string, ((event: unknown) => void)[]> = {}
  const texts = new Map<string, string>()
  const doings: Partial<PageRuntime> = {
    createCanvas: () => ({}) as HTMLCanvasElement,
    getSystemInfoSync: () => ({ windowWidth: 1000, windowHeight: 1334, pixelRatio: 2, statusBarHeight: 44 }),
    getStorageSync: key => texts.get(key) ?? '',
    setStorageSync: (key, text) => void texts.set(key, text),
    ...own,
  }
  const host = new Proxy(doings, {
    get: (known, name: string) =>
      known[name as keyof PageRuntime] ??
      (name.startsWith('on') ? (listener: (event: unknown) => void) => void (listeners[name] ??= []).push(listener) : undefined),
  })
  const emit = (name: string, event?: unknown) => {
    for (const listener of listeners[name] ?? []) listener(event)
  }
  return { environment: hostEnvironment(host as PageRuntime), emit, texts }
}

test('on a wide screen the picture stands in the middle; a number that comes again is a new finger', () => {
  const { environment, emit } = setUp()
  const surface = environment.openSurface()
  const touches: unknown[] = []
  surface.listen(
    () => touches.push('resized'),
    (phase, finger, { x }) => touches.push([phase, finger, x]),
    () => false,
  )
  expect(surface.place(750)).toBe(1000)
  expect(surface.stageBox()).toEqual({ left: 125, bottom: 1334, width: 750 })
  const at = (identifier: number, clientX: number) => ({ identifier, clientX, clientY: 0 })
  emit('onTouchStart', { changedTouches: [at(0, 10), at(1, 20)] })
  emit('onTouchEnd', { changedTouches: [at(0, 11)] })
  emit('onTouchMove', { changedTouches: [at(0, 12), at(1, 21)] })
  emit('onTouchStart', { changedTouches: [at(0, 30)] })
  emit('onWindowResize', { windowWidth: 750, windowHeight: 1334 })
  expect([touches, surface.availableArea(), surface.stageBox().left]).toEqual([
    [['start', 1, 10], ['start', 2, 20], ['end', 1, 11], ['move', 2, 21], ['start', 3, 30], 'resized'],
    { width: 750, height: 1334, covered: 44 },
    // The stage has not been placed anew.
    125,
  ])
})

test('a full storage keeps what was written for this run', () => {
  let isFull = false
  const { environment, texts } = setUp({
    setStorageSync(key, text) {
      if (isFull) throw new Error('full')
      texts.set(key, text)
    },
  })
  expect(environment.storage.get('a')).toEqual(null)
  expect(environment.storage.set('a', '1')).toBe(true)
  isFull = true
  expect(environment.storage.set('a', '2')).toBe(false)
  expect(environment.storage.get('a')).toBe('2')
  expect(texts.get('a')).toBe('1')
})

test('requests end in time, and answers that refuse are given back', async () => {
  vi.useFakeTimers()
  const abort = vi.fn()
  const { environment } = setUp({
    request({ url, success, complete }) {
      if (url.startsWith('mute')) return { abort }
      success({ statusCode: 404, data: 'no' })
      complete()
      return undefined
    },
  })
  expect(await environment.request('there', { method: 'GET' }, 5)).toEqual({ ok: false, status: 404, text: 'no' })
  const lost = expect(environment.request('mute?token=t', { method: 'GET' }, 5)).rejects.toThrow('from mute: 5 s')
  await vi.advanceTimersByTimeAsync(5000)
  await lost
  expect(abort).toHaveBeenCalledOnce()
})

test('a tap on a text box brings the keyboard, which writes into it until it is closed', () => {
  const showKeyboard = vi.fn()
  const { environment, emit } = setUp({ showKeyboard })
  const node = new Node('name')
  const ended = vi.fn()
  const edit = new EditBox(node, { text: '小明', maxLength: 4, ended })
  const field = environment.makeTextField(edit, box => box)
  const tap = () => {
    for (const { call } of node.touchListeners) call({} as never)
  }
  tap()
  tap()
  emit('onKeyboardInput', { value: '小红' })
  emit('onKeyboardComplete', { value: '小红' })
  expect(edit.text).toBe('小红')
  expect(ended.mock.calls).toEqual([['小红']])
  expect(showKeyboard.mock.calls).toEqual([[expect.objectContaining({ defaultValue: '小明', maxLength: 4 })]])
  field.remove()
  expect(node.touchListeners).toEqual([])
  expect(ended).toHaveBeenCalledOnce()
})

test('a picture that a page finds in a bundle comes from a file of its own', () => {
  const image = {} as HTMLImageElement
  void setUp({ createImage: () => image }).environment.loadPicture('art/part/lin.bin#head/smile')
  expect(image.src).toBe('art/part/lin/head/smile.webp')
})
