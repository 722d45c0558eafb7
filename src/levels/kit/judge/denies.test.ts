import { expect, it } from 'vitest'
import { ClickEvent, level, type Node, person, pic } from '../index.ts'
import { sayAside } from '../scene/reply.ts'
import { bubble, isBubble } from '../scene/speech.ts'
import { wordsOf } from '../scene/tiles.ts'
import { touchAt } from '../test/byPlace.ts'
import { noTexts, play } from '../test/play.ts'
import { explains } from './clues.ts'
import { minds, quips, replies } from './denies.ts'

const open = () => {
  const nodes = {
    vampire: person('vampire', {}, 0, -200, 300),
    says: bubble('我饿了', 0, 20),
    garlic: pic('garlic', -250, -350, 100),
  }
  const file = level(1, ClickEvent, { ...noTexts, nodes, solve() {}, fail: 'none' }, (l, { garlic, vampire }) => {
    l.prop(garlic)
    quips(l, garlic, vampire, '正好配饺子')
  })
  const game = play<{ says: Node }>(file)
  const seen = (node: Node) => node.active && node.visible && node.opacity > 0
  return {
    game,
    says: game.nodes.says,
    bring: (to: string) => touchAt(game, `-250,-350 ${to}`),
    read: () => game.root.children.filter(node => isBubble(node) && seen(node)).map(node => wordsOf(node).text),
  }
}

it('whoever gets a thing that does not help him makes a joke of it, then says again what he said', () => {
  const { game, bring, read } = open()
  bring('250,-300')
  expect(read()).toEqual(['我饿了'])
  bring('0,-200')
  expect(read()).toEqual(['正好配饺子'])
  expect(game.count('wrong')).toBe(2)
  game.stage.skip(1.8)
  expect(read()).toEqual(['正好配饺子'])
  game.stage.skip(1)
  expect(read()).toEqual(['我饿了'])
  game.close()
})

it('a joke stands its time, also over a bubble that has just said something for a moment', () => {
  const { game, says, bring, read } = open()
  sayAside(game.level, says, '水！', 1.5)
  bring('0,-200')
  game.stage.skip(1.8)
  expect(read()).toEqual(['正好配饺子'])
  game.stage.skip(1)
  expect(read()).toEqual(['我饿了'])
  game.close()
})

it('what is said next, and the closing scene, need not wait for the end of a joke', () => {
  const { game, says, bring, read } = open()
  bring('0,-200')
  wordsOf(says).text = '好香'
  game.stage.step()
  expect(read()).toEqual(['好香'])
  bring('0,-200')
  game.level.isEnd = true
  game.stage.step()
  expect(read()).toEqual(['好香'])
  game.close()
})

it('somebody comments on a wrong answer instead of what he said, unless it was answered already', () => {
  const nodes = {
    cook: person('pangpang', {}, -200, -200, 250),
    guest: person('moli', {}, 200, -200, 250),
    garlic: pic('garlic', 0, -380, 100),
    leek: pic('garlic', 250, -380, 100),
    asks: bubble('要几碗', 0, -250, { by: 'cook' }),
  }
  const file = level(1, ClickEvent, { ...noTexts, nodes, solve() {}, fail: 'none' }, (l, { cook, guest, garlic, leek, asks }) => {
    explains(l, asks, [[leek, '太辣']])
    l.tapWrong(guest, garlic, leek)
    replies(l, guest, '不是我')
    minds(l, cook, '不对')
  })
  const game = play(file)
  const read = () =>
    game.root.children
      .filter(node => isBubble(node) && node.active && node.opacity > 0 && node.visualScale > 0)
      .map(node => wordsOf(node).text)
  touchAt(game, '0,-380')
  expect(read()).toEqual(['不对'])
  game.stage.skip(1)
  touchAt(game, '0,-380')
  game.stage.skip(1)
  expect(read(), 'a second one gets its words for as long').toEqual(['不对'])
  game.stage.skip(2)
  expect(read()).toEqual(['要几碗'])
  touchAt(game, '200,-200')
  expect(read()).toEqual(['要几碗', '不是我'])
  game.stage.skip(2)
  touchAt(game, '0,-380')
  game.stage.skip(1)
  touchAt(game, '250,-380')
  game.stage.skip(0.1)
  expect(read(), 'the scene says why the second one was wrong').toEqual(['太辣'])
  game.close()
})
