/** Sound: one piece of music at a time, overlapping effects, one mute switch. In tests it is silent, but still notifies its listeners. */
import { downloads } from './downloads.ts'
import { environment } from './environment.ts'
import { limited } from './limiter.ts'
import { once } from './once.ts'
import { Library, type Source } from './resources.ts'
import { Voice } from './voice.ts'

export interface Clip {
  url: string
  /** A long clip, of which only one plays at a time: not kept in memory after its end. */
  music?: boolean
  /** Start and end of the part that repeats, in seconds, exact to the sample. */
  loopStart?: number
  loopEnd?: number
}

/** Seconds in which music fades in and out. */
const FADE = 0.3
/** An effect that loads for longer would come too late to mean anything. */
const MAX_DELAY = 0.6
/** Seconds in which a stopped effect fades out: cut off, it would crackle. */
const EFFECT_FADE = 0.03

/** Starting and stopping may fail, and some hosts return no promise: the next touch tries again. */
async function ignoreErrors(change: () => Promise<void>) {
  try {
    await change()
  } catch {}
}

const source: Source<AudioBuffer> = { load: url => environment.sound.load(url), unload() {} }

export class AudioPlayer {
  /** Finds a clip by its name; filled in by the game. */
  find: (name: string) => Clip | undefined = () => undefined
  /** False on hosts that can play music only. Listeners are notified of effects all the same. */
  playsEffects = true
  private context?: AudioContext
  private output?: AudioNode
  private listeners = new Set<(name: string) => void>()
  private voices = new Map<number, Voice>()
  private lastId = 0
  private music?: Voice
  private isSilent = false
  private freezes = 0
  private isHidden = false
  private wokenAt = -Infinity
  private waiting: (() => void)[] = []
  private effects = new Library<AudioBuffer>(source, 30)
  private pieces = new Library<AudioBuffer>(source)

  constructor() {
    environment.sound.onGesture(() => this.wake())
    environment.watchPresence(isThere => {
      this.isHidden = !isThere
      this.suspendOrResume()
    })
  }

  /** Calls `listener` with the name of every clip before it plays, even while all is silent. The returned function removes it. */
  listen(listener: (name: string) => void) {
    this.listeners.add(listener)
    return () => void this.listeners.delete(listener)
  }

  /** Silences everything: music and looped effects stand still, all others stop, and none begin. */
  get silent() {
    return this.isSilent
  }
  set silent(silent: boolean) {
    this.isSilent = silent
    if (silent) for (const [id, voice] of this.voices) if (!voice.loop) this.stopEffect(id)
    this.suspendOrResume()
  }

  /** Pauses all sound, as during a video, until every caller has called the function that it got back. */
  freeze() {
    this.freezes++
    this.suspendOrResume()
    return once(() => {
      this.freezes--
      this.suspendOrResume()
    })
  }

  /** Plays a piece of music from its beginning, in place of the current one. */
  playMusic(name: string, { volume = 1, loop = true } = {}) {
    this.notify(name)
    this.stopMusic()
    const clip = this.find(name)
    if (clip) this.music = this.begin(new Voice(clip, { loop, volume }), FADE)
  }

  stopMusic() {
    if (this.music) this.end(this.music, FADE)
    this.music = undefined
  }

  /** Pauses the music; `resumeMusic` goes on at the same place. */
  pauseMusic() {
    const { music } = this
    if (!music || music.isOver) return
    music.from = music.positionAt(this.time)
    this.end(music, FADE)
  }

  resumeMusic() {
    if (!this.music?.isOver) return
    const { clip, loop, volume, from } = this.music
    this.music = this.begin(new Voice(clip, { loop, volume, from }), FADE)
  }

  get musicVolume() {
    return this.music?.volume ?? 0
  }
  set musicVolume(volume: number) {
    this.music?.changeVolume(volume, this.time, FADE)
  }

  /** Plays an effect, also over others. Returns the number by which `stopEffect` ends it. */
  playEffect(name: string, { volume = 1, loop = false } = {}) {
    this.notify(name)
    const id = ++this.lastId
    const clip = this.find(name)
    if (!clip || !this.playsEffects || (!loop && !this.isAudible)) return id
    const voice = new Voice(clip, { loop, volume })
    this.voices.set(id, voice)
    this.begin(voice, 0, () => {
      for (const owner of this.ownersOf(voice)) this.voices.delete(owner)
    })
    return id
  }

