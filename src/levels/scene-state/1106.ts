import {
  area,
  box,
  bubble,
  call,
  distanceFromHome,
  group,
  leadsTo,
  level,
  minds,
  moveBy,
  moveTo,
  onAnyGesture,
  par,
  person,
  pic,
  replies,
  rightMark,
  SceneState,
  text,
  turnBy,
} from '../kit/index.ts'
import { LEVEL_CARD } from '../levelCard.ts'

const DEEPEST = 1100
const waters = ['#8fdcf2', '#5fc0e8', '#3f9bd6', '#2f77bb', '#28559a', '#213c78', '#213c78', '#213c78']
const white = { colour: '#fffdf5', outline: '#28559a', outlineWidth: 6 }
const depth = (metres: number, y: number) => text(`—${metres}米`, 265, y, 34, white)
const note = (words: string, y: number) => text(words, -215, y, 27, white)
/** How far the submarine sinks at the first dive and from the fifth on; in between only the scale moves. */
const sinksAt = (dive: number) => {
  if (dive === 1) return 200
  return dive >= 5 ? 100 : 0
}
const button = { line: '#fffdf5', lineWidth: 6, round: 28 }

export default level(
  1106,
  SceneState,
  {
    title: '让潜艇突破7000米！',
    nodes: {
      maskNode: area(0, -55, 702, 790, {
        mask: { shapes: [{ box: [-351, -900, 702, 1295] }] },
        children: {
          bgNode: group(0, 0, {
            children: {
              '#sky': box(0, 290, 702, 220, { fill: '#e2f5ff' }),
              '#waters': waters.map((fill, i) => box(0, 45 - i * 280, 702, 282, { fill })),
              '#depths': [
                depth(40, 0),
                depth(500, -300),
                depth(1000, -600),
                depth(3700, -920),
                depth(7000, -1350),
                depth(7062, -1430),
              ],
              diver: person('diver', { pose: 'swim' }, -215, 45, 150, { button: ['onBtn', '1'] }),
              '#whale': pic('spouting-whale', -215, -560, 190),
              '#ship': pic('ship', -215, -880, 190, { angle: 24 }),
              '#notes': [note('潜水员下潜深度', -50), note('鲸鱼下潜深度', -680), note('泰坦尼克号下沉深度', -1000)],
              octopus: pic('octopus', -230, -1340, 150),
              welcome: bubble('稀客呀！', -190, -1210, { hidden: true, tail: -1 }),
            },
          }),
          submarineNode: pic('submarine', 20, 150, 170),
        },
      }),
      goBtnNode2: box(52, -390, 262, 94, {
        ...button,
        fill: '#f2625a',
        line: '#f2625a',
        angle: 6,
        offstage: true,
        children: { '#label': text('超级下潜', 0, 0, 44) },
      }),
      goBtnNode1: box(40, -385, 262, 98, { ...button, fill: '#2f8be6', children: { '#label': text('下潜', 0, 0, 48) } }),
      rightNode: rightMark(60, -60),
    },
    hint: '这个按钮只能潜到这儿。它底下会不会压着什么？',
    answer: '把“下潜”按钮拖开，点下面藏着的“超级下潜”。',
    caption: '章鱼：握个手？我有八只，慢慢来。',
    solve(f, n) {
      if (n.goBtnNode1.active) f.drag(n.goBtnNode1, [150, -250])
      f.tap(n.goBtnNode2)
    },
    fail: (f, n) => f.tap(n.diver),
  },
  (l, n) => {
    const { bgNode: scale, submarineNode: submarine, goBtnNode1: dive, goBtnNode2: superDive } = n
    let count = 0
    l.drag(dive, {
      slop: 12,
      // Exactly to the card's edge: only there is it far enough away.
      bounds: LEVEL_CARD,
      move() {
        if (distanceFromHome(l, dive) <= 50) return
        dive.active = false
        l.clickMusic()
      },
      drop({ tapped }) {
        if (tapped) goDown()
      },
    })
    leadsTo(l, submarine, dive)
    replies(l, n.diver, '我只能潜40米！')
    minds(l, n.octopus, '慢走，不送！')
    onAnyGesture(l, superDive, () => {
      l.isEnd = true
      superDive.active = false
      l.sound('bubble')
      const seconds = Math.max(0.6, (DEEPEST - scale.y) / 600)
      scale.run(moveTo(0, DEEPEST, seconds))
      submarine.run(par(moveTo(submarine.x, -300, seconds), turnBy(12, seconds)), turnBy(-12, 0.1))
      l.after(seconds + 0.1, () => {
        l.say(n.welcome)
        n.octopus.run(l.hop(2, { height: 30, silent: true }))
      })
      l.after(seconds + 0.8, () => l.playRightAction())
    })

    function goDown() {
      count++
      l.sound('bubble')
      l.isPlaying = true
      const rise = count > 1 ? Math.min(300, DEEPEST - scale.y) : 0
      const sink = sinksAt(count)
      scale.run(moveBy(0, rise, 0.5))
      submarine.run(moveBy(0, -sink, 0.5))
      l.after(0.5, () => {
        if (count < 6) {
          l.isPlaying = false
          return
        }
        l.wrongOn(submarine)
        submarine.run(
          moveBy(0, sink, 0.5),
          call(() => {
            l.isPlaying = false
          }),
        )
      })
    }
  },
)
