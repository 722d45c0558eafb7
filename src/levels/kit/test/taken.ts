/** A finger whose touch the phone takes away, for a call or a gesture of its own. */
import { points } from '../scene/points.ts'
import type { Game } from './play.ts'

export function drawTaken({ stage, root }: Game, line: string) {
  const path = points(line).map(([x, y]) => root.toWorld({ x, y }))
  for (const [i, { x, y }] of path.entries()) {
    stage.touch(i === 0 ? 'start' : 'move', 1, x, y)
    stage.step()
  }
  const { x, y } = path.at(-1)!
  stage.touch('cancel', 1, x, y)
  stage.step()
}
