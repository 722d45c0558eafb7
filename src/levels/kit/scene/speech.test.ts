import { expect, it } from 'vitest'
import { level, type Node, OptionFlag, person, pic } from '../index.ts'
import { noTexts, play } from '../test/play.ts'
import { bubble } from './speech.ts'

const open = (by?: string, words = '你好') => {
  const nodes = {
    boy: person('xiaoming', {}, -100, -200, 300),
    girl: person('xiaohong', {}, 250, -200, 300),
    cat: pic('cat', -250, -350, 100),
    again: person('xiaoming', { pose: 'cheer' }, 150, -250, 200, { hidden: true }),
    says: bubble(words, -100, 40, { by }),
  }
  const game = play<{ [name in keyof typeof nodes]: Node }>(level(1, OptionFlag, { ...noTexts, nodes, solve() {}, fail: 'none' }))
  return { game, ...game.nodes }
}

it('a bubble goes along with the speaker, never off the card, and leaves with him', () => {
  const { game, boy, says } = open()
  boy.x += 60
  game.stage.step()
  expect(says.x).toBe(-40)
  boy.x = 345
  game.stage.step()
  expect(says.x + says.width / 2).toBeLessThan(351)
  boy.active = false
  game.stage.step()
  expect(says.visible).toBe(false)
  game.close()
})

it('who runs out of the picture takes it along, and brings it back', () => {
  const { game, boy, says } = open()
  const seen = [450, 300].map(x => {
    boy.x = x
    game.stage.step()
    return says.visible
  })
  expect(seen).toEqual([false, true])
  game.close()
})

it('it stays with his next look, wherever that stands', () => {
  const { game, boy, again, says } = open()
  boy.active = false
  again.active = true
  game.stage.step()
  expect(says.visible).toBe(true)
  expect(says.x).toBe(150)
  game.close()
})

it('where the level puts it, there it stays beside him', () => {
  const { game, boy, says } = open()
  says.at(0, 100)
  game.stage.step()
  boy.x += 20
  game.stage.step()
  expect(says.x).toBe(20)
  game.close()
})

it.each([
  ['cat', 40],
  ['', 0],
])('who speaks can be named: "%s"', (by, moved) => {
  const { game, cat, boy, says } = open(by)
  boy.x += 100
  cat.x += 40
  game.stage.step()
  expect(says.x).toBe(-100 + moved)
  game.close()
})

it('what is said in place of other words at the same moment opens the bubble once, and closes it', () => {
  const { game, says } = open()
  says.active = false
  for (const words of ['一个人扛不住！', '要两个一起拉！']) game.level.say(says, 1, words)
  game.stage.skip(0.5)
  expect(says.scaleX).toBe(1)
  expect(says.scaleY).toBe(1)
  expect(says.children[0]!.text).toBe('要两个一起拉！')
  game.stage.skip(1)
  expect(says.active).toBe(false)
  game.close()
})

it('fewer words make it smaller, and it stays near the speaker', () => {
  const { game, says } = open('girl', '这是很长很长的一句话')
  const right = () => {
    const [box] = says.look?.kind === 'shapes' ? says.look.shapes : []
    return box && 'box' in box ? [box.box[2], box.box[0] + box.box[2]] : []
  }
  const [width, end] = right()
  says.children[0]!.text = '短'
  game.stage.step()
  expect(right()).toEqual([110, end])
  expect(width).toBe(says.width)
  game.close()
})
