/**
 * Rewarded videos: one at a time, and one answer to each request, whatever the host says, says twice or never says.
 * A video covers the game, so a touch that reaches the game shows that no video is open (any more).
 */
import { environment } from '../../engine/environment.ts'
import { common, steadyTime, VideoADFailCode, type VideoAnswer } from '../../framework/index.ts'

const { AD_ERROR, NOT_COMPLITE, NOT_READY } = VideoADFailCode

/** Timeout in milliseconds for a video to begin. Once it is over, a touch of the game also ends the wait for a video's end. */
const START_TIMEOUT = 15000
/** Milliseconds for which a touch does not mean that the video is gone: it may reach the game before the video covers it. */
const SECOND_TAP = 1000

export const videoTexts = {
  loading: '内容正在加载中，请稍后再试！',
  soon: '视频广告还在准备中，请稍后尝试',
  left: '未完整观看视频广告',
  /** Sentinel that callers turn into their "no advertisement" message; never shown as text. */
  noAds: 'noAds',
  unknown: (slot: string) => `未知广告类型v:${slot}`,
}

export interface VideoOptions {
  /** For the log. */
  name?: string
  /** The game is silent during a video. */
  silent?: boolean
  /** Milliseconds from one video to the next request; a request before that is told to wait. */
  cooldown?: number
  /** Milliseconds from the end of a video to its answer. */
  delay?: number
  /** The answer for a video that was closed early, in place of the usual one. The player reads the game's own words for it. */
  leftText?: string
}

/** What the host reports about one video. The first of `watched`, `skipped` and `failed` counts. */
export class VideoRequest {
  private state: 'loading' | 'open' | 'givenUp' | 'over' = 'loading'
  private readonly askedAt = steadyTime()
  private openedAt = Infinity
  private errorMessage?: string
  private isEarned = false
  private release = () => {}
  private stopWatching = () => {}
  private readonly limit = setTimeout(() => this.giveUp(), START_TIMEOUT)

  constructor(
    private answer: VideoAnswer,
    private options: VideoOptions,
    private requests: VideoRequests,
  ) {
    common.stage?.onPointerDown.add(this.touched)
  }

  get isLoading() {
    return this.state === 'loading'
  }
  /** The host has not yet reported that the video has begun. */
  get isPending() {
    return this.isWanted && this.openedAt === Infinity
  }
  /** The caller still waits. A video that has loaded too late is not shown, and stays for the next request. */
  get isWanted() {
    return this.state === 'loading' || this.state === 'open'
  }

  /**
   * For hosts that do not report when a video begins: pauses the game from the request on, without a timeout.
   * The video may still be loading, so an early touch does not mean that it is gone.
   */
  requested() {
    if (!this.isLoading) return
    this.freeze()
    // If the game is hidden after this, the video must have begun, since it covers the game.
    this.stopWatching = environment.watchPresence(isThere => {
      if (!isThere) this.opened()
    })
  }

  /** The video has begun. */
  opened() {
    this.freeze()
    if (this.isWanted) this.openedAt = Math.min(this.openedAt, steadyTime())
  }

  /** An error does not end a video that has begun: its close event does, or a touch that reaches the game. */
  errored(message: string = videoTexts.loading) {
    if (this.openedAt === Infinity) this.failed(message)
    else this.errorMessage = message
  }

  /** Watched to the end: the reward is earned. */
  watched() {
    const { state, requests } = this
    this.end('', NOT_COMPLITE)
    if (state === 'givenUp') requests.rewardNext()
    // Some hosts do not say to which request a result belongs: a second one is taken for that of a request that was given up.
    if (state === 'over' && requests.forgetUnanswered()) requests.rewardNext()
  }

  /** The player closed the video early. */
  skipped(state?: 'givenUp') {
    this.end(this.options.leftText ?? videoTexts.left, NOT_COMPLITE, state)
  }

