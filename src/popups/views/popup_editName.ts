/** Changes the nickname that the player has in races. */
import { buttons, INK, PAPER, SOFT_INK } from '../../art/palette.ts'
import { box, pic, text } from '../../art/scene.ts'
import { button } from '../../art/ui/index.ts'
import { GameData, MyConstans, NicknamePool } from '../../data/index.ts'
import { anyOf } from '../../engine/index.ts'
import { editBox } from '../../engine/ui/editBox.ts'
import { gameEvents } from '../../framework/index.ts'
import { view } from '../../shell/view.ts'
import { frame } from '../frame.ts'
import { popup } from '../popup.ts'

const MAX_LENGTH = 4

export default view(
  'popup_editName',
  frame(
    { title: '修 改 昵 称', colour: buttons.restart, height: 470, who: 'lele', look: { pose: 'think', face: 'smile' } },
    {
      '#rule': text('昵称长度限1-4个字', 0, 136, 32, { colour: SOFT_INK, outlineWidth: 0 }),
      editBox: box(-52, 36, 380, 96, {
        fill: PAPER,
        line: INK,
        round: 26,
        children: { text: text('', 0, 0, 46, { outlineWidth: 0 }) },
      }),
      nodeRandom: button('', 202, 36, {
        colour: 'hint',
        width: 104,
        height: 100,
        round: 28,
        children: { '#die': pic('game-die', 0, 4, 64) },
      }),
      nodeEdit: button('确认', 0, -124, { width: 340, height: 112, size: 50 }),
    },
  ),
  (v, n) => {
    const close = popup(v, n)
    const edit = editBox(n.editBox, { placeholder: '输入昵称', maxLength: MAX_LENGTH })
    v.onShow(() => {
      edit.text = ''
    })
    v.click(
      n.nodeRandom,
      function randomHandle() {
        const game = GameData.GetInstance()
        const taken = [game.getNickName(), edit.text, ...game.getAiNames()]
        edit.text = anyOf(NicknamePool.filter(name => !taken.includes(name)))
      },
      0.3,
    )
    v.click(n.nodeEdit, function editHandle() {
      if (edit.text === '') {
        v.showTipsUI('昵称不能为空')
        return
      }
      GameData.GetInstance().setNickName(edit.text)
      gameEvents.emit(MyConstans.msg.updateUserInfo)
      close()
    })
  },
)
