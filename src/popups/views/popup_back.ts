/** Asks before the player leaves a race. */
import { buttons, SOFT_INK } from '../../art/palette.ts'
import { pic, text } from '../../art/scene.ts'
import { button, inset } from '../../art/ui/index.ts'
import { MyConstans } from '../../data/index.ts'
import { build } from '../../engine/index.ts'
import { gameEvents, statsCtl } from '../../framework/index.ts'
import { view } from '../../shell/view.ts'
import { frame } from '../frame.ts'
import { popup } from '../popup.ts'

export default view(
  'popup_back',
  frame(
    { title: '返 回', colour: buttons.restart, height: 510, who: 'lin', look: { face: 'sad' }, adult: true },
    {
      '#question': text('当前正在对战答题中\n你确定退出吗？', 0, 134, 38, { align: 'center', lineHeight: 56, outlineWidth: 0 }),
      opponents: inset({ y: 8, width: 420, height: 112 }),
      nodeBack: button('退 出', -142, -120, { colour: 'back', height: 100 }),
      nodeCancel: button('取 消', 142, -120, { height: 100 }),
      '#note': text('温馨提示:退出就等于认输啦!', 0, -204, 26, { colour: SOFT_INK }),
    },
  ),
  (v, n) => {
    function stay() {
      close()
      statsCtl.sendMsg('btn052')
    }
    const close = popup(v, n, stay)
    v.click(n.nodeCancel, stay)
    v.click(n.nodeBack, function backHandle() {
      close()
      statsCtl.sendMsg('btn051')
      gameEvents.emit(MyConstans.msg.showLevelView)
    })
    return {
      init(faces) {
        n.opponents.removeChildren()
        for (const [i, face] of faces.entries()) build({ '#face': pic(face, (i - 1) * 130, 2, 80) }, n.opponents)
      },
    }
  },
)
