import { expect, it } from 'vitest'
import { Node, type Picture, Stage } from './index.ts'
import { type SkeletonData, skeleton } from './skeleton.ts'

const data: SkeletonData = {
  height: 100,
  parts: [
    { name: 'hand', parent: 'arm', art: 'hand', x: 30, y: 0 },
    { name: 'arm', parent: 'body', art: 'arm', x: 10, y: 40, z: -1 },
    { name: 'body', art: 'body', x: 0, y: 20 },
  ],
  animations: {
    wave: {
      duration: 1,
      tracks: {
        arm: {
          angle: [
            [0, 0],
            [0.5, -90],
            [1, 0],
          ],
        },
        hand: {
          art: [
            [0, 'hand'],
            [0.5, 'fist'],
          ],
        },
      },
    },
    nod: {
      duration: 0.5,
      times: 2,
      tracks: {
        body: {
          y: [
            [0, 0],
            [0.5, -10],
          ],
          scaleY: [
            [0, 1],
            [0.5, 0.5],
          ],
        },
      },
    },
  },
}

it('fits a skeleton into the box of its node, and turns parts around their joints, children included', () => {
  const s = new Stage()
  const node = s.top.add(new Node('boy'))
  Object.assign(node, { width: 120, height: 200 })
  const figure = skeleton(node, data)
  const hand = figure.part('hand')!
  const at = () => {
    const { x, y } = node.fromWorld(hand.toWorld())
    return [Math.round(x), Math.round(y)]
  }
  expect(at()).toEqual([80, 20])
  figure.play('wave')
  s.skip(0.5)
  expect(at()).toEqual([20, 80])
  expect((hand.look as Picture).art).toBe('fist')
  s.skip(0.25)
  expect(figure.part('arm')!.angle).toBeCloseTo(-45)
  s.skip(10)
  expect(figure.part('arm')!.angle).toBeCloseTo(-45)
  expect(figure.part('arm')!.parent!.drawOrder[0]!.name).toBe('arm')
})

it('plays the given number of times, calls back at the end, crossfades, and forgets the callback of a replaced animation', () => {
  const s = new Stage()
  const figure = skeleton(s.top.add(new Node('boy')), data)
  const log: string[] = []
  const now = (what: string) => () => log.push(`${what} ${s.now.toFixed(2)}`)
  figure.play('nod', undefined, now('data'))
  s.skip(1.2)
  expect(figure.part('body')!.y).toBe(10)
  figure.play('wave', 1, now('never'))
  expect(figure.part('body')!.y).toBe(10)
  s.skip(0.1)
  const { y } = figure.part('body')!
  expect(y > 12 && y < 20).toBe(true)
  figure.play('nod', 1, now('once'))
  figure.timeScale = 0
  s.skip(1)
  figure.timeScale = 2
  s.skip(1)
  expect(log).toEqual(['data 1.00', 'once 2.55'])
  expect(figure.duration('nod')).toBe(0.5)
  expect(() => figure.play('jump')).toThrow('only wave,nod')
})
