/**
 * Rewarded videos: one at a time, and one answer to each request, whatever the host says, says twice or never says.
 * Beneath a video nobody can touch the game. So a touch that reaches it tells that no video is there (any more).
 */
import { page } from '../../engine/page.ts'
import { common, steadyTime, VideoADFailCode, type VideoAnswer } from '../../framework/index.ts'

const { AD_ERROR, NOT_COMPLITE, NOT_READY } = VideoADFailCode

/** Milliseconds in which a video has to begin, and after which a touch ends the waiting for its end. */
const PATIENCE = 15000
/** A second tap may reach the game before the video does. */
const SECOND_TAP = 1000

export const videoTexts = {
  loading: '内容正在加载中，请稍后再试！',
  soon: '视频广告还在准备中，请稍后尝试',
  left: '未完整观看视频广告',
  /** Goes on to the player as "no advertisement", not as a text. */
  noAds: 'noAds',
  unknown: (slot: string) => `未知广告类型v:${slot}`,
}

export interface VideoHabits {
  /** In the log. */
  name?: string
  /** The game is silent during a video. */
  silent?: boolean
  /** Milliseconds from one video to the next request; a request before that is told to wait. */
  rest?: number
  /** Milliseconds from the end of a video to its answer. */
  delay?: number
  /** What a player hears who did not stay to the end. */
  leftText?: string
}

/** What the host tells about one video. The first of `watched`, `left` and `failed` counts. */
export class VideoRequest {
  private state: 'loading' | 'open' | 'givenUp' | 'over' = 'loading'
  private readonly askedAt = steadyTime()
  private openedAt = Infinity
  private trouble?: string
  private isEarned = false
  private release = () => {}
  private stopWatching = () => {}
  private readonly limit = setTimeout(() => this.giveUp(), PATIENCE)

  constructor(
    private answer: VideoAnswer,
    private habits: VideoHabits,
    private all: Pick<VideoRequests, 'unanswered' | 'payNext'>,
  ) {
    common.stage?.fingerWatchers.add(this.touched)
  }

  get isLoading() {
    return this.state === 'loading'
  }
  /** Nobody has told yet that it begins. */
  get isAhead() {
    return this.isWanted && this.openedAt === Infinity
  }
  /** Somebody still waits for it. A video that has loaded too late is not shown, and stays for the next request. */
  get isWanted() {
    return this.state === 'loading' || this.state === 'open'
  }

  /**
   * For hosts that do not tell when it begins: the game stands still from here on, and no clock cuts the video off.
   * It may still be loading, so an early touch tells nothing.
   */
  asked() {
    if (!this.isLoading) return
    this.freeze()
    // What covers the game from now on is the video.
    this.stopWatching = page.watchPresence(isThere => isThere || this.opened())
  }

  /** It begins. */
  opened() {
    this.freeze()
    if (this.isWanted) this.openedAt = Math.min(this.openedAt, steadyTime())
  }

  /** An error while it runs is no end of it: that comes with its close, or with a touch that reaches the game. */
  troubled(message: string = videoTexts.loading) {
    if (this.openedAt === Infinity) this.failed(message)
    else this.trouble = message
  }

  /**
   * To the end: the reward is earned. Where the host does not say whose video it was, one that was given up may have been
   * answered in this one's name, and this is the other answer.
   */
  watched() {
    const { payNext, unanswered } = this.all
    const [other] = this.state === 'over' ? unanswered : []
    const isLate = this.state === 'givenUp' || other
    this.end('', NOT_COMPLITE)
    if (other) unanswered.delete(other)
    if (isLate) payNext()
  }

  left(state?: 'givenUp') {
    this.end(this.habits.leftText ?? videoTexts.left, NOT_COMPLITE, state)
  }

  /** For hosts that tell of the reward first, and then that it is closed. A reward that comes after counts for the next request. */
  earned() {
    this.isEarned = true
    if (this.state === 'givenUp') this.watched()
  }
  closed() {
    if (this.isEarned) this.watched()
    else this.left('givenUp')
  }

  /** It has left the screen; how it ended may follow. */
  gone() {
    this.release()
  }

  /** Some hosts find a video all the same: watched whole, it counts for the next request. */
  failed(message: string = videoTexts.loading, code = AD_ERROR) {
    if (this.isWanted) this.end(message, code, 'givenUp')
  }

  /** Whatever the host throws, now or later, is a failure. */
  async attempt(step: () => unknown) {
    try {
      await step()
    } catch (error) {
      console.error(`[${this.habits.name ?? 'AdCtrler'}][showVideoAD] error`, error)
      this.failed()
    }
  }

  /** Nobody waits any longer; should the video be watched all the same, it counts for the next request. */
  giveUp(message = videoTexts.loading) {
    if (!this.isWanted) return
    this.all.unanswered.add(this)
    this.end(message, AD_ERROR, 'givenUp')
  }

  private freeze() {
    if (!this.isLoading) return
    this.state = 'open'
    clearTimeout(this.limit)
    this.release = common.freezeGame({ sound: this.habits.silent })
  }

  private touched = () => {
    const now = steadyTime()
    if (now - this.openedAt >= SECOND_TAP) {
      this.release()
      if (this.trouble) this.giveUp(this.trouble)
    }
    const waited = now - this.askedAt
    if (waited >= PATIENCE) this.giveUp()
    // The game stands still already, but nothing covers it: without a word it would look broken.
    else if (this.state === 'open' && this.isAhead && waited >= SECOND_TAP) common.sceneMgr?.showTipsUI(videoTexts.soon)
  }

  /** The game moves again before the answer comes, since whoever waits for it does so by the game's clock. */
  private end(message: string, code: number, state: 'over' | 'givenUp' = 'over') {
    const { isWanted, answer } = this
    this.state = state
    if (state === 'over') this.all.unanswered.delete(this)
    if (!isWanted) return
    clearTimeout(this.limit)
    this.stopWatching()
    common.stage?.fingerWatchers.delete(this.touched)
    this.release()
    const delay = state === 'over' && this.openedAt < Infinity ? this.habits.delay : undefined
    if (delay) setTimeout(() => answer(message, code), delay)
    else answer(message, code)
  }
}

export class VideoRequests {
  /** The last one that was let through; for hosts whose answers do not say to which request they belong. */
  latest?: VideoRequest
  private lastAt = -Infinity
  private isPaid = false
  /** Given up, and nobody has heard since how they ended. */
  readonly unanswered = new Set<VideoRequest>()

  constructor(private habits: VideoHabits = {}) {}

  /** `play` has the host show its video and tells the request what becomes of it. What it throws counts as a failure. */
  async ask(answer: VideoAnswer, play: (request: VideoRequest) => void | Promise<void>) {
    if (this.isPaid) {
      this.isPaid = false
      answer('', NOT_COMPLITE)
      return
    }
    const { latest } = this
    if (latest?.isLoading || steadyTime() - this.lastAt < (this.habits.rest ?? 0)) {
      answer(videoTexts.soon, NOT_READY)
      return
    }
    // A tap came through, so its video is gone without a word. Nothing is said: a new one is on its way.
    latest?.giveUp('loadSuccess')
    const request = new VideoRequest(answer, this.habits, this)
    this.latest = request
    const playing = request.attempt(() => play(request))
    if (request.isWanted) this.lastAt = steadyTime()
    await playing
  }

  /** A whole video was watched after its request had been given up: it counts for the next one. */
  payNext = () => {
    if (this.latest?.isWanted) this.latest.watched()
    else this.isPaid = true
  }
}
