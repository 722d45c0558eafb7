/** The game's picture on the phone's desktop, on hosts that put it there. */
import { attempt, type MoreGames } from '../../framework/index.ts'

export interface Answers {
  success?(isThere?: boolean): void
}
export type Ask = (answers: Answers) => void

const CAPTION = '添加桌面'
const tried = (ask: () => void) => void attempt('[desktopIcon]', ask)

/** Offered where it is missing. */
export function desktopIcon(isInstalled: Ask, install: Ask): MoreGames {
  const ifMissing = (then: () => void) => tried(() => isInstalled({ success: isThere => isThere || then() }))
  return { caption: CAPTION, offer: ifMissing, use: done => ifMissing(() => install({ success: () => done() })) }
}

/** For hosts that do not tell whether it is there. */
export const anyDesktopIcon = (install: Ask): MoreGames => ({
  caption: CAPTION,
  offer: show => show(),
  use: () => tried(() => install({})),
})
