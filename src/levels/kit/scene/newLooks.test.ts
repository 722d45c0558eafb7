import { expect, it } from 'vitest'
import { ClickEvent, level, type Node, person, pic } from '../index.ts'
import { noTexts, play } from '../test/play.ts'

it('a wrong answer startles everybody but who would lose a loose hat by it', () => {
  const nodes = {
    bare: person('moli', {}, -200, -200, 250),
    capped: person('doudou', {}, 200, -200, 250),
    hat: pic('top-hat', 200, -70, 140),
  }
  const game = play<{ bare: Node; capped: Node }>(level(1, ClickEvent, { ...noTexts, nodes, solve() {}, fail: 'none' }, () => {}))
  const { bare, capped } = game.nodes
  game.level.wrongOn(bare)
  game.stage.skip(0.1)
  expect([bare, capped].map(one => one.visualStretch !== 0)).toEqual([true, false])
  game.close()
})
