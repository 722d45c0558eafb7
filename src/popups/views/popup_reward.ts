/** The gift of a chapter: first the box, then what is in it, for a rewarded video. */
import { buttons } from '../../art/palette.ts'
import { area, group, pic, text } from '../../art/scene.ts'
import { confetti, plainButton, popIn, popper, setLabel, shine } from '../../art/ui/index.ts'
import { change, parseAwardText } from '../../data/index.ts'
import { backOut, build, claimOnce, moveBy, moveTo, type NodesOf, repeat } from '../../engine/index.ts'
import { ignoreEarlyTaps } from '../../engine/ui/controls.ts'
import { AudioManager, fw, statsCtl } from '../../framework/index.ts'
import type { baseComponent } from '../../shell/baseComponent.ts'
import { view } from '../../shell/view.ts'
import { flyRewards } from '../flyRewards.ts'
import { frame } from '../frame.ts'
import { GiftBox, giftBox, isFrenzy } from '../giftBox.ts'
import { followVideoIcon, videoButton } from '../videoButton.ts'
import { type VideoGuard, videoGuard } from '../videoReward.ts'

const prize = (art: 'key' | 'red-heart' | 'sports-medal') =>
  group(0, 44, {
    hidden: true,
    children: {
      '#light': shine(0, 0, 96),
      '#picture': pic(art, 0, 0, 112),
      '#label': text('', 44, -50, 46, { outlineWidth: 12 }),
    },
  })

/** Seconds for which a gift that was won is celebrated. */
const CELEBRATION = 1.8
/** Positions (x) of the prizes, by their number. */
const places = [[], [0], [-130, 130], [-200, 0, 200]]

const scene = frame(
  { title: '获得礼包', colour: buttons.ribbon, height: 570, who: 'lin', look: { pose: 'cheer' }, adult: true },
  {
    ...giftBox(),
    nodeRewardPanel: group(0, 0, {
      children: {
        // Paper bursts from the box whenever this panel takes its place.
        '#paper': [popper(0, 30, 112), popper(0, 30, 68)],
        nodeKey: prize('key'),
        nodeLove: prize('red-heart'),
        nodeStar: prize('sports-medal'),
        nodeVideo: videoButton('免费获得', 0, -122, { width: 360, height: 112, size: 46 }),
        nodeCancel: plainButton('放 弃', 0, -228),
      },
    }),
    nodeJoy: area(0, 0, 0, 0),
  },
)
type Nodes = NodesOf<typeof scene>

/** The kinds of prizes, in the order of their codes in the tables, which count from 1. */
const kinds = [
  { kind: 'keys', name: '钥匙', node: 'nodeKey' },
  { kind: 'hearts', name: '爱心', node: 'nodeLove' },
  { kind: 'medals', name: '奖章', node: 'nodeStar' },
] as const
type Prize = (typeof kinds)[number] & { count: number }

function prizesOf(gift: string): Prize[] {
  const { awardTypes, awardCounts } = parseAwardText(gift)
  return awardTypes.flatMap((type, i) => (kinds[type - 1] ? [{ ...kinds[type - 1]!, count: awardCounts[i]! }] : []))
}

function showPrizes(n: Nodes, prizes: readonly Prize[]) {
  n.nodeGiftPanel.active = false
  n.nodeRewardPanel.active = n.nodeVideo.active = n.nodeCancel.active = true
  n.nodeRewardPanel.y = 0
  // Ignores taps for a moment, as the last one was still meant for the box.
  ignoreEarlyTaps(n.nodeRewardPanel)
  for (const { node } of kinds) n[node].active = false
  for (const [i, { node, count }] of prizes.entries()) {
    n[node].active = true
    n[node].x = places[prizes.length]![i]!
    setLabel(n[node], `x${count}`)
    popIn(n[node])
  }
  AudioManager.PlayEffect('a_star')
}

function payPrizes(n: Nodes, prizes: readonly Prize[]) {
  for (const { kind, node, count } of prizes) {
    change({ [kind]: count })
    flyRewards(n[node], kind, count)
  }
}

function cheer(n: Nodes, prizes: readonly Prize[]) {
  n.nodeVideo.active = n.nodeCancel.active = false
  setLabel(n.ribbon, '恭喜获得')
  popIn(n.ribbon)
  n.nodeRewardPanel.run(moveTo(0, -60, 0.3, backOut))
  for (const { node } of prizes) n[node].run(repeat(3, moveBy(0, 24, 0.15), moveBy(0, -24, 0.15)))
  build({ '#paper': confetti() }, n.nodeJoy)
  AudioManager.PlayEffect('a_star')
}

const unrecorded = { name: '', isWaiting: () => true, markClaimed() {} }

class GiftPopup {
  private prizes: Prize[] = []
  private record = unrecorded
  private video: VideoGuard
  private box: GiftBox

  constructor(
    private v: baseComponent,
    private n: Nodes,
  ) {
    this.video = videoGuard(v)
    this.box = new GiftBox(v, n, { filled: () => v.showBanner(), opened: () => this.open() })
  }

  /** Shows the closed box. */
  start(gift: string, record = unrecorded) {
    const { v, n } = this
    this.record = record
    this.prizes = prizesOf(gift)
    if (!isFrenzy()) v.showBanner()
    setLabel(n.ribbon, '获得礼包')
    n.nodeGiftPanel.active = true
    n.nodeRewardPanel.active = n.nodeClose.active = false
    popIn(n.nodeContent)
    this.box.start()
  }

  private open() {
    this.box.rest()
    showPrizes(this.n, this.prizes)
    this.v.showLater(this.n.nodeClose)
  }

  getHandle() {
    const { video, record } = this
    if (video.warnIfAdPending()) return
    if (!record.isWaiting()) return this.tellTaken()
    video.watch(() =>
      claimOnce(
        record.name,
        () => this.pay(),
        () => this.tellTaken(),
      ),
    )
    statsCtl.sendMsg('rewarde_btn003')
  }

  private pay() {
    const { v, n, record, prizes } = this
    if (!record.isWaiting()) return this.tellTaken()
    record.markClaimed()
    payPrizes(n, prizes)
    v.showTipsUI(`恭喜获得${prizes.map(({ name, count }) => `${name}x${count} `).join('')}`)
    if (v.node.removed) return
    cheer(n, prizes)
    v.node.after(CELEBRATION, () => v.close())
  }

  /** The gift was already claimed in another browser tab. */
  private tellTaken() {
    this.v.showTipsUI('这份礼包已经领过啦')
    if (!this.v.node.removed) this.v.close()
  }

  closeHandle() {
    if (!this.video.warnIfAdPending()) this.v.hide()
  }

  rest() {
    this.box.rest()
    this.n.nodeJoy.removeChildren()
  }
}

export default view('popup_reward', scene, (v, n) => {
  const popup = new GiftPopup(v, n)
  followVideoIcon(v, n.nodeVideo)
  if (fw.can('askBeforeVideos')) {
    n.nodeVideo.set({ x: 110, scale: 0.85 })
    n.nodeCancel.at(-176, -122)
  }
  v.click(n.nodeVideo, () => popup.getHandle())
  for (const node of [n.nodeClose, n.nodeCancel]) v.click(node, () => popup.closeHandle())
  v.onHide(() => popup.rest())
  return { init: (gift, record) => popup.start(gift, record) }
})
