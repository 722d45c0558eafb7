/** Some hosts can keep the game on the desktop, or show more of their games. */
import { attempt, common, fw } from '../../framework/index.ts'

interface Answers {
  success?(isThere?: boolean): void
}
interface Hosts {
  qg?: { hasShortcutInstalled?(answers: Answers): void; installShortcut?(answers: Answers): void }
  hbs?: { hasInstalled?(answers: Answers): void; install?(answers: Answers): void }
  qq?: { saveAppToDesktop?(answers: Answers): void }
}

export interface MoreGames {
  caption: string
  /** Told once if the button is to be seen. */
  offer(show: () => void): void
  /** `done`: the game is on the desktop now. */
  use(done: () => void): void
}

const DESKTOP = '添加桌面'

const tried = (ask: () => void) => void attempt('[moreGames]', ask)

/** Nothing on most hosts, nor while a host examines the game. */
export function moreGames(): MoreGames | undefined {
  if (common.getConditionByTag('isAuditing')) return undefined
  const { qg, hbs, qq } = globalThis as Hosts
  const installer = (ask?: (answers: Answers) => void, install?: (answers: Answers) => void): MoreGames => {
    const ifMissing = (then: () => void) => tried(() => ask?.({ success: isThere => isThere || then() }))
    return { caption: DESKTOP, offer: ifMissing, use: done => ifMissing(() => install?.({ success: () => done() })) }
  }
  if (fw.isOPPO || fw.isMEIZU) {
    return installer(
      answers => qg?.hasShortcutInstalled?.(answers),
      answers => qg?.installShortcut?.(answers),
    )
  }
  if (fw.isHUAWEI) {
    return installer(
      answers => hbs?.hasInstalled?.(answers),
      answers => hbs?.install?.(answers),
    )
  }
  if (fw.isANDROID_OPPO) return { caption: '更多精彩', offer: show => show(), use: () => fw.sdk.jumpApp('') }
  if (fw.isQQ && qq?.saveAppToDesktop)
    return { caption: DESKTOP, offer: show => show(), use: () => tried(() => qq.saveAppToDesktop?.({})) }
  return undefined
}
