/** One clip that plays, or is about to. */
import type { Clip } from './audio.ts'

/** Seconds within which a repeated effect plays only once: twice would only be louder, and crackle. */
const TOGETHER = 0.03

interface Start {
  context: AudioContext
  output: AudioNode
  /** Seconds in which it fades in. */
  fade: number
  /** Called at its end. */
  done(): void
}

interface VoiceOptions {
  loop: boolean
  volume: number
  /** Second of the clip at which it begins; 0 if left out. */
  from?: number
}

export class Voice {
  readonly loop: boolean
  volume: number
  from: number
  isOver = false
  private gain?: GainNode
  private source?: AudioBufferSourceNode
  private startedAt = 0
  private done?: () => void

  constructor(
    readonly clip: Clip,
    { loop, volume, from = 0 }: VoiceOptions,
  ) {
    this.loop = loop
    this.volume = volume
    this.from = from
  }

  start(buffer: AudioBuffer, { context, output, fade, done }: Start) {
    const { clip, volume, from } = this
    const gain = context.createGain()
    const source = context.createBufferSource()
    source.buffer = buffer
    source.loop = this.loop
    source.loopStart = clip.loopStart ?? 0
    source.loopEnd = clip.loopEnd ?? buffer.duration
    source.connect(gain)
    gain.connect(output)
    if (fade > 0) {
      gain.gain.setValueAtTime(0, context.currentTime)
      gain.gain.linearRampToValueAtTime(volume, context.currentTime + fade)
    } else gain.gain.value = volume
    source.onended = () => {
      gain.disconnect()
      done()
    }
    source.start(0, from)
    this.gain = gain
    this.source = source
    this.done = done
    this.startedAt = context.currentTime - from
  }

  /** `now`: the audio clock. Undefined while it stands still: a fade-out would wait, and be heard later. */
  stop(now: number | undefined, fade: number) {
    this.isOver = true
    const { gain, source, done } = this
    if (!gain || !source) return
    if (now === undefined) {
      source.stop()
      done?.()
      return
    }
    gain.gain.cancelScheduledValues(now)
    gain.gain.setTargetAtTime(0, now, fade / 4)
    source.stop(now + fade)
  }

  changeVolume(volume: number, now: number, fade: number) {
    this.volume = volume
    this.gain?.gain.setTargetAtTime(volume, now, fade / 3)
  }

  /** The second of the clip that is heard. */
  positionAt(now: number) {
    if (!this.source) return this.from
    const time = now - this.startedAt
    const { loop, loopStart, loopEnd } = this.source
    return loop && time > loopEnd ? loopStart + ((time - loopStart) % (loopEnd - loopStart)) : time
  }

  /** Whether this effect has just begun, so that it also serves the other one. */
  standsFor({ clip, volume }: Voice, now: number) {
    const isSame = !this.loop && this.clip.url === clip.url && this.volume === volume
    return isSame && !!this.source && now - this.startedAt < TOGETHER
  }
}
