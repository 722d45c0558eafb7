/** Tests that a level can still be solved after a wrong or early drop. */
import { expect, it } from 'vitest'
import type { Node } from '../../../engine/index.ts'
import picnic from '../../click-event/1292.ts'
import words from '../../click-event/1303.ts'
import coats from '../../click-event/1310.ts'
import rapper from '../../click-event/1316.ts'
import fireworks from '../../click-event/1319.ts'
import race from '../../click-event/1357.ts'
import seat from '../../click-event/1396.ts'
import noise from '../../click-event/1397.ts'
import type { LevelFile } from '../file.ts'
import type { Finger } from '../test/finger.ts'
import { play } from '../test/play.ts'

type Things =
  | 'food'
  | 'bag1'
  | 'human'
  | 'dialog1'
  | 'hairClasp'
  | 'match1'
  | 'match2'
  | 'matchBox'
  | 'desk2'
  | 'dish2'
  | 'admissionTicket1'
  | 'girl'
type Play = (f: Finger, n: Record<Things, Node> & Record<'hers' | 'pupils' | 'dialogs', Node[]>) => void

/** Each case plays `run`, which costs `wrong` wrong answers; the solution still works afterwards. */
const cases: readonly [name: string, file: LevelFile, wrong: number, run: Play][] = [
  [
    'a bag with one thing inside keeps it',
    picnic,
    1,
    (f, n) => {
      f.drag(n.food, n.bag1)
      f.wait(0.6)
      f.drag(n.bag1, n.human)
    },
  ],
  ['words pulled too little go home', words, 0, (f, n) => f.swipe(n.dialog1.children[0]!, 0, -30)],
  ['words pulled sideways stay where they are', words, 0, (f, n) => f.swipe(n.dialog1.children[0]!, 60, 0)],
  ['before anybody is loud, a tap on a pupil is only early', noise, 0, (f, n) => f.tap(n.pupils[0]!)],
  [
    'a pupil who sits still is none to be calmed',
    noise,
    1,
    (f, n) => {
      f.wait(1)
      f.tap(n.pupils[n.dialogs.findIndex(node => !node.active)]!)
    },
  ],
  [
    'taking her last dumpling, too, is wrong',
    race,
    1,
    (f, n) => {
      for (const node of n.hers) f.drag(node, n.dish2)
    },
  ],
  ['a hair clasp let go early is no mistake', rapper, 0, (f, n) => f.swipe(n.hairClasp, 120, 0)],
  [
    'a lit match let go over bare snow burns on',
    fireworks,
    0,
    (f, n) => {
      f.drag(n.match1, n.matchBox)
      f.wait(0.5)
      f.drag(n.match2, [-250, 100])
    },
  ],
  ['a match is nothing for a child', fireworks, 1, (f, n) => f.drag(n.match1, n.girl)],
  ['a seat is a guess before the ticket is read', seat, 1, (f, n) => f.tap(n.desk2)],
  ['a ticket let go early is no mistake', seat, 0, (f, n) => f.swipe(n.admissionTicket1, 60, 0)],
]

it.each(cases)('%s', (_name, file, wrong, run) => {
  const game = play(file)
  run(game.finger, game.nodes as never)
  game.finger.wait(1)
  expect(game.count('wrong')).toBe(wrong)
  game.file.solve(game.finger, game.nodes)
  game.stage.skip(30, () => game.count('game_success2') > 0)
  expect(game.count('game_success2')).toBe(1)
  expect(game.count('wrong')).toBe(wrong)
  game.close()
})

it('whoever packs fast may hand over the bag while the last thing still flies into it', () => {
  const game = play<Record<'food' | 'book' | 'bag1' | 'human', Node>>(picnic)
  const { food, book, bag1, human } = game.nodes
  game.finger.drag(food, bag1)
  game.finger.drag(book, bag1)
  game.finger.drag(bag1, human)
  expect(game.level.isEnd).toBe(true)
  game.close()
})

it.each([
  ['cloth2', 60, true],
  ['cloth2', 61, false],
  ['cloth3', 60, true],
  ['cloth3', 61, false],
] as const)('%s pulled %i px away: stays %s, and costs nothing', (name, distance, stays) => {
  const game = play(coats)
  const coat = game.nodes[name as never] as Node
  game.finger.swipe(coat, 0, distance)
  game.stage.skip(1)
  expect(coat.active).toBe(stays)
  expect(game.count('wrong')).toBe(0)
  game.close()
})
