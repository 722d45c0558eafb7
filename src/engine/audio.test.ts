import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { AudioPlayer, type Clip } from './audio.ts'

vi.mock(import('./browser/fetchFile.ts'), async original => ({
  ...(await original()),
  fetchFile: async url => ({ arrayBuffer: async () => url }) as unknown as Blob,
}))

class FakeSource {
  loop = false
  loopStart = 0
  loopEnd = 0
  from = -1
  stopped = Infinity
  buffer?: { duration: number; url: string }
  onended = () => {}
  connect = (to: unknown) => to
  start = (_: number, from: number) => (this.from = from)
  stop = (at: number) => (this.stopped = at)
}
const param = () => ({
  value: 1,
  setValueAtTime() {},
  linearRampToValueAtTime() {},
  cancelScheduledValues() {},
  setTargetAtTime() {},
})
let sources: FakeSource[] = []
let context: FakeContext

class FakeContext extends EventTarget {
  state = 'suspended'
  currentTime = 0
  destination = {}
  constructor() {
    super()
    context = this
  }
  createGain = () => ({ gain: param(), connect: () => {}, disconnect: () => {} })
  createBufferSource = () => sources[sources.push(new FakeSource()) - 1]
  resume = async () => void (this.state = 'running')
  suspend = async () => void (this.state = 'suspended')
}

const clips: Record<string, Clip> = {
  song: { url: 'song', music: true, loopStart: 1, loopEnd: 9 },
  march: { url: 'march', music: true },
  click: { url: 'click' },
  engine: { url: 'engine' },
}
const player = () => Object.assign(new AudioPlayer(), { find: (name: string) => clips[name] })
const loaded = () => new Promise(resolve => setTimeout(resolve))
const playing = () => sources.filter(source => source.stopped === Infinity).map(source => source.buffer!.url)

beforeEach(() => {
  sources = []
  vi.stubGlobal('AudioContext', FakeContext)
  vi.stubGlobal(
    'OfflineAudioContext',
    class {
      /** As on older phones: calls back instead of returning a promise. */
      decodeAudioData = (url: string, done: (buffer: object) => void) => done({ url, duration: 10 })
    },
  )
})
afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

it('notifies listeners of every clip, also when silent or without an audio context', () => {
  const audio = player()
  const played: string[] = []
  const stop = audio.listen(name => played.push(name))
  audio.silent = true
  audio.playEffect('click')
  vi.stubGlobal('AudioContext', undefined)
  audio.playMusic('song')
  audio.playEffect('unknown')
  stop()
  audio.playEffect('click')
  expect(played).toEqual(['click', 'song', 'unknown'])
})

it('starts the music at the first touch, but no effects from before it', async () => {
  const audio = player()
  audio.playMusic('song')
  audio.playEffect('click')
  await loaded()
  expect(sources).toEqual([])
  audio.wake()
  audio.playEffect('click')
  await loaded()
  expect(playing()).toEqual(['song', 'click'])
  expect(sources[0]).toMatchObject({ loop: true, loopStart: 1, loopEnd: 9, from: 0 })
})

it('plays a preloaded clip at once', async () => {
  const audio = player()
  expect(await Promise.all(['click', 'song', 'unknown'].map(name => audio.preload(name)))).toEqual([true, true, false])
  audio.wake()
  audio.playEffect('click')
  expect(playing()).toEqual(['click'])
})

it('plays one piece of music, which resumes where it was paused, also in a loop', async () => {
  const audio = player()
  audio.wake()
  audio.playMusic('march')
  audio.playMusic('song')
  await loaded()
  expect(playing()).toEqual(['song'])
  context.currentTime = 21
  audio.pauseMusic()
  expect(playing()).toEqual([])
  audio.resumeMusic()
  await loaded()
  expect(sources.at(-1)!.from).toBe(5)
  audio.stopMusic()
  audio.resumeMusic()
  await loaded()
  expect(playing()).toEqual([])
})

it('overlaps effects, and stops one or all, also while they are loading', async () => {
  const audio = player()
  audio.wake()
  const early = audio.playEffect('engine', { loop: true })
  audio.stopEffect(early)
  await loaded()
  const first = audio.playEffect('engine', { loop: true })
  audio.playEffect('click')
  await loaded()
  context.currentTime = 0.06
  audio.playEffect('click')
  expect(playing()).toEqual(['engine', 'click', 'click'])
  audio.stopEffect(first)
  expect(playing()).toEqual(['click', 'click'])
  audio.stopEffects()
  expect(playing()).toEqual([])
})

it('plays equal effects of the same moment as one, until each of them is stopped', async () => {
  const audio = player()
  audio.wake()
  const first = audio.playEffect('click')
  const second = audio.playEffect('click')
  await loaded()
  context.currentTime = 0.02
  const third = audio.playEffect('click')
  expect(playing()).toEqual(['click'])
  audio.playEffect('click', { loop: true })
  audio.playEffect('click', { volume: 0.5 })
  expect(playing()).toHaveLength(3)
  audio.stopEffect(first)
  audio.stopEffect(third)
  expect(playing()).toHaveLength(3)
  audio.stopEffect(second)
  expect(playing()).toHaveLength(2)
  audio.playEffect('click')
  sources.at(-1)!.onended()
  audio.playEffect('click')
  expect(sources).toHaveLength(5)
})

it('ends music at once while the audio clock is suspended, and unloads it', async () => {
  const audio = player()
  audio.wake()
  audio.playMusic('song')
  await loaded()
  audio.silent = true
  audio.playMusic('march')
  await loaded()
  audio.playMusic('song')
  await loaded()
  expect(sources.map(source => source.stopped)).toEqual([undefined, undefined, Infinity])
  expect(sources[2]!.buffer).not.toBe(sources[0]!.buffer)
  audio.silent = false
  audio.stopMusic()
  expect(sources[2]!.stopped).toBeGreaterThan(0)
})

it('plays the click that switches the sound on, though the audio context is still resuming', async () => {
  const audio = player()
  audio.wake()
  audio.silent = true
  vi.spyOn(performance, 'now').mockReturnValue(performance.now() + 60_000)
  context.resume = async () => {}
  audio.silent = false
  audio.playEffect('click')
  await loaded()
  expect(playing()).toEqual(['click'])
})

it('is suspended while silent or paused: short effects are dropped, loops wait', async () => {
  const audio = player()
  audio.wake()
  await loaded()
  audio.silent = true
  const resume = audio.freeze()
  expect(context.state).toBe('suspended')
  audio.playEffect('click')
  audio.playEffect('engine', { loop: true })
  resume()
  await loaded()
  expect(context.state).toBe('suspended')
  expect(playing()).toEqual(['engine'])
  audio.silent = false
  expect(context.state).toBe('running')
})

it('survives a device that refuses sound, and tries again at the next touch', async () => {
  const audio = player()
  const refuse = () => {
    throw new Error('too many')
  }
  vi.stubGlobal('AudioContext', refuse)
  audio.wake()
  vi.stubGlobal('AudioContext', FakeContext)
  audio.wake()
  audio.playMusic('song')
  await loaded()
  expect(playing()).toEqual(['song'])
  context.suspend = refuse
  audio.freeze()()
})
