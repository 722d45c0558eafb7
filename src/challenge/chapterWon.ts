/** Animates the chapter list when a chapter was just won: its card is stamped, and the next chapter's lock springs open. */
import { rattle, shine } from '../art/ui/index.ts'
import {
  backOut,
  build,
  call,
  fadeOut,
  moveBy,
  type Node,
  par,
  removeSelf,
  scaleTo,
  sineOut,
  turnBy,
  turnTo,
  wait,
} from '../engine/index.ts'
import { AudioManager } from '../framework/index.ts'
import { pressStamp } from '../popups/pressStamp.ts'
import type { ChapterCard } from './chapterCards.ts'
import { isCovered, whenSeen } from './whenSeen.ts'

/** A chapter's card; `show` draws it in another state. */
export interface CardShown {
  node: Node
  show(state: ChapterCard['state']): void
}

/** The cards of the won chapter and of the next one; undefined if they are not on this page. */
interface Chapters {
  won?: CardShown
  next?: CardShown
}

/** Shows both cards as they were before the chapter was won. */
function showBefore({ won, next }: Chapters) {
  won?.show('current')
  if (won) handOf(won).active = false
  next?.show('locked')
}

const handOf = ({ node }: CardShown) => node.part('nodeHand')

/** Plays the animation of a won chapter; returns how many seconds it takes. */
function showWon({ won, next }: Chapters) {
  const opens = won ? 0.25 : 0
  if (won) {
    won.show('finished')
    pressStamp(won.node.part('nodeFinish'))
    won.node.run(wait(0.3), scaleTo(0.95, 0.05), scaleTo(1, 0.2, backOut))
  }
  if (!next) return 0.55
  const veil = next.node.part('nodeLock')
  const lock = veil.part('lock')
  const spring = call(() => {
    AudioManager.PlayEffect('a_star')
    lock.part('#bow').run(par(moveBy(0, 9, 0.08), turnTo(38, 0.12)))
    const { light } = build({ light: shine(lock.x, lock.y, 76, '#fff3b0') }, veil)
    light.set({ z: -1, scale: 0.3 })
    light.run(par(scaleTo(1.2, 0.24, sineOut), turnBy(40, 0.24)), removeSelf)
  })
  const open = call(() => {
    next.show('current')
    const hand = handOf(next)
    const isShown = hand.active
    hand.active = false
    next.node.after(0.25, () => hand.set({ active: isShown }))
    veil.active = true
    veil.run(
      scaleTo({ x: 1, y: 0 }, 0.3, sineOut),
      call(() => veil.set({ active: false })),
    )
    next.node.run(scaleTo(1.07, 0.1), scaleTo(1, 0.25, backOut))
  })
  lock.run(wait(opens), rattle(13, 2), spring, wait(0.12), par(scaleTo(1.3, 0.12), fadeOut(0.12)), open)
  return opens + 0.95
}

/** Plays the animation once the list can be seen, then calls `ended`; or `skipped`, if the player touches the screen before. */
export function celebrate(list: Node, cards: Chapters, { skipped, ended }: { skipped: () => void; ended: () => void }) {
  const { onPointerDown } = list.stage!
  let stop = () => {}
  const skip = () => {
    if (isCovered()) return
    stopWatching()
    stop()
    skipped()
  }
  const stopWatching = () => onPointerDown.delete(skip)
  onPointerDown.add(skip)
  list.attach({ onDisable: stopWatching })
  showBefore(cards)
  whenSeen(list, () => {
    if (!onPointerDown.has(skip)) return
    stop = list.after(showWon(cards), () => {
      stopWatching()
      ended()
    })
  })
}
