/** A tap on a thing that is seen in place hits it, even if it has moved on by the time the tap is handled. */
import { expect, it } from 'vitest'
import { area, box } from '../../../art/scene.ts'
import { level } from '../file.ts'
import { ClickEvent } from '../presets/clickEvent.ts'
import { noTexts, play } from '../test/play.ts'
import { caughtInPlace } from './timing.ts'

it.each([
  { stepsPerFrame: 1, late: 2, hits: true },
  { stepsPerFrame: 1, late: 16, hits: false },
  { stepsPerFrame: 8, late: 16, hits: true },
  { stepsPerFrame: 8, late: 32, hits: false },
])('$stepsPerFrame steps a frame, heard $late steps later: $hits', ({ stepsPerFrame, late, hits }) => {
  let [isHit, moleX] = [false, 0]
  const nodes = { ground: area(0, 0, 700, 700), mole: box(-200, 0, 90, 90, {}) }
  const file = level(1, ClickEvent, { ...noTexts, nodes, solve() {}, fail: 'none' }, (l, { ground, mole }) => {
    l.each(() => {
      mole.x += 5
    })
    const isCaught = caughtInPlace(l, mole, () => Math.abs(mole.x) <= 20)
    ground.on('start', () => {
      isHit = isCaught()
      moleX = mole.x
    })
  })
  const { stage, root, nodes: n, close } = play(file)
  const mole = n['mole' as never] as { x: number }
  const picture = () => {
    for (let left = stepsPerFrame; left > 0; left--) stage.step(left)
  }
  while (mole.x < -10) picture()
  for (let passed = 0; passed < late; passed += stepsPerFrame) picture()
  const { x } = mole
  stage.touch('start', 1, root.toWorld().x, root.toWorld().y)
  picture()
  close()
  expect(isHit).toBe(hits)
  expect(Math.abs(moleX) <= 20 || moleX === x).toBe(true)
})
