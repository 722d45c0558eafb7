/** Finds words of the closing scene that are gone before anybody can read them. */
import type { Node } from '../../../engine/index.ts'
import { isSeen } from '../scene/people.ts'
import { isBubble } from '../scene/speech.ts'
import { type Game, solve } from './play.ts'

const SECONDS = 0.5
const SECONDS_PER_CHARACTER = 0.12
/** How long the last picture stays after the mark. */
const LAST_PICTURE = 1.3

const readingTime = (words: string) => SECONDS + SECONDS_PER_CHARACTER * words.replace(/[^\p{Letter}\p{Number}]/gu, '').length

/** What people say now. */
export const wordsIn = (node: Node): string[] =>
  node.active && node.visible
    ? [...(isBubble(node) && isSeen(node) ? [node.child('#words')?.text ?? ''] : []), ...node.children.flatMap(wordsIn)]
    : []

/** Plays the solution, and returns words that come after its last touch and leave too early. */
export function fleetingWords(game: Game): string[] {
  const { stage } = game
  const { step, touch } = stage
  let seconds = new Map<string, number>()
  let old = wordsIn(game.root)
  stage.touch = (...touched) => {
    touch.apply(stage, touched)
    old = wordsIn(game.root)
    seconds = new Map()
  }
  stage.step = left => {
    step.call(stage, left)
    for (const words of wordsIn(game.root)) if (!old.includes(words)) seconds.set(words, (seconds.get(words) ?? 0) + 1 / 60)
  }
  solve(game)
  stage.skip(LAST_PICTURE)
  stage.step = step
  stage.touch = touch
  return [...seconds].filter(([words, shown]) => shown < readingTime(words)).map(([words]) => words)
}
