import { expect, it } from 'vitest'
import { build, Node, Stage, spec } from '../index.ts'
import { column } from './column.ts'

const screen = column({
  bar: { height: 134 },
  title: { height: 100, grow: 1, max: 150 },
  cards: { height: 900, grow: 3, max: 1200 },
  buttons: { height: 200 },
})
const at = (height: number) => screen.at(new Stage(height))
const heights = (stage: number) => Object.values(at(stage)).map(({ height }) => height)

it('shares extra height among the parts that grow, by weight and up to their maximum', () => {
  expect(heights(1334)).toEqual([134, 100, 900, 200])
  expect(heights(1434)).toEqual([134, 125, 975, 200])
  // The title has reached its largest height: the cards get the rest.
  expect(heights(1634)).toEqual([134, 150, 1150, 200])
})

it('keeps the first part to the upper edge and the last to the lower, whatever the height', () => {
  for (const stage of [1334, 1500, 1667, 2000]) {
    const { bar, title, cards, buttons } = at(stage)
    const gaps = [bar.bottom - title.top, title.bottom - cards.top, cards.bottom - buttons.top]
    expect(bar.top).toBe(stage / 2)
    expect(buttons.bottom).toBeCloseTo(-stage / 2)
    for (const gap of gaps) expect(gap).toBeCloseTo(gaps[0]!)
  }
})

it('moves the nodes in a part when the stage is resized', () => {
  const stage = new Stage(1334)
  const root = new Node()
  const { title } = build({ title: spec(null, 0, 0, [0, 0], { setUp: screen.place('title') }) }, root)
  stage.top.add(root)
  const places = [title.y]
  stage.resize(1434)
  stage.step()
  places.push(title.y)
  expect(places).toEqual([1334, 1434].map(height => at(height).title.y))
})
