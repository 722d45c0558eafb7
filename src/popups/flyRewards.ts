/** What was won flies from where it was shown to its counter; a key that is paid flies from its own to what it buys. */
import { picture } from '../art/scene.ts'
import { flyTo } from '../art/ui/index.ts'
import { backOut, call, Node, removeSelf, scaleTo, wait } from '../engine/index.ts'
import { common } from '../framework/index.ts'
import { counterOf } from './assetsBar.ts'

const flying = { keys: picture('key', 70), hearts: picture('red-heart', 70), medals: picture('sports-medal', 70) }
/** `z` of flying rewards: above popups, below toasts. */
const Z = 900
const MAX_ICONS = 8
/** How long a key flies to what it opens. */
export const PAID_SECONDS = 0.45

/** The kinds of rewards, in the order of their codes in the tables, which count from 1. */
const kinds = ['keys', 'hearts', 'medals'] as const

/** Flies the rewards of a table's row to their counters; `nodeOf` returns the node where each kind is shown. */
export function flyAwards(
  { awardTypes, awardCounts }: { awardTypes: readonly number[]; awardCounts: readonly number[] },
  times: number,
  nodeOf: (index: number, type: number) => Node,
) {
  for (const [i, type] of awardTypes.entries()) flyRewards(nodeOf(i, type), kinds[type - 1]!, awardCounts[i]! * times)
}

/**
 * Keys and hearts that were won fly to their counter; medals only rise, unless the screen has a `counter` for them.
 * Icons that fly to such a counter are drawn beside it, and vanish with that screen.
 */
export function flyRewards(from: Node, kind: keyof typeof flying, count: number, { counter }: { counter?: Node } = {}) {
  const canvas = counter?.parent ?? from.stage?.top
  if (!canvas) return
  const icon = (counter ?? counterOf(kind))?.child('#icon')
  const start = canvas.fromWorld(from.toWorld())
  const target = icon ? canvas.fromWorld(icon.toWorld()) : { x: start.x, y: start.y + 300 }
  const greet = call(() => icon?.run(scaleTo(1.25, 0.08), scaleTo(1, 0.2, backOut)))
  const ring = call(() => common.playEffect(kind === 'hearts' ? 'heartGet' : 'gold_collectcoin'))
  for (let i = 0; i < Math.min(count, MAX_ICONS); i++) {
    const reward = canvas.add(new Node('reward', flying[kind]).set({ width: 70, height: 70, z: Z }))
    reward.at(start.x + ((i * 53) % 90) - 45, start.y + ((i * 31) % 60) - 30)
    reward.run(wait(0.05 * i), flyTo(target, 0.55), greet, ...(i ? [] : [ring]), removeSelf)
  }
}

/** A key that was just paid leaves its counter for what it opens, and vanishes if that popup closes meanwhile. */
export function flyPaidKey(to: Node) {
  const icon = counterOf('keys')?.child('#icon')
  const canvas = to.stage?.top
  if (!icon || !canvas) return
  icon.run(scaleTo(0.8, 0.08), scaleTo(1, 0.2, backOut))
  const key = canvas.add(new Node('paid', flying.keys).set({ width: 70, height: 70, z: Z }))
  key.pos = canvas.fromWorld(icon.toWorld())
  key.run(flyTo(canvas.fromWorld(to.toWorld()), PAID_SECONDS), removeSelf)
  key.attach({
    update() {
      if (!to.parent?.activeInTree) key.remove()
    },
  })
}
