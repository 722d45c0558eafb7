/** The gift of a chapter: first the box, then what is in it, for a rewarded video. */
import { buttons } from '../../art/palette.ts'
import { area, group, pic, text } from '../../art/scene.ts'
import { confetti, plainButton, popIn, setLabel, shine } from '../../art/ui/index.ts'
import { change, parseAwardText } from '../../data/index.ts'
import { build, claimOnce } from '../../engine/index.ts'
import { ignoreEarlyTaps } from '../../engine/ui/controls.ts'
import { AudioManager, fw, statsCtl } from '../../framework/index.ts'
import type { ViewMethods } from '../../shell/uiPath.ts'
import { view } from '../../shell/view.ts'
import { flyRewards } from '../assetsBar.ts'
import { frame } from '../frame.ts'
import { followGiftBox, giftBox, isFrenzy } from '../giftBox.ts'
import { followVideoIcon, videoButton } from '../videoButton.ts'
import { videoGuard } from '../videoReward.ts'

const prize = (art: 'key' | 'red-heart' | 'sports-medal') =>
  group(
    0,
    44,
    { '#light': shine(0, 0, 96), '#picture': pic(art, 0, 0, 112), '#label': text('', 44, -50, 46, { outlineWidth: 12 }) },
    { hidden: true },
  )

const unrecorded = { name: '', isWaiting: () => true, markClaimed() {} }

/** Positions (x) of the prizes, by their number. */
const places = [[], [0], [-130, 130], [-200, 0, 200]]

export default view(
  'popup_reward',
  frame(
    { title: '获得礼包', colour: buttons.ribbon, height: 570, who: 'lin', look: { pose: 'cheer' }, adult: true },
    {
      ...giftBox(),
      nodeRewardPanel: group(0, 0, {
        nodeKey: prize('key'),
        nodeLove: prize('red-heart'),
        nodeStar: prize('sports-medal'),
        nodeVideo: videoButton('免费获得', 0, -122, { width: 360, height: 112, size: 46 }),
        nodeCancel: plainButton('放 弃', 0, -228),
      }),
      nodeJoy: area(0, 0, 0, 0),
    },
  ),
  (v, n) => {
    const kinds = [
      { kind: 'keys', name: '钥匙', node: n.nodeKey },
      { kind: 'hearts', name: '爱心', node: n.nodeLove },
      { kind: 'medals', name: '奖章', node: n.nodeStar },
    ] as const
    let prizes: { is: (typeof kinds)[number]; count: number }[] = []
    let record = unrecorded
    const video = videoGuard(v)
    const box = followGiftBox(v, n, { filled: () => v.showBanner(), opened: showReward })
    followVideoIcon(v, n.nodeVideo)
    if (fw.can('askBeforeVideos')) {
      n.nodeVideo.set({ x: 110, scale: 0.85 })
      n.nodeCancel.at(-176, -122)
    }

    /** The gift was already claimed in another browser tab. */
    function tellTaken() {
      v.showTipsUI('这份礼包已经领过啦')
      if (!v.node.gone) v.close()
    }

    function pay() {
      if (!record.isWaiting()) return tellTaken()
      record.markClaimed()
      for (const { is, count } of prizes) {
        change({ [is.kind]: count })
        flyRewards(is.node, is.kind, count)
      }
      v.showTipsUI(`恭喜获得${prizes.map(({ is, count }) => `${is.name}x${count} `).join('')}`)
      if (!v.node.gone) v.close()
    }

    function showReward() {
      box.rest()
      setLabel(n.ribbon, '恭喜获得')
      n.nodeGiftPanel.active = false
      n.nodeRewardPanel.active = true
      // Ignores taps for a moment, as the last one was still meant for the box.
      ignoreEarlyTaps(n.nodeRewardPanel)
      for (const { node } of kinds) node.active = false
      for (const [i, { is, count }] of prizes.entries()) {
        is.node.active = true
        is.node.x = places[prizes.length]![i]!
        setLabel(is.node, `x${count}`)
        popIn(is.node)
      }
      build({ '#paper': confetti() }, n.nodeJoy)
      AudioManager.PlayEffect('a_star')
      v.showLater(n.nodeClose)
    }

    v.click(n.nodeVideo, function getHandle() {
      if (video.warnIfAdPending()) return
      if (!record.isWaiting()) return tellTaken()
      video.watch(() => claimOnce(record.name, pay, tellTaken))
      statsCtl.sendMsg('rewarde_btn003')
    })
    const closeHandle = () => {
      if (!video.warnIfAdPending()) v.hide()
    }
    v.click(n.nodeClose, closeHandle)
    v.click(n.nodeCancel, closeHandle)
    v.onHide(() => {
      box.rest()
      n.nodeJoy.removeChildren()
    })

    return {
      init(gift, itsRecord = unrecorded) {
        record = itsRecord
        const { awardTypes, awardCounts } = parseAwardText(gift)
        prizes = awardTypes.flatMap((type, i) => (kinds[type - 1] ? [{ is: kinds[type - 1]!, count: awardCounts[i]! }] : []))
        if (!isFrenzy()) v.showBanner()
        setLabel(n.ribbon, '获得礼包')
        n.nodeGiftPanel.active = true
        n.nodeRewardPanel.active = n.nodeClose.active = false
        popIn(n.nodeContent)
        box.start()
      },
    } satisfies ViewMethods['popup/popup_reward']
  },
)
