import {
  bubble,
  ClickEvent,
  fadeOut,
  isGivenAway,
  level,
  minds,
  moveBy,
  type Node,
  overTopOrBottom,
  par,
  person,
  pic,
  place,
  replies,
  starBurst,
  turnBy,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'
import { LEVEL_CARD } from '../levelCard.ts'

const LOW = -420
/** Things this near to the card's edge count as swept out. */
const isOut = (node: Node) => Math.abs(node.x) >= 351 - 1.5 * node.width || node.y < LOW || overTopOrBottom(node)

export default level(
  1353,
  ClickEvent,
  {
    title: '新年打扫房间！',
    nodes: {
      bg: place('new-year', { ground: -142 }),
      human: person('mother', { pose: 'hips' }, -190, -125, 300, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      chair: pic('school-chair', 130, -215, 190),
      shining: starBurst(140, -70),
      bird1: pic('crow', 140, -70, 150),
      bird2: pic('lucky-bird', 140, -70, 150, { hidden: true }),
      beak: pic('crow-beak', 62, -48, 58, { z: 1, area: [100, 100] }),
      bananerPeel: pic('banana-peel', -60, -380, 105, { z: 1 }),
      spitBall: pic('paper-ball', 90, -385, 90, { z: 1 }),
      dialog1: bubble('新年了！\n要除去不好的东西', -170, 95, { size: 28, by: 'human' }),
      croaks: bubble('倒霉，倒霉！', 165, 75, { size: 26, by: 'bird1' }),
      dialog2: bubble('新年好呀～', 165, 75, { size: 28, by: 'bird2', hidden: true }),
    },
    hint: '一样滑的，一样脏的，还有一张乌鸦嘴。',
    answer: '把香蕉皮和纸团拖到画面边上扔掉，再把乌鸦的嘴拉下来。',
    caption: '妈妈：儿子！收拾完去买年货！',
    solve(f, n) {
      for (const node of [n.bananerPeel, n.spitBall, n.beak]) if (node.active) f.drag(node, [310, node.y])
    },
    fail: (f, n) => f.tap(n.chair),
  },
  (l, n) => {
    const { beak, bird1, bird2 } = n
    const gone = new Set<Node>()
    l.tapWrong(n.human, n.chair)
    minds(l, n.human, '越扫越乱！')
    replies(l, n.human, '我是坏东西？')
    l.tap(bird1, () => l.sound('crow'))
    // The bird stays, but its beak can be pulled off.
    bird1.on('up', () => {
      if (!l.ignoresTouches) wiggle(beak)
    })
    const leaves = (node: Node) => {
      gone.add(node)
      l.isEnd = gone.size === 3
    }
    for (const node of [n.bananerPeel, n.spitBall]) {
      l.drag(node, {
        // Rubbish is thrown out at the card's very edge.
        bounds: LEVEL_CARD,
        gate: () => !gone.has(node),
        grab: () => l.clickMusic(),
        drop({ nudged }) {
          // Handing the rubbish to somebody is wrong.
          if (!isOut(node)) return l.miss(node, { wrong: !nudged && isGivenAway(l, node) })
          leaves(node)
          l.sound('swish')
          node.run(par(moveBy(Math.sign(node.x) * 200, 0, 0.2), turnBy(360, 0.2), fadeOut(0.2)))
          l.after(0.25, () => taken(node))
        },
      })
    }
    l.pullAway(beak, 30, { missFree: true, taken: () => leaves(beak), gone: () => taken(beak) })

    function taken(node: Node) {
      node.active = false
      if (node === beak) {
        l.swap(bird1, bird2)
        n.croaks.active = false
        n.shining.active = true
        l.sound('flyin')
      }
      if (n.bananerPeel.active || n.spitBall.active || beak.active) return
      l.pop(n.dialog2)
      n.human.frame(1)
      wordsOf(n.dialog1).text = '这才像过年！'
      l.at({
        0.3: () => bird2.run(l.hop(2)),
        1: () => l.playRightAction(l.root, v(0, -365)),
      })
    }
  },
)
