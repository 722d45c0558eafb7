/** Platform tools of phone makers' quick games: as in a browser, plus a desktop shortcut. */
import { type Ask, desktopIcon } from './desktopIcon.ts'
import { Tools } from './tools.ts'

export interface ShortcutRuntime {
  hasShortcutInstalled?: Ask
  installShortcut?: Ask
}

export class QuickGameTools extends Tools {
  readonly moreGames

  constructor(host?: ShortcutRuntime) {
    super()
    this.moreGames = desktopIcon(
      answers => host?.hasShortcutInstalled?.(answers),
      answers => host?.installShortcut?.(answers),
    )
  }
}
