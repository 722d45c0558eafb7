/** Clips of the levels, on hosts that record the screen. Each earns one reward. */
import { once } from '../../engine/index.ts'
import { attempt, steadyTime } from '../../framework/index.ts'
import type { ScreenRecorder } from '../../framework/screenTap.ts'

/** Length in milliseconds of the shortest clip that hosts publish. */
const MIN_LENGTH = 3000
/** Milliseconds that a host may take to write a clip. */
const SAVE_TIMEOUT = 5000

/** Subclasses record and publish as their host does, and call `written` or `lost`. */
export abstract class ClipRecorder implements ScreenRecorder {
  private begunAt?: number
  /** Milliseconds of the last clip; 0 when there is none to share. */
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

  /** True even before the host has written the file, since views ask right after they stop the recording. */
  hasClip() {
    return this.length >= MIN_LENGTH
  }

  share(callback: (isShared: boolean) => void) {
    const answer = once((isShared: boolean) => {
      if (isShared) this.forget()
      callback(isShared)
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
    setTimeout(publish, SAVE_TIMEOUT)
  }

  /** Called when the host has written a clip: after `stop`, or because the clip reached the host's maximum length. */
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
