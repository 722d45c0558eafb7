/** The ranking among the player's friends: the host QQ draws it on a canvas of its own. */
import { buttons, SOFT_INK } from '../../art/palette.ts'
import { area, text } from '../../art/scene.ts'
import { badge, inset } from '../../art/ui/index.ts'
import { GameData } from '../../data/index.ts'
import { attempt } from '../../framework/index.ts'
import { view } from '../../shell/view.ts'
import { frame } from '../frame.ts'

interface OpenData {
  canvas?: unknown
  postMessage(message: { event: 1 | 2; id?: string | null }): void
}
/** QQ's access to the ranking; undefined on all other hosts. */
const openData = () => (globalThis as { qq?: { getOpenDataContext?(): OpenData } }).qq?.getOpenDataContext?.()

export default view(
  'popup_rank',
  frame(
    { title: '金榜题名', colour: buttons.hint, height: 960, who: 'lin', look: { pose: 'point' }, adult: true },
    {
      '#teacher': badge('班主任', 210, 396, { size: 26 }),
      '#heading': text('好友排行榜', 0, 372, 42, { outlineWidth: 0 }),
      '#field': inset({ y: -36, width: 556, height: 730 }),
      nodeRanking: area(0, -36, 540, 714),
      '#words': text('同学们加油，成绩还有待提高呢！', 0, -432, 28, { colour: SOFT_INK, outlineWidth: 0 }),
    },
  ),
  (v, n) => {
    n.nodeRanking.name = 'Node WxSubContentView'
    v.click(n.nodeClose, function closeHandle() {
      v.hide()
    })
    v.onShow(() => {
      attempt('[popup_rank]', () => {
        const context = openData()
        context?.postMessage({ event: 1, id: GameData.GetInstance().getUserID() })
        if (context?.canvas) n.nodeRanking.show({ kind: 'snapshot', image: context.canvas })
      })
    })
    v.onHide(() => attempt('[popup_rank]', () => openData()?.postMessage({ event: 2 })))
  },
)
