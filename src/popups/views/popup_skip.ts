/** Offers to skip the level for two keys. */
import { buttons, SOFT_INK } from '../../art/palette.ts'
import { pic, text } from '../../art/scene.ts'
import { button, colourButton, inset } from '../../art/ui/index.ts'
import { GameData, MyConstans, pay } from '../../data/index.ts'
import type { NodesOf } from '../../engine/index.ts'
import { common, gameEvents, statsCtl } from '../../framework/index.ts'
import { view } from '../../shell/view.ts'
import { frame } from '../frame.ts'
import { sendLevelEvent } from '../levelEvent.ts'
import { popup } from '../popup.ts'
import { followVideoIcon, videoButton } from '../videoButton.ts'
import { giveKey, watchVideo } from '../videoReward.ts'

const { msg } = MyConstans
const PRICE = 2
const price = (words: string, colour: string) => text(words, 54, 0, 52, { colour, outlineWidth: 0 })

const scene = frame(
  { title: '跳 过', colour: buttons.skip, height: 483, who: 'qiang', look: { face: 'wink' } },
  {
    '#question': text('是否消耗钥匙x2\n跳过本关？', 0, 122, 40, { align: 'center', lineHeight: 56, outlineWidth: 0 }),
    '#price': inset({
      y: -6,
      width: 240,
      height: 112,
      children: {
        nodeKey: pic('key', -46, 0, 88),
        count: price(`x${PRICE}`, SOFT_INK),
      },
    }),
    nodeGetKey: videoButton('获取钥匙', -142, -146, { size: 40 }),
    nodeSkip: button('跳过', 142, -146, { size: 40 }),
  },
)

/** With too few keys, only the way to one looks alive, and the price is red. */
function showPrice({ nodeSkip, count }: NodesOf<typeof scene>) {
  const keys = GameData.GetInstance().getKeyCount()
  const isEnough = keys >= PRICE
  colourButton(nodeSkip, isEnough ? 'go' : 'back')
  count.show(isEnough ? price(`x${PRICE}`, SOFT_INK).look : price(`${keys}/${PRICE}`, '#d93a4a').look)
}

export default view('popup_skip', scene, (v, n) => {
  const close = popup(v, n)
  followVideoIcon(v, n.nodeGetKey)
  v.listen(msg.updateAssets, () => showPrice(n))
  v.onShow(() => {
    statsCtl.sendMsg('page011')
    showPrice(n)
  })

  v.click(n.nodeSkip, function skipHandle() {
    // The level was solved while this popup loaded: there is nothing left to skip.
    if (!common.gameScene?.needsHelp) return close()
    if (!pay({ keys: PRICE })) return v.showTipsUI('钥匙不足!')
    gameEvents.emit(msg.skipLevel)
    close()
    statsCtl.sendMsg('btn049')
    sendLevelEvent({
      default: 'level_SkipClick_',
      newYear: 'levelYear_SkipClick_',
      gaoKao: 'levelGaoKao_SkipClick_',
    })
  })
  v.click(n.nodeGetKey, function getKeyHandle() {
    watchVideo(v, () => {
      giveKey(v, n.nodeKey)
      statsCtl.sendMsg('rewarde_btn010')
    })
  })
})
