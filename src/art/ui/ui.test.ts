import { expect, it } from 'vitest'
import { build, Node, Stage } from '../../engine/index.ts'
import { toggle } from '../../engine/ui/controls.ts'
import { buttons, CREAM, INK } from '../palette.ts'
import * as ui from './index.ts'

const label = (node: Node) => node.part('#label')
const fill = (node: Node) => node.look?.kind === 'shapes' && node.look.shapes.at(-1)!.fill

it('gives letters enough contrast to be read', () => {
  for (const colour of [...Object.values(buttons), '#ffe08a', '#2b1c3d'])
    expect(ui.contrast(ui.lettersOn(colour, 40).colour, ui.lettersOn(colour, 40).outline)).toBeGreaterThanOrEqual(4.5)
  const plain = [ui.plainButton('不用了', 0, 0), ui.stamp('完成', 0, 0), ui.step(1, 0, 0)].map(part => {
    const own = part.look?.kind === 'shapes' ? part.look.shapes[0]!.fill! : CREAM
    const words = (part.children as Record<string, typeof part>)['#label']!.look
    return ui.contrast(own, (words?.kind === 'text' && words.colour) || INK)
  })
  expect(Math.min(...plain)).toBeGreaterThanOrEqual(4.5)
})

it('keeps the options of a part when its state changes', () => {
  const stage = new Stage()
  const n = build(
    {
      bar: ui.progressBar(0, 0, { width: 200, colour: 'green', height: 16 }),
      hearts: ui.pill('red-heart', 0, 0, { count: 'x58' }),
      take: ui.button('领取', 0, 0, { width: 130, height: 90, round: 20 }),
      tick: ui.checkBox('双倍', 0, 0),
      sound: ui.onOff(0, 0),
    },
    stage.top,
  )
  const empty = fill(n.bar.part('#bar'))
  ui.setProgress(n.bar, 0.5, '1/2')
  expect(fill(n.bar.part('#bar'))).toEqual(empty)
  expect(label(n.bar).text).toBe('1/2')

  ui.colourButton(n.take, 'back')
  expect(n.take.look).toEqual({ kind: 'shapes', shapes: ui.buttonShapes(130, 90, buttons.back, 20) })

  const [tick, sound] = [toggle(n.tick), toggle(n.sound, true)]
  expect([n.tick, n.sound].map(node => node.part('mark').active)).toEqual([tick.checked, sound.checked])
})

it('never flashes a node at full size before it pops in, and ends at its own scale', () => {
  const stage = new Stage()
  const [panel, mark] = ['panel', 'mark'].map(name => Object.assign(new Node(name), { scale: 1.4 })) as [Node, Node]
  stage.top.after(0, () => {
    ui.popIn(stage.top.add(panel))
    ui.stampIn(stage.top.add(mark))
  })
  stage.step()
  expect(panel.scale).toBe(0)
  expect(mark.opacity).toBe(0)
  stage.skip(0.1)
  ui.popIn(panel)
  stage.skip(0.4)
  expect(panel.scale).toBe(1)
  expect(mark.scale).toBe(1.4)
  expect(mark.opacity).toBe(255)
  expect(mark.y).toBe(0)
})
