/** Tests how characters are moved, and which random letters are dealt. */
import { expect, it } from 'vitest'
import { person } from '../../../art/scene.ts'
import type { Node } from '../../../engine/index.ts'
import { pictureName } from '../scene/looks.ts'
import { bubble } from '../scene/speech.ts'
import { wordsOf } from '../scene/tiles.ts'
import { noTexts, play } from '../test/play.ts'
import { RUDE } from './randomLetters.ts'
import { speller } from './speller.ts'

const scene = {}

it('characters are carried into the row, and go back at a touch', () => {
  const game = play<Record<'items' | 'blanks', Node[]>>(
    speller(1, { ...noTexts, scene, picture: {}, word: '雪人', spare: '冰火' }),
  )
  const { items, blanks } = game.nodes
  game.finger.drag(items[2]!, blanks[0]!)
  game.finger.tap(blanks[0]!)
  for (const i of [0, 1]) game.finger.drag(items[i]!, blanks[i]!)
  game.stage.skip(5)
  expect(game.count('game_success1')).toBe(1)
  expect(game.count('wrong')).toBe(0)
  game.close()
})

it.each(['duck', 'egg', 'moon'])('random letters fill all tiles, and no swear word can be laid beside %s', word => {
  const file = speller(1, { ...noTexts, scene, picture: {}, word })
  for (let seed = 1; seed <= 100; seed++) {
    const game = play<Record<'items', Node[]>>(file, { seed })
    const { items } = game.nodes
    const letters = items.map(item => wordsOf(item).text)
    expect(letters.join('')).toMatch(/^[a-z]{10}$/)
    const count = (some: readonly string[], letter: string) => some.filter(other => other === letter).length
    const canLay = (rude: string) => [...rude].every(letter => count(letters, letter) >= count([...rude], letter))
    expect(RUDE.filter(canLay)).toEqual([])
    game.close()
  }
})

it('a finger that came down before the tiles were dealt anew types nothing, the next one does', () => {
  const game = play<Record<'items' | 'blanks', Node[]>>(
    speller(1, { ...noTexts, scene, picture: {}, word: '雪人', spare: '冰火' }),
  )
  const { items, blanks } = game.nodes
  for (const i of [2, 3]) game.finger.tap(items[i]!)
  game.stage.skip(0.3)
  const lift = game.finger.press(items[0]!)
  game.stage.skip(0.5)
  lift()
  const filled = () => blanks.filter(blank => blank.children.length > 1).length
  expect(filled()).toBe(0)
  game.finger.tap(items[0]!)
  expect(filled()).toBe(1)
  game.close()
})

it('whoever stands by is dismayed at a wrong word and says so, for a moment', () => {
  const friend = person('xiaoming', { pose: 'point' }, 0, 0, 200, { frames: [{ pose: 'cheer' }] })
  const game = play<Record<'items', Node[]> & Record<'friend' | 'says', Node>>(
    speller(1, {
      ...noTexts,
      scene: { friend, says: bubble('好冷！', 0, 0, { wrong: '冻住了' }) },
      picture: {},
      word: '雪人',
      spare: '冰火',
    }),
  )
  const { items, friend: boy, says } = game.nodes
  const usual = pictureName(boy)
  for (const i of [2, 3]) game.finger.tap(items[i]!)
  expect(pictureName(boy)).toBe('person/xiaoming/point/worried')
  expect(wordsOf(says).text).toBe('冻住了')
  game.stage.skip(2)
  expect(pictureName(boy)).toBe(usual)
  expect(wordsOf(says).text).toBe('好冷！')
  game.close()
})
