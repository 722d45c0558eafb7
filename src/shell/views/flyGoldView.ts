/** Medals, hearts or stars burst out, rise, and fly along curves to a place on the screen. */
import { pic } from '../../art/scene.ts'
import { MyConstans } from '../../data/index.ts'
import { backIn, curveTo, fadeIn, moveBy, type Node, par, randomInt, removeSelf, type Vec, wait } from '../../engine/index.ts'
import { AudioManager } from '../../framework/index.ts'
import { view } from '../view.ts'

const { flyGoldKind } = MyConstans
const MAX_ICONS = 20
/** Seconds by which each icon follows the last one. */
const INTERVAL = 0.01

export default view(
  'flyGoldView',
  {
    /** "Gold" shows as medals: it only flies to the class badge, which counts medals. */
    goldNode: pic('sports-medal', 0, 0, 70, { hidden: true }),
    loveNode: pic('red-heart', 0, 0, 70, { hidden: true }),
    starNode: pic('star', 0, 0, 70, { hidden: true }),
  },
  (v, n) => {
    const templates: Record<number, Node> = {
      [flyGoldKind.gold]: n.goldNode,
      [flyGoldKind.love]: n.loveNode,
      [flyGoldKind.star]: n.starNode,
    }

    function fly(template: Node, target: Vec, { spread, delay }: { spread: number; delay: number }) {
      const icon = v.node.add(template.copy())
      const start = { x: randomInt(-150, 150), y: randomInt(-299, 0) }
      const half = { x: (target.x - start.x) / 2, y: (target.y - start.y) / 2 }
      const bend = randomInt(-spread, spread) / (Math.hypot(half.x, half.y) || 1)
      const middle = { x: start.x + half.x - bend * half.y, y: start.y + half.y + bend * half.x }
      icon.set({ ...start, active: true, opacity: 0 })
      const rise = par(fadeIn(0.3), moveBy(0, 25, 0.3, backIn))
      icon.run(rise, wait(0.35 + delay), curveTo([start, middle, target], 0.7), removeSelf)
    }

    return {
      /** Lists of equal length: what flies, where to (on the screen), and how many. */
      initData(kinds: number[], targets: Vec[], counts: number[] = [MAX_ICONS, MAX_ICONS, MAX_ICONS]) {
        if (kinds.length !== targets.length || kinds.length !== counts.length) return
        for (const [i, kind] of kinds.entries()) {
          if (kind === flyGoldKind.gold) v.node.after(0.8, () => AudioManager.PlayEffect('a_flyGold'))
          const target = v.node.fromWorld(targets[i]!)
          // A single kind fans out on wide arcs; several fly almost straight.
          const spread = kinds.length === 1 ? 400 : 10
          let delay = 0
          const flyOne = () => {
            delay += INTERVAL
            fly(templates[kind]!, target, { spread, delay })
          }
          v.node.every(INTERVAL, flyOne, Math.min(MAX_ICONS, Math.max(1, counts[i]!)))
        }
      },
    }
  },
)