  /** For hosts that report first the reward, then the close. A reward that comes later counts for the next request. */
  earned() {
    this.isEarned = true
    if (this.state === 'givenUp') this.watched()
  }
  closed() {
    if (this.isEarned) this.watched()
    else this.skipped('givenUp')
  }

  /** The video has left the screen; its result may follow. */
  dismissed() {
    this.release()
  }

  /** Some hosts show a video even after an error: if watched to the end, it counts for the next request. */
  failed(message: string = videoTexts.loading, code = AD_ERROR) {
    if (this.isWanted) this.end(message, code, 'givenUp')
  }

  /** Runs a host call: if it throws or rejects, the request fails. */
  async attempt(step: () => unknown) {
    try {
      await step()
    } catch (error) {
      console.error(`[${this.options.name ?? 'AdCtrler'}][showVideoAD] error`, error)
      this.failed()
    }
  }

  /** Ends the wait without a result. If the video is watched to the end after all, it counts for the next request. */
  giveUp(message = videoTexts.loading) {
    if (!this.isWanted) return
    this.requests.unanswered.add(this)
    this.end(message, AD_ERROR, 'givenUp')
  }

  private freeze() {
    if (!this.isLoading) return
    this.state = 'open'
    clearTimeout(this.limit)
    this.release = common.freezeGame({ sound: this.options.silent })
  }

  private touched = () => {
    const now = steadyTime()
    if (now - this.openedAt >= SECOND_TAP) {
      this.release()
      if (this.errorMessage) this.giveUp(this.errorMessage)
    }
    const waited = now - this.askedAt
    if (waited >= START_TIMEOUT) this.giveUp()
    // The game is already paused but nothing covers it: without a message it would look frozen.
    else if (this.state === 'open' && this.isPending && waited >= SECOND_TAP) common.sceneMgr?.showTipsUI(videoTexts.soon)
  }

  /** Unpauses the game before the answer, since callers may wait by the game's clock. */
  private end(message: string, code: number, state: 'over' | 'givenUp' = 'over') {
    const { isWanted, answer } = this
    this.state = state
    if (state === 'over') this.requests.unanswered.delete(this)
    if (!isWanted) return
    clearTimeout(this.limit)
    this.stopWatching()
    common.stage?.onPointerDown.delete(this.touched)
    this.release()
    const delay = state === 'over' && this.openedAt < Infinity ? this.options.delay : undefined
    if (delay) setTimeout(() => answer(message, code), delay)
    else answer(message, code)
  }
}

export class VideoRequests {
  /** The last request that was accepted; for hosts whose results do not say to which request they belong. */
  latest?: VideoRequest
  private lastAt = -Infinity
  private isNextRewarded = false
  /** Requests that were given up and have had no result since. */
  readonly unanswered = new Set<VideoRequest>()

  constructor(private options: VideoOptions = {}) {}

  /** `play` has the host show its video and reports to the request what becomes of it. If it throws, the request fails. */
  async ask(answer: VideoAnswer, play: (request: VideoRequest) => void | Promise<void>) {
    if (this.isNextRewarded) {
      this.isNextRewarded = false
      answer('', NOT_COMPLITE)
      return
    }
    const { latest } = this
    if (latest?.isLoading || steadyTime() - this.lastAt < (this.options.cooldown ?? 0)) {
      answer(videoTexts.soon, NOT_READY)
      return
    }
    // The tap reached the game, so the last video is gone without a result. No message, as a new video is coming.
    latest?.giveUp('loadSuccess')
    const request = new VideoRequest(answer, this.options, this)
    this.latest = request
    const playing = request.attempt(() => play(request))
    if (request.isWanted) this.lastAt = steadyTime()
    await playing
  }

  /** Strikes off the request that has waited longest for a result; false if none does. */
  forgetUnanswered() {
    const [longest] = this.unanswered
    return longest !== undefined && this.unanswered.delete(longest)
  }

  /** A whole video was watched after its request had been given up: it counts for the next one. */
  rewardNext() {
    if (this.latest?.isWanted) this.latest.watched()
    else this.isNextRewarded = true
  }
}
