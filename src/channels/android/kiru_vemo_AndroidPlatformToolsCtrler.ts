/** The Android app's platform tools: a browser's, and on OPPO's channel a button to further games, if the shell has one. */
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
