/** Offers hearts for a rewarded video. */
import { buttons, SOFT_INK } from '../../art/palette.ts'
import { pic, text } from '../../art/scene.ts'
import { setLabel, shine } from '../../art/ui/index.ts'
import { forever, turnBy } from '../../engine/index.ts'
import { view } from '../../shell/view.ts'
import { frame } from '../frame.ts'
import { videoButton } from '../videoButton.ts'
import { videoPopup } from '../videoPopup.ts'
import { giveHearts, HEARTS } from '../videoReward.ts'

export default view(
  'popup_addLove',
  frame(
    { title: '增加爱心', colour: buttons.skip, height: 505, who: 'tiedan', look: { pose: 'cheer' }, looks: [{ pose: 'cry' }] },
    {
      light: shine(0, 66, 108, '#ffd0dc'),
      nodeLove: pic('red-heart', -4, 66, 132),
      '#count': text(`+${HEARTS}`, 72, 6, 52, { outlineWidth: 12 }),
      nodeGet: videoButton('领取爱心', 0, -110, { width: 360, height: 112, size: 46 }),
      '#note': text('温馨提示: 答错会扣除爱心值哦!', 0, -204, 26, { colour: SOFT_INK }),
    },
  ),
  (v, n) => {
    /** `notEnough`: the popup says that the player lacks hearts, until he gets some or it is opened again. */
    const initData = (notEnough = false) => {
      setLabel(n.ribbon, notEnough ? '爱心不足' : '增加爱心')
      n.nodeContent.part('#figure').frame(notEnough ? 1 : 0)
    }
    videoPopup(v, n, {
      give() {
        giveHearts(v, n.nodeLove)
        initData()
      },
      events: { get: 'reward_btn001', close: 'rewarde_btn020' },
    })
    n.light.run(forever(turnBy(360, 14)))
    v.onShow(() => initData())
    return { initData }
  },
)
