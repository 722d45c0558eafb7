/** Covers the screen while one root view gives way to another. */
import { group, pic, text } from '../../art/scene.ts'
import { button, ground, spinner } from '../../art/ui/index.ts'
import { call, fadeIn, fadeOut, wait } from '../../engine/index.ts'
import { atEdges } from '../../engine/ui/edges.ts'
import { logo } from '../logo.ts'
import { view } from '../view.ts'

/** Seconds after which the words tell that something is loading. Most screens are there sooner, and the words would only flash up. */
const WORDS_DELAY = 0.7
/** Seconds after which the player is offered to go back to where he was. */
const CANCEL_DELAY = 4

const overlay = view(
  'splash_loading',
  {
    ground: ground('play'),
    spriteLogo: pic(logo, 0, 130, 480),
    waiting: group(0, 0, { children: { '#spinner': spinner(0, -130), label: text('加载中...', 0, -230, 40) } }),
    btnBack: button('返回', -291, -609, {
      colour: 'back',
      width: 124,
      height: 80,
      size: 36,
      hidden: true,
      setUp: atEdges({ bottom: 20 }),
    }),
  },
  (v, n) => {
    const { node } = v
    let stay = () => {}
    v.click(n.btnBack, () => stay())
    node.opacity = 0
    return {
      /** `back`: runs if the player does not want to wait any longer. */
      cover(back?: () => void) {
        node.cancelTimers()
        n.btnBack.active = false
        if (back) v.showLater(n.btnBack, CANCEL_DELAY)
        stay = back ?? stay
        node.stop()
        node.run(fadeIn(0.12))
        n.waiting.stop()
        n.waiting.opacity = 0
        n.waiting.run(wait(WORDS_DELAY), fadeIn(0.2))
      },
      /** Covers the screen fully at once, since the next view opens beneath and is not complete yet. */
      close() {
        node.stop()
        node.opacity = 255
      },
      /** Fades out, once the view beneath is complete. */
      uncover() {
        const hide = call(() => {
          node.active = false
        })
        node.run(fadeOut(0.2), hide)
      },
    }
  },
)

export default { ...overlay, stays: true }
