/** The matchmaking screen: three opponents are found, one after the other. */
import { INK, PAPER, SOFT_INK } from '../../art/palette.ts'
import { area, box, group, pic, picture, text } from '../../art/scene.ts'
import { card, ribbon, shine } from '../../art/ui/index.ts'
import { GameData, MatchTips, MyConstans } from '../../data/index.ts'
import { anyOf, backOut, build, forever, moveTo, random, type Shape, scaleTo, sineInOut, turnBy } from '../../engine/index.ts'
import { column } from '../../engine/ui/column.ts'
import { common, gameEvents, statsCtl } from '../../framework/index.ts'
import { view } from '../../shell/view.ts'
import { MatchStatusLayout, statusRow } from '../play/levelStatus.ts'
import { nodeMaps, scroll, WINDOW } from '../play/matchMap.ts'
import { figureOf, headOf } from '../play/racers.ts'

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
  card(
    { x: -264 + 176 * index, ...SLOT },
    {
      '#back': back(EMPTY),
      '#shadow': pic('bust-in-silhouette', 0, 22, 160, { opacity: 90 }),
      '#question': text('?', 0, 36, 84, { colour: PAPER, outline: '#9fb6c4', outlineWidth: 10 }),
    },
    { fill: '#eef4f7', setUp: rows.place('players') },
  )

const label = (words: string) => ({
  'Label Name': text(words, 0, -109, 26, { align: 'center', lineHeight: 27, outlineWidth: 0 }),
})

/** Seconds after which each of the three rivals joins. */
function joiningTimes() {
  const about = (seconds: number) => seconds + 0.2 * random.next()
  const first = about(0.3)
  const second = first + about(0.3)
  return [first, second, first + second + about(0.2)]
}

export default view(
  'game_match',
  {
    rays: shine(0, 180, 2000, '#a6e0f8'),
    '#title': ribbon('正在寻找对手', 0, 0, {
      width: 500,
      size: 62,
      setUp: rows.place('title', (node, { bottom }) => void (node.y = bottom + 63)),
    }),
    '#map': box(
      0,
      0,
      ...WINDOW,
      { mask: { shapes: [window] }, setUp: rows.place('map') },
      {
        '#strips': group(-147, 0, { nodeMaps }),
        nodeMagnifier: group(0, 0, {
          found: pic(headOf(1), 0, 0, 130, { mask: { shapes: [{ circle: [0, 0, 82] }] } }),
          '#glass': pic('magnifier', 22, -34, 280),
        }),
      },
    ),
    '#frame': box(0, 0, ...WINDOW, { line: INK, lineWidth: 5, round: 40, setUp: rows.place('map') }),
    nodeMatch: [slot(0), slot(1), slot(2), slot(3)],
    '#goal': card(
      { width: 684, height: 170 },
      { labelChallengeLevel: text('', 0, 46, 42, { outlineWidth: 0 }), nodeLevelStatus: area(0, -26, 0, 0) },
      { fill: '#fff6dc', round: 36, setUp: rows.place('goal') },
    ),
    labelTips: text('', 20, 0, 30, { colour: SOFT_INK, outline: '#c9ecfb', outlineWidth: 6, setUp: rows.place('tip') }),
    bulb: pic('light-bulb', -300, 0, 50, { setUp: rows.place('tip') }),
  },
  (v, n) => {
    const game = GameData.GetInstance()
    const names = [game.getNickName(), ...game.getAiNames()]
    const play = game.getChallengePlayLevels()
    const last = game.getChallengeStartLevels() + game.getChallengeLevels().length
    n.labelChallengeLevel.text = play + 1 === last ? `挑战第${last}关` : `挑战${play + 1}-${last}关`
    n.labelTips.text = `温馨提示: ${anyOf(MatchTips)}`
    n.bulb.x = n.labelTips.x - n.labelTips.width / 2 - 34
    statusRow(n.nodeLevelStatus, play, { layout: MatchStatusLayout, stretch: 1.65, radius: 27 })

    n.rays.run(forever(turnBy(360, 60)))
    scroll(n.nodeMaps)
    n.nodeMagnifier.run(forever(...travels.map(([x, y]) => moveTo(x, y, 0.5, sineInOut))))
    let turn = 0
    v.node.every(0.25, () => n.found.show(picture(headOf((++turn % 3) + 1), 130)))

    const labels = n.nodeMatch.map((node, i) => build(label(i === 0 ? '自己' : '等待玩家\n加入'), node)['Label Name'])
    function join(index: number) {
      const node = n.nodeMatch[index]!
      labels[index]!.text = names[index] ?? ''
      node.child('#back')!.show(back(colours[index]!).look)
      for (const name of ['#shadow', '#question']) node.child(name)!.remove()
      const { figure } = build(
        { figure: pic(figureOf(index, index ? 'joins' : 'ready'), 0, 22, 160, { breathes: true, mask: cut }) },
        node,
      )
      figure.scale = 0
      figure.run(scaleTo(1, 0.3, backOut))
      node.run(scaleTo(1.08, 0.12), scaleTo(1, 0.15))
      if (index > 0) common.playEffect('pop')
    }
    join(0)
    const times = joiningTimes()
    for (const [i, seconds] of times.entries()) v.node.after(seconds, () => join(i + 1))
    v.node.after(times.at(-1)! + START_DELAY, () => {
      statsCtl.sendMsg('btn039')
      gameEvents.emit(MyConstans.msg.matchFinish)
    })
    statsCtl.sendMsg('btn038')
  },
)
