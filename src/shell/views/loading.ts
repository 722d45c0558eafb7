/** Covers the screen while one root view gives way to another. */
import { pic, text } from '../../art/scene.ts'
import { ground, spinner } from '../../art/ui/index.ts'
import { call, fadeIn, fadeOut } from '../../engine/index.ts'
import { logo } from '../logo.ts'
import { view } from '../view.ts'

const overlay = view(
  'splash_loading',
  {
    ground: ground('play'),
    spriteLogo: pic(logo, 0, 130, 480),
    '#spinner': spinner(0, -130),
    label: text('加载中...', 0, -230, 40),
  },
  ({ node }) => {
    node.opacity = 0
    return {
      cover() {
        node.stop()
        node.run(fadeIn(0.12))
      },
      /** What lies beneath is complete. */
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
