import { expect, it } from 'vitest'
import { Node, Stage } from '../../../engine/index.ts'
import witch from '../../puzzles/-47.ts'
import { showTip } from '../../tipPicture.ts'
import { waterSprite } from './waterSprite.ts'

it('what the glass shows ripples by one step every 0.3 s, in the level and in its hint', () => {
  const stage = new Stage()
  const { root } = witch.open(stage.top)
  const hint = stage.top.add(new Node('hint'))
  showTip(hint, witch.tip!)
  const shown = [root.part('scan'), hint.part('#field/#window/#level/#scan')]
  const times = () => shown.map(({ mask }) => mask?.ripple?.time)
  stage.skip(0.29)
  expect(times()).toEqual([0, 0])
  const { mask } = shown[0]!
  stage.skip(0.1)
  expect(times()).toEqual([1, 1])
  expect(mask?.ripple).toEqual({ size: 702, amp: new waterSprite().amp, time: 0 })
  root.remove()
})
