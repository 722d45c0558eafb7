import { expect, it, vi } from 'vitest'
import { Node, Stage } from '../../../engine/index.ts'
import { physics } from '../../../engine/physics/index.ts'
import { drawLineBase } from './drawLineBase.ts'

it('a pen whose strokes fall as soon as the finger lifts, all of them together', () => {
  const stage = new Stage()
  const paper = Object.assign(new Node('paper'), { width: 750, height: 1334 })
  const root = stage.top.add(new Node('root').at(0, -45))
  const drawPen = root.add(new Node('pen'))
  const world = physics(root)
  const pen = root.add(paper).attach(new drawLineBase(drawPen, world))
  const ended = vi.spyOn(pen, 'touchEndCallBack')
  const stroke = (...line: [number, number][]) => {
    line.forEach(([x, y], i) => {
      stage.touch(i === 0 ? 'start' : 'move', 1, x, y)
      stage.step()
    })
    stage.touch('end', 1, ...line.at(-1)!)
    stage.step()
  }
  const seen = () =>
    drawPen.look?.kind === 'shapes' &&
    drawPen.look.shapes.map(shape => 'line' in shape && shape.line.map(([x, y]) => drawPen.toWorld({ x, y })))
  stage.step()

  stage.touch('start', 1, 100, 700)
  stage.step()
  stage.touch('move', 1, 300, 800)
  stage.step()
  expect(seen()).toEqual([
    [
      { x: 100, y: 700 },
      { x: 300, y: 800 },
    ],
  ])
  const { y } = drawPen
  stage.skip(1)
  expect(drawPen.y).toBe(y)

  stage.touch('end', 1, 300, 800)
  stage.skip(1)
  expect(drawPen.y).toBeLessThan(y - 200)

  stroke([400, 600], [500, 600])
  stage.skip(0.2)
  expect(pen.points).toHaveLength(4)
  expect(drawPen.look?.kind === 'shapes' && drawPen.look.shapes.length).toBe(2)
  expect(world.bodies).toHaveLength(1)
  expect(ended).toHaveBeenCalledTimes(2)
})
