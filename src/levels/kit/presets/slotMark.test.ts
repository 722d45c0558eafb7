/** Tests where a mark goes that was let go between its slots. */
import { expect, it } from 'vitest'
import { area } from '../../../art/scene.ts'
import { type Node, v } from '../../../engine/index.ts'
import { level } from '../file.ts'
import { noTexts, play } from '../test/play.ts'
import { SlotMark } from './slotMark.ts'

it('a mark let go between two slots goes to the nearer one', () => {
  const file = level(
    1,
    SlotMark,
    {
      ...noTexts,
      nodes: { slots: [area(-60, 0, 110, 110), area(60, 0, 110, 110)], mark: area(0, -300, 100, 100) },
      solve() {},
      fail: 'none',
    },
    (l, n) => l.board({ slots: n.slots, marks: [n.mark], states: [1], answer: [0, 1], point: v(0, 0) }),
  )
  const game = play<Record<'mark', Node>>(file)
  const { mark } = game.nodes
  game.finger.drag(mark, [15, 0])
  expect(mark.x).toBe(60)
  game.close()
})
