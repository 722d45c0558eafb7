/** Clips of the levels, on hosts that record the screen. Each earns one reward. */
import { once } from '../../engine/index.ts'
import { attempt, steadyTime } from '../../framework/index.ts'
import type { ScreenRecorder } from '../../framework/screenTap.ts'

/** Milliseconds: hosts publish no shorter clips. */
const LEAST = 3000
/** Milliseconds that a host may take to write one. */
const LATE = 5000

/** Hosts say how they record and publish, and tell `written` and `lost`. */
export abstract class ClipRecorder implements ScreenRecorder {
  private begunAt?: number
  /** Of the last clip; 0 when there is none to share. */
  private length = 0
  private clip?: string
  private isWriting = false
  private whenWritten = (_clip?: string) => {}

  protected abstract record(): void
  protected abstract finish(): void
  protected abstract publish(clip: string, answer: (isShared: boolean) => void): void

  start() {
    if (this.begunAt !== undefined) return
    this.forget()
    this.begunAt = steadyTime()
    attempt(
      '[screenTap][start]',
      () => this.record(),
      () => this.lost(),
    )
  }

  stop() {
    if (this.begunAt === undefined) return
    this.end()
    this.isWriting = true
    attempt(
      '[screenTap][stop]',
      () => this.finish(),
      () => this.lost(),
    )
  }

  /** Also before the host has written it: views ask in the moment in which they stop the recording. */
  hasClip() {
    return this.length >= LEAST
  }

  share(callback: (code: number) => void) {
    const answer = once((isShared: boolean) => {
      if (isShared) this.forget()
      callback(isShared ? 1 : 0)
    })
    const publish = once((clip?: string) => {
      try {
        if (clip) this.publish(clip, answer)
        else answer(false)
      } catch (error) {
        console.error('[screenTap][share]', error)
        answer(false)
      }
    })
    if (this.clip || !this.isWriting) return publish(this.clip)
    this.whenWritten = publish
    setTimeout(publish, LATE)
  }

  /** The host has a clip: after it was told to stop, or because it records no longer ones. */
  protected written(clip: string) {
    const isOld = this.isWriting && this.begunAt !== undefined
    this.isWriting = false
    if (isOld) return
    this.end()
    this.clip = clip
    this.whenWritten(clip)
  }

  protected lost() {
    this.begunAt = undefined
    this.isWriting = false
    this.forget()
    this.whenWritten()
  }

  private end() {
    if (this.begunAt !== undefined) this.length = steadyTime() - this.begunAt
    this.begunAt = undefined
  }

  private forget() {
    this.length = 0
    this.clip = undefined
  }
}
