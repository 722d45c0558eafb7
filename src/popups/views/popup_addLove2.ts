/** Shown when the player has no hearts left and the level is blocked: a video brings some, the classroom does as well. */
import { buttons, SOFT_INK } from '../../art/palette.ts'
import { pic, text } from '../../art/scene.ts'
import { button, pill, setLabel } from '../../art/ui/index.ts'
import { GameData, isUnlocked, MyConstans } from '../../data/index.ts'
import { gameEvents } from '../../framework/index.ts'
import { view } from '../../shell/view.ts'
import { shortCount } from '../assetsBar.ts'
import { frame } from '../frame.ts'
import { videoButton } from '../videoButton.ts'
import { videoPopup } from '../videoPopup.ts'
import { giveHearts, HEARTS } from '../videoReward.ts'

const { msg } = MyConstans
const big = { width: 274, height: 210, size: 36, round: 40 }

export default view(
  'popup_addLove2',
  frame(
    { title: '增加爱心', colour: buttons.skip, height: 470, who: 'xiaomai', look: { pose: 'cry' } },
    {
      labelLove: pill('red-heart', 0, 136, { width: 190 }),
      nodeClass: button('前往教室', -143, -26, {
        ...big,
        shift: [0, -30],
        children: {
          '#school': pic('school', 0, 52, 92),
          '#get': text('领取', -16, -70, 30, { colour: '#ffffff', outline: '#2c6b33' }),
          '#heart': pic('red-heart', 38, -68, 34),
        },
      }),
      nodeGet: videoButton('领取', 143, -26, {
        ...big,
        shift: [0, -54],
        children: {
          nodeLove: pic('red-heart', -24, 44, 96),
          '#count': text(`+${HEARTS}`, 52, 16, 46, { outlineWidth: 12 }),
        },
      }),
      '#note': text('温馨提示: 答错会扣除爱心值哦!', 0, -178, 26, { colour: SOFT_INK }),
    },
  ),
  (v, n) => {
    const close = videoPopup(v, n, {
      give: () => giveHearts(v, n.nodeGet),
      events: { get: 'reward_btn001', close: 'rewarde_btn020' },
    })
    const updateLove = () => setLabel(n.labelLove, shortCount(GameData.GetInstance().getLoveCount()))
    v.listen(msg.updateAssets, updateLove)
    v.onShow(() => {
      updateLove()
      n.nodeClass.active = isUnlocked('class')
      n.nodeGet.x = n.nodeClass.active ? 143 : 0
    })
    v.click(n.nodeClass, () => {
      close()
      gameEvents.emit(msg.showClassroomView)
    })
  },
)
