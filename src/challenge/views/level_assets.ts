/** Hearts and keys over the chapter list; in a special mode also the way back to the normal chapters. */
import { area } from '../../art/scene.ts'
import { button } from '../../art/ui/index.ts'
import { getNowModel } from '../../data/index.ts'
import { atEdges } from '../../engine/ui/edges.ts'
import { assetsBar, followAssets } from '../../popups/assetsBar.ts'
import { playMode } from '../../popups/playMode.ts'
import { myDebugTouchNode } from '../../shell/debugTouch.ts'
import { view } from '../../shell/view.ts'
import { listRows } from '../listRows.ts'

export default view(
  'level_assets',
  {
    ...assetsBar(),
    debugTouchNode: area(14, 0, 180, 40, {
      setUp(node) {
        myDebugTouchNode(node)
        listRows.place('title')(node)
      },
    }),
    nodeBack: button('返回', -310, 575, {
      colour: 'back',
      width: 104,
      height: 70,
      size: 32,
      round: 24,
      setUp: atEdges({ top: 57 }),
    }),
  },
  (v, n) => {
    followAssets(v, n, { events: { key: 'btn017', love: 'btn018' } })
    const isMode = getNowModel() !== 'default'
    n.nodeBack.active = isMode
    // The back button moves along with the bar of hearts and keys, which keeps clear of the host's own buttons.
    n.nodeBack.x += n.nodeAssets.x
    if (isMode) {
      n.nodeAssets.scale = 0.86
      n.nodeLoveContainer.x += 78
      n.nodeKeyContainer.x += 72
    }
    v.click(n.nodeBack, function backHandle() {
      playMode('default')
    })
  },
)
