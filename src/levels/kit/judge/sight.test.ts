/** What lies on top takes the tap: nobody loses a heart for a thing that he did not see. */
import { expect, it } from 'vitest'
import { area, box, person, pic } from '../../../art/scene.ts'
import { level } from '../file.ts'
import { ClickEvent } from '../presets/clickEvent.ts'
import { bubble } from '../scene/speech.ts'
import { noTexts, play } from '../test/play.ts'
import { wiped } from '../touch/wiped.ts'

const wide = (node: ReturnType<typeof pic>) => ({ nodes: { boy: person('xiaoming', {}, 0, -200, 300), over: node } })

/** A tap on the boy's belly is wrong. Each row: what lies over the belly, and how many hearts the tap costs then. */
it.each([
  ['a phone held before him', 0, wide(box(120, -200, 300, 300, { fill: '#ffffff' }))],
  ['a bubble', 0, wide(bubble('！', 0, -210))],
  ['a faint picture', 1, wide(box(120, -200, 300, 300, { fill: '#ffffff', opacity: 100 }))],
  ['a button on his coat', 1, wide(pic('soccer-ball', 0, -210, 60))],
  ['an unseen zone', 1, wide(area(120, -200, 300, 300))],
  ['something beside the finger', 1, wide(box(180, -200, 300, 300, { fill: '#ffffff' }))],
] as const)('through %s: %i hearts', (_, hearts, { nodes }) => {
  const file = level(1, ClickEvent, { ...noTexts, nodes, solve() {}, fail: 'none' }, (l, n) => l.tapWrong(n.boy))
  const game = play(file)
  game.finger.draw(game.nodes['boy' as never], [
    [0, -210],
    [0, -210],
  ])
  game.stage.skip(1)
  expect(game.count('wrong')).toBe(hearts)
  game.close()
})

it('lets a finger wipe fog that hides somebody', () => {
  const nodes = { boy: person('xiaoming', {}, 0, -200, 300), fog: box(0, -200, 600, 400, { fill: '#ffffff' }) }
  let wipes = 0
  const file = level(1, ClickEvent, { ...noTexts, nodes, solve() {}, fail: 'none' }, (l, n) => wiped(l, n.fog, () => wipes++))
  const game = play(file)
  game.finger.swipe(game.nodes['fog' as never], 100, 0)
  expect(wipes).toBeGreaterThan(0)
  game.close()
})
