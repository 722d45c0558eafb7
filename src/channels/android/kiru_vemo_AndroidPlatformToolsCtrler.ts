/** The Android app's platform tools: as in a browser, plus a "more games" button on OPPO if the native app supports it. */
import { fw, type MoreGames } from '../../framework/index.ts'
import { callNative, knowsNative } from '../../framework/native.ts'
import { Tools } from '../core/tools.ts'

export class kiru_vemo_AndroidPlatformToolsCtrler extends Tools {
  get moreGames(): MoreGames | undefined {
    if (!fw.can('showMoreGames') || !knowsNative('jumpApp')) return undefined
    return { caption: '更多精彩', offer: show => show(), use: () => fw.sdk.jumpApp('') }
  }

  jumpApp(appId: string) {
    callNative('jumpApp', appId)
  }
}
