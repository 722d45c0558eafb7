/** The popup for a lesson's two offers: a first question that is worth more, and a video that makes up for a wrong answer. */
import { buttons, INSET, SOFT_INK } from '../art/palette.ts'
import { box, group, pic, text } from '../art/scene.ts'
import { plainButton, rimOf } from '../art/ui/index.ts'
import { heartbeat } from '../art/ui/motion.ts'
import { statsCtl } from '../framework/index.ts'
import { type Frame, frame } from '../popups/frame.ts'
import { popup } from '../popups/popup.ts'
import { followVideoIcon, videoButton } from '../popups/videoButton.ts'
import { videoGuard } from '../popups/videoReward.ts'
import { atLeftEdge } from '../shell/hostEdge.ts'
import { view } from '../shell/view.ts'
import { followMedals, medalCounter } from '../shell/views/common_medalNode.ts'

interface Offer extends Omit<Frame, 'height'> {
  /** The words before the number of medals. */
  what: string
  /** The medals at stake; negative if they would be lost. */
  medals(): number
  lines: readonly [string, string, string]
  take: string
  event: string
}

const scene = ({ what, lines, take, ...look }: Omit<Offer, 'medals' | 'event'>) => ({
  ...frame(
    { ...look, height: 640 },
    {
      '#field': box(0, 186, 480, 100, {
        fill: INSET,
        round: 24,
        children: {
          '#what': text(what, -90, 0, 36, { outlineWidth: 0 }),
          '#medal': pic('sports-medal', 50, 0, 76),
          labelSubExp: text('', 140, 0, 46),
        },
      }),
      '#line1': text(lines[0], 0, 92, 36, { outlineWidth: 0 }),
      '#line2': text(lines[1], 0, 42, 46, { colour: rimOf(buttons.ribbon) }),
      '#line3': text(lines[2], 0, -28, 32, { colour: SOFT_INK, outlineWidth: 0, wrap: 520, align: 'center' }),
      nodeGet: videoButton(take, 0, -150, { width: 360, height: 112, size: 48, setUp: node => void node.run(heartbeat) }),
      nodeCancel: plainButton('取 消', 0, -258),
    },
  ),
  /** Covers the lesson's own count of medals, and nothing beside it. */
  '#medals': group(78, 575, { scale: 0.9, setUp: atLeftEdge({ top: 92 }), children: { medal: medalCounter(0, 0) } }),
})

export const answerOffer = (name: 'popup_answerSpecial' | 'popup_answerWrongResume', { medals, event, ...look }: Offer) =>
  view(name, scene(look), (v, n) => {
    const video = videoGuard(v)
    let answers = { taken() {}, declined() {}, after() {} }
    const end = (answer: 'taken' | 'declined') => {
      answers[answer]()
      answers.after()
      v.close()
    }
    const decline = () => {
      if (!video.warnIfAdPending()) end('declined')
    }
    const stake = medals()
    n.labelSubExp.text = stake > 0 ? `+${stake}` : String(stake)
    popup(v, n, decline)
    followVideoIcon(v, n.nodeGet)
    followMedals(v, n)
    v.click(n.nodeCancel, decline)
    v.click(n.nodeGet, () => {
      if (video.warnIfAdPending()) return
      statsCtl.sendMsg(event)
      video.watch(() => end('taken'))
    })
    return {
      /** `after` runs once the player has taken or declined the offer. */
      init(taken: () => void, declined: () => void, after: () => void) {
        answers = { taken, declined, after }
      },
    }
  })
