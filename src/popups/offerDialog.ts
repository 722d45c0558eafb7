/** A dialog that offers something for rewarded videos. It stays open while a video runs, or its reward would be lost. */
import { text } from '../art/scene.ts'
import { confetti, popIn } from '../art/ui/index.ts'
import { build, moveBy, type Node, repeat } from '../engine/index.ts'
import { AudioManager } from '../framework/index.ts'
import type { baseComponent } from '../shell/baseComponent.ts'
import { followVideoIcon } from './videoButton.ts'
import { videoGuard } from './videoReward.ts'

const CELEBRATION = 1.8

/** `close` closes at once; `btnClick_close` is for further buttons, and does nothing while a video runs. */
export function offerDialog(v: baseComponent, n: Record<'nodeContent' | 'btnVideo' | 'btnClose', Node>) {
  const video = videoGuard(v)
  followVideoIcon(v, n.btnVideo)
  v.onShow(() => {
    popIn(n.nodeContent)
    v.showLater(n.btnClose)
  })
  const close = () => v.close()
  const btnClick_close = () => {
    if (!video.warnIfAdPending()) close()
  }
  v.click(n.btnClose, btnClick_close)

  /** Celebrates what the last video has won, then closes the dialog. */
  function cheer(winner: Node) {
    n.btnVideo.active = false
    const { won } = build({ won: text('恭喜获得', n.btnVideo.x, n.btnVideo.y, 64, { colour: '#e2632f' }) }, n.nodeContent)
    popIn(won)
    winner.run(repeat(3, moveBy(0, 30, 0.15), moveBy(0, -30, 0.15)))
    build({ '#paper': confetti(0, 480) }, v.node)
    AudioManager.PlayEffect('a_star')
    v.node.after(CELEBRATION, close)
  }
  return { video, close, btnClick_close, cheer }
}
