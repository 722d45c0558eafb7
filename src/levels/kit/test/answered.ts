/** Finds wrong answers that nobody in the picture minds: beside the mark, and people who wince, nothing changes. */
import type { Node } from '../../../engine/index.ts'
import { pictureName } from '../scene/looks.ts'
import type { Game } from './play.ts'

/** Steps between two looks at the scene. */
const PACE = 6
/** Looks in which new words or pictures must be there, to be noticed: nearly half a second. */
const NOTICED = 4
/** Seconds after the mark within which somebody answers. */
const DELAY = 3

/** All words and pictures that are there now. */
function shownBy(node: Node): string[] {
  if (!node.active || !node.visible || pictureName(node).endsWith('wrong-mark')) return []
  return [node.text || pictureName(node), ...node.children.flatMap(shownBy)]
}

/** Plays a wrong answer, and tells whether somebody answers it, if anybody is there. */
export function isAnswered(game: Game, playWrongAnswer: () => void) {
  const { stage } = game
  const { step } = stage
  const old = shownBy(game.root)
  const seen = new Map<string, number>()
  let steps = 0
  stage.step = left => {
    step.call(stage, left)
    if (++steps % PACE > 0) return
    for (const sign of new Set(shownBy(game.root))) if (!old.includes(sign)) seen.set(sign, (seen.get(sign) ?? 0) + 1)
  }
  playWrongAnswer()
  stage.skip(DELAY)
  stage.step = step
  return !old.some(art => art.startsWith('person/')) || [...seen.values()].some(looks => looks >= NOTICED)
}
