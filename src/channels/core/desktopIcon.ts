/** A shortcut to the game on the phone's desktop, on hosts that can create one. */
import { attempt, type MoreGames } from '../../framework/index.ts'

export interface Callbacks {
  success?(isThere?: boolean): void
}
export type Ask = (callbacks: Callbacks) => void

const CAPTION = '添加桌面'
const tried = (ask: () => void) => void attempt('[desktopIcon]', ask)

/** Offers the shortcut if there is none yet. */
export function desktopIcon(isInstalled: Ask, install: Ask): MoreGames {
  const ifMissing = (then: () => void) => {
    const success = (isThere?: boolean) => {
      if (!isThere) then()
    }
    tried(() => isInstalled({ success }))
  }
  return { caption: CAPTION, offer: ifMissing, use: done => ifMissing(() => install({ success: () => done() })) }
}

/** For hosts that do not tell whether there is a shortcut. */
export const anyDesktopIcon = (install: Ask): MoreGames => ({
  caption: CAPTION,
  offer: show => show(),
  use: () => tried(() => install({})),
})
