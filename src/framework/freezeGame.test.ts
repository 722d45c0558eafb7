import { afterEach, expect, test, vi } from 'vitest'
import { audio } from '../engine/audio.ts'
import { Node, Stage } from '../engine/index.ts'
import { common } from './common.ts'

afterEach(() => {
  common.stage = undefined
  vi.restoreAllMocks()
})

test('the game stands still until all who froze it have let go, and then does not make up for lost taps', () => {
  const stage = new Stage()
  common.stage = stage
  const [pressed, rang, tapped] = [vi.fn(), vi.fn(), vi.fn()]
  stage.onPointerDown.add(pressed)
  const button = stage.top.add(Object.assign(new Node('button'), { width: 750, height: 1334, button: { call: tapped } }))
  const tap = () => {
    stage.touch('start', 1, 375, 667)
    stage.touch('end', 1, 375, 667)
  }
  button.after(1, rang)
  stage.skip(0.5)
  const sound = vi.spyOn(audio, 'freeze')
  const [first, second] = [common.freezeGame(), common.freezeGame({ sound: true })]
  expect(sound).toHaveBeenCalledOnce()
  tap()
  stage.skip(2)
  first()
  first()
  stage.skip(2)
  expect(stage.now).toBe(0.5)
  expect(rang).toHaveBeenCalledTimes(0)
  expect(pressed).toHaveBeenCalledTimes(1)
  second()
  stage.skip(0.6)
  expect(rang).toHaveBeenCalledTimes(1)
  expect(tapped).toHaveBeenCalledTimes(0)
  tap()
  stage.step()
  expect(tapped).toHaveBeenCalledOnce()
})
