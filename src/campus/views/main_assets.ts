/** Hearts, keys and medals on the teacher's home screen, and the way back to the chapters. */
import { group } from '../../art/scene.ts'
import { button } from '../../art/ui/index.ts'
import { MyConstans } from '../../data/index.ts'
import { atEdges } from '../../engine/ui/edges.ts'
import { gameEvents } from '../../framework/index.ts'
import { assetsBar, followAssets } from '../../popups/assetsBar.ts'
import { view } from '../../shell/view.ts'
import { countText, followMedals, medalCounter } from '../../shell/views/common_medalNode.ts'

export default view(
  'main_assets',
  {
    ...assetsBar(),
    '#medals': group(-140, 482, { setUp: atEdges({ top: 240 }), children: { medal: medalCounter(0, 0) } }),
    btnBack: button('返回', 300, 470, { colour: 'back', width: 118, height: 78, size: 36, setUp: atEdges({ top: 150 }) }),
  },
  (v, n) => {
    followAssets(v, n, { countText, events: { key: 'btn010', love: 'btn011' } })
    followMedals(v, n)
    v.click(n.btnBack, () => gameEvents.emit(MyConstans.msg.showLevelView))
  },
)
