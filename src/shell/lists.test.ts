import { beforeEach, expect, test } from 'vitest'
import { text } from '../art/scene.ts'
import { Node, Stage } from '../engine/index.ts'
import { item } from './item.ts'
import { DataAdapter, ListView } from './ListView.ts'
import { MyPageView } from './MyPageView.ts'

let stage: Stage
let window: Node
beforeEach(() => {
  stage = new Stage()
  window = stage.top.add(Object.assign(new Node('window'), { width: 500, height: 600 }))
})

const row = item([500, 100], { label: text('', 0, 0, 30) }, (_, n) => (data: string) => {
  n.label.text = data
})
const rows = (count: number) => {
  const adapter = new DataAdapter<string>()
  adapter.setDataSet(Array.from({ length: count }, (_, i) => `${i}`))
  return adapter
}
const shown = (nodes: Node[]) => nodes.map(node => Number(node.part('label').text)).sort((a, b) => a - b)

test.each([
  [0, 0],
  [4, 4],
  [5, 5],
  [100, 6],
])('a list of %i rows makes %i nodes', (count, nodes) => {
  const list = new ListView(window, row, { spacing: 20 })
  list.setAdapter(rows(count))
  stage.skip(1)
  expect(list.scrollView.content.children).toHaveLength(nodes)
  expect(list.scrollView.content.height).toBe(count * 120 + 20)
})

test('rows that leave the window come back with other data, to the last one and back', () => {
  const list = new ListView(window, row, { spacing: 20 })
  list.setAdapter(rows(100), false)
  stage.step()
  const fling = (distance: number) => {
    stage.touch('start', 1, 375, 667)
    stage.step()
    for (const share of [0.3, 0.6, 1]) {
      stage.touch('move', 1, 375, 667 + distance * share)
      stage.step()
    }
    stage.touch('end', 1, 375, 667 + distance)
    stage.skip(3)
    // No row is missing in between, however fast the list was scrolled.
    const rows = shown(list.scrollView.content.children)
    expect(rows).toEqual(Array.from({ length: 6 }, (_, i) => rows[0]! + i))
    const first = Math.floor(list.scrollView.offset / 120)
    expect(rows[0]).toBe(Math.min(first, 94))
  }
  for (let i = 0; i < 60; i++) fling(290)
  expect(shown(list.scrollView.content.children).at(-1)).toBe(99)
  for (let i = 0; i < 60; i++) fling(-290)
  expect(shown(list.scrollView.content.children)[0]).toBe(0)
})

test('pages turn one at a time and stop at both ends', () => {
  const pages = new MyPageView(window, row, { places: Array.from({ length: 6 }, (_, i) => [0, -100 * i] as const) })
  pages.setData(rows(13).dataSet)
  const turns = [() => pages.gotoPrevious(), () => pages.gotoNext(), () => pages.gotoNext()]
  const seen = turns.map(turn => {
    turn()
    return pages.getCurPage()
  })
  expect(pages.getPageCount()).toBe(3)
  expect(seen).toEqual([1, 2, 2])
  for (let i = 0; i < 3; i++) {
    stage.skip(0.4)
    pages.gotoNext()
  }
  stage.skip(0.4)
  const places = window.children.map(page => Math.round(page.x) + 0)
  expect(pages.getCurPage()).toBe(3)
  expect(places).toEqual([-1000, -500, 0])
  expect(window.children.map(page => page.children.length)).toEqual([6, 6, 1])
  pages.setData(rows(3).dataSet, 0)
  expect(pages.getPageCount()).toBe(3)
  expect(window.children).toHaveLength(3)
})