  stopEffect(id: number) {
    const voice = this.voices.get(id)
    this.voices.delete(id)
    if (voice && this.ownersOf(voice).length === 0) this.end(voice, EFFECT_FADE)
  }

  stopEffects() {
    for (const id of [...this.voices.keys()]) this.stopEffect(id)
  }

  /** Loads a clip before its first use. Resolves to false if it did not come. */
  async preload(name: string) {
    const clip = this.find(name)
    if (!clip || !environment.sound.isThere()) return false
    const library = this.libraryOf(clip)
    const item = library.use(clip.url, downloads.later)
    await item.ready
    library.release(clip.url)
    return !item.failed
  }

  /** Starts the sound. Browsers allow this only during a touch: called at the first one, and again after an interruption. */
  wake() {
    if (!environment.sound.isThere() || (this.context && (!this.mayPlay || this.context.state === 'running'))) return
    const context = this.open()
    if (!context) return
    this.wokenAt = performance.now()
    void ignoreErrors(() => context.resume())
    for (const start of this.waiting.splice(0)) start()
  }

  /** Browsers limit the number of audio contexts: beyond it, opening one throws. */
  private open() {
    try {
      this.context ??= environment.sound.open(() => this.suspendOrResume())
    } catch (error) {
      console.info('[audio]', error)
    }
    return this.context
  }

  /** All ids that `playEffect` gave out for this one sound: see `join`. */
  private ownersOf(voice: Voice) {
    return [...this.voices.keys()].filter(id => this.voices.get(id) === voice)
  }

  private notify(name: string) {
    for (const listener of [...this.listeners]) listener(name)
  }

  /** The audio clock, in seconds. */
  private get time() {
    return this.context?.currentTime ?? 0
  }

  private get mayPlay() {
    return !this.isSilent && !this.isHidden && this.freezes === 0
  }

  /** Whether a sound that starts now will be heard: also during the moment that the browser takes to wake up. */
  private get isAudible() {
    return this.mayPlay && (this.context?.state === 'running' || performance.now() - this.wokenAt < 500)
  }

  private suspendOrResume() {
    const { context, mayPlay } = this
    if (!context || context.state === 'closed' || mayPlay === (context.state === 'running')) return
    if (mayPlay) this.wokenAt = performance.now()
    void ignoreErrors(() => (mayPlay ? context.resume() : context.suspend()))
  }

  private begin(voice: Voice, fade: number, ended = () => {}) {
    if (!environment.sound.isThere()) return voice
    const { clip, loop } = voice
    const library = this.libraryOf(clip)
    const requestedAt = performance.now()
    // At the lowest priority: the game can go on without its sounds, but not without its pictures.
    const item = library.use(clip.url, downloads.later)
    const done = once(() => {
      library.release(clip.url)
      ended()
    })
    const start = () => {
      const isLate = !loop && !clip.music && performance.now() - requestedAt > MAX_DELAY * 1000
      if (voice.isOver || isLate || !item.asset || this.join(voice)) done()
      else if (this.context) voice.start(item.asset, { context: this.context, output: this.outputOf(this.context), fade, done })
      else this.waiting.push(start)
    }
    if (item.asset) start()
    else void item.ready.then(start)
    return voice
  }

  private libraryOf(clip: Clip) {
    return clip.music ? this.pieces : this.effects
  }

  private outputOf(context: AudioContext) {
    this.output ??= limited(context)
    return this.output
  }

  /** If the same effect has just begun, that one sound serves both requests. */
  private join(voice: Voice) {
    const owners = voice.loop ? [] : this.ownersOf(voice)
    if (owners.length === 0) return false
    const twin = [...this.voices.values()].find(other => other.standsFor(voice, this.time))
    if (twin) for (const id of owners) this.voices.set(id, twin)
    return !!twin
  }

  private end(voice: Voice, fade: number) {
    const isTimePassing = this.mayPlay && this.context?.state === 'running'
    voice.stop(isTimePassing ? this.time : undefined, fade)
  }
}

export const audio = new AudioPlayer()
