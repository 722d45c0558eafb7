/** Hearts and keys above the level being played; a heart that is lost breaks. */
import { useFigure } from '../../art/people/skeleton.ts'
import { breakingHeart } from '../../art/people/sparks.ts'
import { GameData, MyConstans } from '../../data/index.ts'
import { backOut, scaleTo } from '../../engine/index.ts'
import { skeleton } from '../../engine/skeleton.ts'
import { gameEvents } from '../../framework/index.ts'
import { assetsBar, followAssets } from '../../popups/assetsBar.ts'
import { view } from '../../shell/view.ts'

const { msg } = MyConstans
useFigure(breakingHeart, 70)

export default view('game_assets', assetsBar(), (v, n) => {
  followAssets(v, n, {
    events: { key: 'btn045', love: 'btn046' },
    keySign: 'x',
    mayOpen: () => !GameData.GetInstance().getGameSuccess(),
    refreshed: () => gameEvents.emit(msg.updateTouchMask),
  })

  const nodeLove = n.labelLove.child('#icon')!
  const skeletonLove = n.labelLove.add(nodeLove.copy())
  skeletonLove.show(null)
  skeletonLove.active = false
  const heart = skeleton(skeletonLove, breakingHeart)

  function loveBroken() {
    nodeLove.active = false
    skeletonLove.active = true
    heart.play('aixin', 1, () => {
      skeletonLove.active = false
      nodeLove.active = true
      nodeLove.scale = 0.3
      nodeLove.run(scaleTo(1, 0.25, 1, backOut))
    })
  }
  v.hear(msg.loveBroken, loveBroken)
})
