/** The matchmaking screen: three opponents are found, one after the other. */
import { INK, PAPER, SOFT_INK } from '../../art/palette.ts'
import { area, box, group, pic, text } from '../../art/scene.ts'
import { card, ribbon, shine } from '../../art/ui/index.ts'
import { GameData, MatchTips, MyConstans } from '../../data/index.ts'
import {
  anyOf,
  backOut,
  build,
  forever,
  moveTo,
  type Node,
  type NodesOf,
  random,
  type Shape,
  scaleTo,
  sineInOut,
  turnBy,
} from '../../engine/index.ts'
import { column } from '../../engine/ui/column.ts'
import { common, gameEvents, statsCtl } from '../../framework/index.ts'
import { view } from '../../shell/view.ts'
import { MatchStatusLayout, statusRow } from '../play/levelStatus.ts'
import { nodeMaps, scroll, WINDOW } from '../play/matchMap.ts'
import { figureOf, headOf } from '../play/racers.ts'

const game = GameData.GetInstance()
const rows = column({
  title: { height: 250, grow: 2 },
  map: { height: 400, grow: 2 },
  players: { height: 320, grow: 1 },
  goal: { height: 200, grow: 1 },
  tip: { height: 164, grow: 1 },
})
const SLOT = { width: 162, height: 276 }
const EMPTY = '#d5e4ec'
const colours = ['#ffe08a', '#ffd0da', '#c8f0d4', '#d9ccf5']
const window: Shape = { box: [-WINDOW[0] / 2, -WINDOW[1] / 2, ...WINDOW], round: 40 }
/** Points on the map between which the magnifier wanders. */
const travels = [
  [60, 40],
  [30, -20],
  [90, 10],
] as const
/** Seconds between the last opponent's arrival and the start of the race. */
const START_DELAY = 0.4

const BACK = [154, 214] as const
const back = (fill: string) => box(0, 27, ...BACK, { fill, round: 24 })
/** Mask for a racer's figure: clips what sticks out of the card behind it. */
const cut = { shapes: [{ box: [-BACK[0] / 2, 5 - BACK[1] / 2, ...BACK], round: 24 }] } as const
const slot = (index: number) =>
  card({
    x: -264 + 176 * index,
    ...SLOT,
    fill: '#eef4f7',
    setUp: rows.place('players'),
    children: {
      '#back': back(EMPTY),
      '#shadow': pic('bust-in-silhouette', 0, 22, 160, { opacity: 90 }),
      '#question': text('?', 0, 36, 84, { colour: PAPER, outline: '#9fb6c4', outlineWidth: 10 }),
    },
  })

const label = (words: string) => ({
  'Label Name': text(words, 0, -109, 26, { align: 'center', lineHeight: 27, outlineWidth: 0 }),
})

/** Seconds after which each of the three opponents joins. */
function joiningTimes() {
  const about = (seconds: number) => seconds + 0.2 * random.next()
  const first = about(0.3)
  const second = first + about(0.3)
  return [first, second, first + second + about(0.2)]
}

const scene = {
  rays: shine(0, 180, 2000, '#a6e0f8'),
  '#title': ribbon('正在寻找对手', 0, 0, {
    width: 500,
    size: 62,
    setUp: rows.place('title', (node, { bottom }) => node.set({ y: bottom + 63 })),
  }),
  '#map': box(0, 0, ...WINDOW, {
    mask: { shapes: [window] },
    setUp: rows.place('map'),
    children: {
      '#strips': group(-147, 0, { children: { nodeMaps } }),
      nodeMagnifier: group(0, 0, {
        children: {
          found: group(0, 0, { mask: { shapes: [{ circle: [0, 0, 82] }] } }),
          '#glass': pic('magnifier', 22, -34, 280),
        },
      }),
    },
  }),
  '#frame': box(0, 0, ...WINDOW, { line: INK, lineWidth: 5, round: 40, setUp: rows.place('map') }),
  nodeMatch: [slot(0), slot(1), slot(2), slot(3)],
  '#goal': card({
    width: 684,
    height: 170,
    fill: '#fff6dc',
    round: 36,
    setUp: rows.place('goal'),
    children: { labelChallengeLevel: text('', 0, 46, 42, { outlineWidth: 0 }), nodeLevelStatus: area(0, -26, 0, 0) },
  }),
  labelTips: text('', 20, 0, 30, { colour: SOFT_INK, outline: '#c9ecfb', outlineWidth: 6, setUp: rows.place('tip') }),
  bulb: pic('light-bulb', -300, 0, 50, { setUp: rows.place('tip') }),
}
type Nodes = NodesOf<typeof scene>

