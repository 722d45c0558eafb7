import { expect, it } from 'vitest'
import { Node } from '../../engine/index.ts'
import { ControlNode, call, level } from './index.ts'
import { noTexts, play } from './test/play.ts'

function open(scaleX = 1) {
  const game = play(level(1, ControlNode, { ...noTexts, nodes: {}, solve() {}, fail: 'none' }))
  const figure = game.root.add(new Node('figure'))
  figure.scaleX = scaleX
  return { game, figure, l: game.level as ControlNode }
}

it.each([1, -1])('who is tapped again and again keeps the real size, mirrored or not: %d', side => {
  const { game, figure, l } = open(side)
  for (const answer of [() => figure.run(l.pulse(1.2)), () => l.wobble(figure)]) {
    for (const pause of [0.05, 0.13, 0.25, 0.3, 0.5]) {
      answer()
      game.stage.skip(pause)
      expect(figure.scaleY).toBeLessThan(1.21)
    }
    // Some levels stop all actions of a node that is picked up.
    figure.stop()
  }
  l.wobble(figure)
  game.stage.skip(1)
  expect([figure.scaleX, figure.scaleY]).toEqual([side, 1])
  game.close()
})

it('who is given another size between two taps keeps that', () => {
  const { game, figure, l } = open()
  figure.run(l.pulse())
  game.stage.skip(0.1)
  figure.scale = 1.5
  figure.run(l.pulse())
  game.stage.skip(1)
  expect(figure.scale).toBe(1.5)
  game.close()
})

it('what follows a pulse comes in its time, also when another one has begun', () => {
  const { game, figure, l } = open()
  const times: number[] = []
  const { now } = game.stage
  const ends = call(() => times.push(game.stage.now - now))
  figure.run(l.pulse(), ends)
  game.stage.skip(0.1)
  figure.run(l.pulse(), ends)
  game.stage.skip(1)
  expect(times.map(time => time.toFixed(1))).toEqual(['0.4', '0.5'])
  game.close()
})

it('words that were hidden while they opened open to their size, and stay as long as the last ones should', () => {
  const { game, figure, l } = open()
  figure.active = false
  l.say(figure, 0.2)
  game.stage.skip(0.05)
  figure.active = false
  l.say(figure)
  game.stage.skip(1)
  expect(figure.active).toBe(true)
  expect(figure.scaleX).toBe(1)
  expect(figure.scaleY).toBe(1)
  game.close()
})

it('what is let go in the air falls to the ground, unless a hand catches it', () => {
  const { game, figure, l } = open()
  figure.y = 200
  l.comeDown(figure, 0)
  game.stage.skip(0.1)
  l.halt(figure)
  const caughtAt = figure.y
  game.stage.skip(0.5)
  expect(figure.y).toBe(caughtAt)
  l.comeDown(figure, 0)
  game.stage.skip(0.5)
  expect(figure.y).toBe(0)
  game.close()
})
