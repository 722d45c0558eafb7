/** A hand on a weak phone with a low frame rate, where touches also come only once a frame: the solution must still work. */
import { STEP, type Stage, type Vec } from '../../../engine/index.ts'
import type { LevelFile } from '../file.ts'
import { isCorner } from './byPlace.ts'
import { play, solve, solved } from './play.ts'

/** Steps of the clock between two frames. */
const PICTURES = [5, 10]
/** Some phones report the finger's whole way since the last frame, others only where it is now. */
const REPORTS = ['whole way', 'last point'] as const

export function weakPhone(file: LevelFile): string[] {
  const fails = PICTURES.flatMap(steps =>
    REPORTS.filter(told => {
      const game = play(file)
      slowDown(game.stage, steps, told)
      try {
        solve(game)
      } catch {
        // The solution could not be played: it is reported as not solved.
      }
      game.close()
      return !solved(game) || game.count('wrong') > 0
    }).map(told => `${1 / STEP / steps} pictures a second that tell of a finger's ${told}`),
  )
  return fails.length > 0 ? [`the solution fails or costs a heart at ${fails.join(' and ')}`] : []
}

/** Holds back touches and steps of the clock until the next frame, then runs them all. */
function slowDown(stage: Stage, steps: number, tells: (typeof REPORTS)[number]) {
  const { step, touch } = stage
  let told: Parameters<Stage['touch']>[] = []
  let passed = 0
  const paths = new Map<number, Vec[]>()
  const look = () => {
    do stage.step()
    while (passed % steps > 0)
  }
  stage.step = () => {
    if (++passed % steps > 0) return
    for (const report of told) touch.apply(stage, report)
    told = []
    for (let left = steps; left > 0; left--) step.call(stage, left)
  }
  stage.touch = (phase, finger, x, y) => {
    if (tells === 'last point') {
      const path = phase === 'start' ? [] : paths.get(finger)!.slice(-2)
      // A corner between two frames would be lost: a player waits there until the line has followed.
      if (passed % steps > 0 && isCorner(...path, { x, y })) look()
      paths.set(finger, [...path, { x, y }])
      if (phase === 'move') told = told.filter(([before, other]) => before !== 'move' || other !== finger)
    }
    told.push([phase, finger, x, y, passed * STEP])
    // A player goes on only when he has seen the result.
    if (phase === 'end') look()
  }
}
