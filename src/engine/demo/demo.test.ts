import { expect, it } from 'vitest'
import { STEP, Stage } from '../index.ts'
import { demoScene } from './scene.ts'

it('plays the demo scene without a browser', () => {
  const stage = new Stage()
  const { ball, gift, title, spinner, button, label, marble, bar } = demoScene(stage)
  stage.skip(1)
  expect(spinner.angle).toBeCloseTo(90)

  const from = ball.toWorld()
  const to = gift.toWorld()
  stage.touch('start', 1, from.x, from.y)
  for (let fraction = 0.25; fraction <= 1; fraction += 0.25) {
    stage.touch('move', 1, from.x + (to.x - from.x) * fraction, from.y + (to.y - from.y) * fraction)
    stage.skip(STEP)
  }
  stage.touch('end', 1, to.x, to.y)
  const press = button.toWorld()
  stage.touch('start', 2, press.x, press.y)
  stage.touch('end', 2, press.x, press.y)
  stage.step()
  stage.skip(3)
  expect(marble.y - bar.y).toBeCloseTo(7 + 25, 0)
  expect([title.text, label.text]).toEqual(['进球了！', '1 次'])
})
