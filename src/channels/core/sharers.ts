/** How a share is sent, and how the game learns whether it counts. */
import { once } from '../../engine/index.ts'
import { attempt, common, fw, steadyTime } from '../../framework/index.ts'

/** What a share carries, as the host wants it. */
export type ShareCard = Record<string, unknown> & { success?: (result: unknown) => void }

/** Nothing means shared, a text why not; `{ iSuccess: false }`: not shared, and the player knows. */
export type ShareAnswer = (result?: string | { iSuccess: false }) => void

export interface ShareRuntime {
  shareAppMessage(card: ShareCard): void
  onShow?(back: () => void): void
  offShow?(back: () => void): void
}

export interface Sharer {
  /** Without an answer nobody waits for one. */
  share(card: ShareCard, answer?: ShareAnswer): void
  dispose(): void
}

const FAILED = '分享失败'

/** A player who touches the game so many milliseconds after he was to share is not sharing. The returned function ends the watch. */
function whenTouched(after: number, call: () => void) {
  const [since, watchers] = [steadyTime(), common.stage?.fingerWatchers]
  const heard = () => {
    if (steadyTime() - since >= after) call()
  }
  watchers?.add(heard)
  return () => void watchers?.delete(heard)
}

/** For hosts that say themselves whether the game was shared. */
export class ToldSharer implements Sharer {
  /** They may take their time, or forget it. */
  private static readonly PATIENCE = 15000
  private give = () => {}

  constructor(private host: ShareRuntime) {}

  share(card: ShareCard, answer?: ShareAnswer) {
    this.dispose()
    if (!answer) {
      this.host.shareAppMessage(card)
      return
    }
    const tell = once<Parameters<ShareAnswer>>(result => {
      stop()
      answer(result)
    })
    const stop = whenTouched(ToldSharer.PATIENCE, () => tell(FAILED))
    this.give = () => tell({ iSuccess: false })
    const success = (result: unknown) => {
      card.success?.(result)
      tell()
    }
    this.host.shareAppMessage({ ...card, success, fail: () => tell(FAILED) })
  }

  dispose() {
    this.give()
  }
}

export interface ReturnHabits {
  /** Milliseconds away from the game that a real share takes. */
  away: number
  /** Milliseconds from the return to the answer. */
  delay: number
  /** What a player hears whose share counts; his first share of the day always does. */
  granted?: (isFirst: boolean) => string
}

const TOO_QUICK = '分享检查失败，麻烦请重新分享群'
const SAME_GROUP = '同一个群一天只能领取一次，请分享不同群！'
/** Without having been away until then, nobody has shared. */
const STAYED = 3000

/** For hosts that say nothing: a share is judged by when the player comes back from it. */
export class ReturnSharer implements Sharer {
  private waiting?: { card: ShareCard; answer: ShareAnswer; since: number; stop: () => void }
  /** The last share that took long enough counted: the next one goes to the same group, we guess. */
  private hasGetKey = false

  constructor(
    private host: ShareRuntime,
    private habits: ReturnHabits,
  ) {}

  share(card: ShareCard, answer?: ShareAnswer) {
    this.end({ iSuccess: false })
    if (answer) {
      this.waiting = { card, answer, since: steadyTime(), stop: whenTouched(STAYED, () => this.end(FAILED)) }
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
    if (!share) return
    const isLong = steadyTime() - share.since >= this.habits.away
    const { shareCount } = fw.lsd
    shareCount.value++
    const isFirst = shareCount.value === 1
    if (isFirst) return this.grant(share.answer, true)
    const isNew = isLong && !this.hasGetKey
    this.hasGetKey = isNew
    if (isNew) return this.grant(share.answer, false)
    common.sceneMgr?.showChoosePanel({
      titleText: '提示',
      msgText: isLong ? SAME_GROUP : TOO_QUICK,
      yesText: '继续分享',
      noText: '取消',
      yesCB: () => this.share(share.card, share.answer),
      noCB: () => share.answer({ iSuccess: false }),
    })
  }

  private grant(answer: ShareAnswer, isFirst: boolean) {
    const { delay, granted } = this.habits
    if (granted) common.sceneMgr?.showTipsUI(granted(isFirst))
    setTimeout(() => answer(), delay)
  }

  private end(result: Parameters<ShareAnswer>[0]) {
    this.stopWaiting()?.answer(result)
  }

  private stopWaiting() {
    const { waiting } = this
    this.waiting = undefined
    waiting?.stop()
    attempt('[share]', () => this.host.offShow?.(this.back))
    return waiting
  }
}
