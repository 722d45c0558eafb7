/** Hearts and keys above the level being played; a heart that is lost breaks. */
import { MyConstans } from '../../data/index.ts'
import { gameEvents } from '../../framework/index.ts'
import { assetsBar, followAssets } from '../../popups/assetsBar.ts'
import { breakHearts } from '../../popups/breakHearts.ts'
import { view } from '../../shell/view.ts'

export default view('game_assets', assetsBar(), (v, n) => {
  followAssets(v, n, {
    events: { key: 'btn045', love: 'btn046' },
    keySign: 'x',
    refreshed: () => gameEvents.emit(MyConstans.msg.updateTouchMask),
  })
  breakHearts(v, n.labelLove)
})
