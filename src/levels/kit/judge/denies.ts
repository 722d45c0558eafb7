/** Whoever is tapped has a word to say, whether that was right or wrong. */
import { build, type Node } from '../../../engine/index.ts'
import { ROOM } from '../../levelCard.ts'
import type { Level } from '../level.ts'
import { bubble, isBubble } from '../scene/speech.ts'

/** The question stands above this height. */
const QUESTION = 215
/** From the middle of a face to the bubble beside it. */
const BESIDE = 75
const SECONDS = 1

/**
 * "Who …?": the right one never costs a heart. Where tapping him is not the solution, he talks his way out of it. `also`: what he holds before
 * him, and what else is taken for him. He may be a wrong answer to the level itself: he is spared.
 */
export function denies(l: Level, who: Node, words: string, ...also: Node[]) {
  l.spare(who, ...also)
  replies(l, who, words, ...also)
}

/** He says it; what the tap costs is for others to judge. */
export function replies(l: Level, who: Node, words: string, ...also: Node[]) {
  const { says } = build({ says: bubble(words, 0, 0, { size: 30, by: who.name, hidden: true, z: 10 }) }, l.root)
  const { width, height } = says
  const room = ROOM.width / 2 - width / 2 - 8
  const speak = () => {
    const box = who.ownBox
    const head = l.root.fromWorld(who.toWorld({ x: box.x + box.width / 2, y: box.y + box.height }))
    const isLow = head.y + 25 + height < QUESTION
    const x = isLow ? head.x : head.x + (head.x > 0 ? -1 : 1) * (width / 2 + BESIDE)
    says.at(Math.max(-room, Math.min(room, x)), isLow ? head.y + 25 + height / 2 : QUESTION - height / 2)
    if (!says.active) hush()
    l.say(says, SECONDS)
  }
  /** What is said at this place already is read again afterwards. */
  const hush = () => {
    for (const other of l.root.children) {
      if (other === says || !other.active || !isBubble(other) || !other.meets(says)) continue
      other.opacity = 0
      l.after(SECONDS + 0.2, () => (other.opacity = 255))
    }
  }
  for (const one of [who, ...also]) l.tap(one, speak)
}
