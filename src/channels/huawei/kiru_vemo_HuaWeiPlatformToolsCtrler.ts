/** Huawei's platform tools: as in a browser, plus a desktop shortcut. */
import { desktopIcon } from '../core/desktopIcon.ts'
import { Tools } from '../core/tools.ts'
import { huawei } from './runtime.ts'

export class kiru_vemo_HuaWeiPlatformToolsCtrler extends Tools {
  readonly moreGames

  constructor(host = huawei()) {
    super()
    this.moreGames = desktopIcon(
      answers => host?.hasInstalled?.(answers),
      answers => host?.install?.(answers),
    )
  }
}
