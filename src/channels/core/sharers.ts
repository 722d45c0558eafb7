/** Sends a share, and finds out whether the player really shared, which earns the reward. */
import { once } from '../../engine/index.ts'
import { attempt, common, fw, steadyTime } from '../../framework/index.ts'

/** The title, picture and query of a share, under the host's names. */
export type ShareCard = Record<string, unknown> & { success?: (result: unknown) => void }

/** No result: shared; a text: why not; `{ iSuccess: false }`: not shared, and the player needs no message. */
export type ShareAnswer = (result?: string | { iSuccess: false }) => void

export interface ShareRuntime {
  shareAppMessage(card: ShareCard): void
  onShow?(back: () => void): void
  offShow?(back: () => void): void
}

export interface Sharer {
  /** Without `answer` the result is not awaited. */
  share(card: ShareCard, answer?: ShareAnswer): void
  dispose(): void
}

const FAILED = '分享失败'

/** Calls back at the touches after `timeout` milliseconds: the player is then not sharing. Returns a stop function. */
function onTouchAfter(timeout: number, callback: () => void) {
  const startedAt = steadyTime()
  const listeners = common.stage?.onPointerDown
  const onTouch = () => {
    if (steadyTime() - startedAt >= timeout) callback()
  }
  listeners?.add(onTouch)
  return () => void listeners?.delete(onTouch)
}

/** Milliseconds after which a touch ends the wait for the host's report, which may never come. */
const REPORT_TIMEOUT = 15000

/** For hosts that report whether the game was shared. */
export class CallbackSharer implements Sharer {
  private cancel = () => {}

  constructor(private host: ShareRuntime) {}

  share(card: ShareCard, answer?: ShareAnswer) {
    this.dispose()
    if (!answer) {
      this.host.shareAppMessage(card)
      return
    }
    const finish = once<Parameters<ShareAnswer>>(result => {
      stop()
      answer(result)
    })
    const stop = onTouchAfter(REPORT_TIMEOUT, () => finish(FAILED))
    this.cancel = () => finish({ iSuccess: false })
    const success = (result: unknown) => {
      card.success?.(result)
      finish()
    }
    this.host.shareAppMessage({ ...card, success, fail: () => finish(FAILED) })
  }

  dispose() {
    this.cancel()
  }
}

export interface ReturnOptions {
  /** The least milliseconds for which a player who really shares is away from the game. */
  minAway: number
  /** Milliseconds from the player's return to the answer. */
  delay: number
  /** What the player reads after a share that counts. The first one of the day always does. */
  rewardTexts?: { first: string; later: string }
}

const TOO_QUICK = '分享检查失败，麻烦请重新分享群'
const SAME_GROUP = '同一个群一天只能领取一次，请分享不同群！'
/** Milliseconds after which a touch means that the player has not left the game to share. */
const LEAVE_TIMEOUT = 3000

/** A share whose player is not back in the game yet. */
export interface PendingShare {
  card: ShareCard
  answer: ShareAnswer
  sentAt: number
  stop: () => void
}

/** For hosts that report nothing: a share is judged by how long the player was away. */
export class ReturnSharer implements Sharer {
  private pending?: PendingShare
  /** The last share earned a reward: the next one is refused, with the message that it went to the same group chat. */
  private hasGetKey = false

  constructor(
    private host: ShareRuntime,
    private options: ReturnOptions,
  ) {}

  share(card: ShareCard, answer?: ShareAnswer) {
    this.end({ iSuccess: false })
    if (answer) {
      this.pending = { card, answer, sentAt: steadyTime(), stop: onTouchAfter(LEAVE_TIMEOUT, () => this.end(FAILED)) }
      this.host.onShow?.(this.back)
    }
    setTimeout(() => {
      try {
        this.host.shareAppMessage({ ...card, fail: () => this.end(FAILED) })
      } catch (error) {
        console.error('[share]', error)
        this.end(FAILED)
      }
    })
  }

  dispose() {
    this.end({ iSuccess: false })
  }

  private back = () => {
    const share = this.stopWaiting()
    if (share) this.judge(share)
  }

  protected judge(share: PendingShare) {
    const { minAway, rewardTexts } = this.options
    const isLong = steadyTime() - share.sentAt >= minAway
    const { shareCount } = fw.lsd
    shareCount.value++
    if (shareCount.value === 1) return this.grant(share.answer, rewardTexts?.first)
    const isNew = isLong && !this.hasGetKey
    this.hasGetKey = isNew
    if (isNew) return this.grant(share.answer, rewardTexts?.later)
    common.sceneMgr?.showChoosePanel({
      titleText: '提示',
      msgText: isLong ? SAME_GROUP : TOO_QUICK,
      yesText: '继续分享',
      noText: '取消',
      yesCB: () => this.share(share.card, share.answer),
      noCB: () => share.answer({ iSuccess: false }),
    })
  }

  protected grant(answer: ShareAnswer, text?: string) {
    if (text) common.sceneMgr?.showTipsUI(text)
    setTimeout(() => answer(), this.options.delay)
  }

  private end(result: Parameters<ShareAnswer>[0]) {
    this.stopWaiting()?.answer(result)
  }

  private stopWaiting() {
    const { pending } = this
    this.pending = undefined
    pending?.stop()
    attempt('[share]', () => this.host.offShow?.(this.back))
    return pending
  }
}