/** The levels ahead, and a word of advice. */
function showGoal({ labelChallengeLevel, nodeLevelStatus, labelTips, bulb }: Nodes) {
  const play = game.getChallengePlayLevels()
  const last = game.getChallengeStartLevels() + game.getChallengeLevels().length
  labelChallengeLevel.text = play + 1 === last ? `挑战第${last}关` : `挑战${play + 1}-${last}关`
  labelTips.text = `温馨提示: ${anyOf(MatchTips)}`
  bulb.x = labelTips.x - labelTips.width / 2 - 34
  statusRow(nodeLevelStatus, play, { layout: MatchStatusLayout, stretch: 1.65, radius: 27 })
}

/** The magnifier wanders over the map and finds one face after the other. */
function search({ rays, nodeMaps, nodeMagnifier, found }: Nodes) {
  rays.run(forever(turnBy(360, 60)))
  scroll(nodeMaps)
  nodeMagnifier.run(forever(...travels.map(([x, y]) => moveTo(x, y, 0.5, sineInOut))))
  // All three are there from the beginning, most of them unseen: else the lens would be empty until the next one has loaded.
  const { faces } = build({ faces: [1, 2, 3].map(racer => pic(headOf(racer), 0, 0, 130)) }, found)
  let turn = 0
  const findNext = () => {
    turn++
    for (const [i, face] of faces.entries()) face.opacity = i === turn % faces.length ? 255 : 0
  }
  findNext()
  found.every(0.25, findNext)
}

/** The racer's figure, unseen until he joins: so his picture is there by then. */
const figure = (racer: number) => ({
  figure: pic(figureOf(racer, racer ? 'joins' : 'ready'), 0, 22, 160, { breathes: true, mask: cut, scale: 0 }),
})

/** The racer with this number takes his place, the player himself being number 0. */
function join(slot: Node, racer: number, name = '') {
  slot.part('Label Name').text = name
  slot.part('#back').show(back(colours[racer]!).look)
  for (const node of ['#shadow', '#question']) slot.part(node).remove()
  slot.part('figure').run(scaleTo(1, 0.3, backOut))
  slot.run(scaleTo(1.08, 0.12), scaleTo(1, 0.15))
  if (racer > 0) common.playEffect('pop')
}

const matchView = view('game_match', scene, (v, n) => {
  showGoal(n)
  search(n)
  for (const [i, slot] of n.nodeMatch.entries()) build({ ...label(i === 0 ? '自己' : '等待玩家\n加入'), ...figure(i) }, slot)

  const names = [game.getNickName(), ...game.getAiNames()]
  join(n.nodeMatch[0]!, 0, names[0])
  const times = joiningTimes()
  for (const [i, seconds] of times.entries()) v.node.after(seconds, () => join(n.nodeMatch[i + 1]!, i + 1, names[i + 1]))
  v.node.after(times.at(-1)! + START_DELAY, () => {
    statsCtl.sendMsg('btn039')
    gameEvents.emit(MyConstans.msg.matchFinish)
  })
  statsCtl.sendMsg('btn038')
})

/** The player stands there from the first moment. */
export default { ...matchView, art: [...matchView.art, figureOf(0, 'ready')] }
