/** The player's medals; a tap tells what they are for. */
import { INK, PAPER } from '../../art/palette.ts'
import { box, pic, text } from '../../art/scene.ts'
import { GameData, MyConstans } from '../../data/index.ts'
import type { NodesOf } from '../../engine/index.ts'
import type { baseComponent } from '../baseComponent.ts'
import { view } from '../view.ts'

/** On the campus and in the classroom counts end at 999+. */
export const countText = (count: number) => (count > 999 ? '999+' : String(count))

/** The medal counter, for views that show it among their own nodes. */
export const medalCounter = (x: number, y: number) =>
  box(x, y, 190, 64, {
    fill: PAPER,
    line: INK,
    round: 32,
    children: {
      iconNode: pic('sports-medal', -78, 4, 76),
      lbMedal: text('0', 22, 0, 38),
    },
  })

type Counter = NodesOf<{ medal: ReturnType<typeof medalCounter> }>

export function followMedals(v: baseComponent, { medal, lbMedal }: Counter) {
  const updateAssets = () => {
    lbMedal.text = countText(GameData.GetInstance().getMedalCount())
  }
  v.click(
    medal,
    function btnClick_medal() {
      v.showTipsUI('奖章：可以兑换学生和班主任皮肤')
    },
    0.1,
  )
  v.listen(MyConstans.msg.updateAssets, updateAssets)
  v.onShow(updateAssets)
}

export default view('common_medalNode', { medal: medalCounter(0, 0) }, followMedals)
