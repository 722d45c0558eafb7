/** Offers a key for a rewarded video. */
import { buttons, SOFT_INK } from '../../art/palette.ts'
import { pic, text } from '../../art/scene.ts'
import { shine } from '../../art/ui/index.ts'
import { forever, turnBy } from '../../engine/index.ts'
import { view } from '../../shell/view.ts'
import { frame } from '../frame.ts'
import { videoButton } from '../videoButton.ts'
import { videoPopup } from '../videoPopup.ts'
import { giveKey } from '../videoReward.ts'

export default view(
  'popup_addKey',
  frame(
    { title: '增加钥匙', colour: buttons.ribbon, height: 505, who: 'xiaohong', look: { pose: 'cheer' } },
    {
      light: shine(0, 66, 108),
      nodeKey: pic('key', -4, 66, 136),
      '#count': text('+1', 66, 6, 52, { outlineWidth: 12 }),
      nodeGet: videoButton('领取钥匙', 0, -110, { width: 360, height: 112, size: 46 }),
      '#note': text('温馨提示:钥匙可以用来看提示和跳过关卡', 0, -204, 26, { colour: SOFT_INK }),
    },
  ),
  (v, n) => {
    videoPopup(v, n, {
      give: () => giveKey(v, n.nodeKey),
      events: { get: 'rewarde_btn002', close: 'rewarde_btn019' },
    })
    n.light.run(forever(turnBy(360, 14)))
  },
)
