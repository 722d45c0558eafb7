import {
  area,
  bubble,
  denies,
  FinishFlag,
  fadeIn,
  fadeOut,
  group,
  level,
  person,
  pic,
  place,
  replies,
  scaleTo,
  v,
} from '../kit/index.ts'
import { rim } from '../kit/puzzles/magnifier.ts'

const LENS = 180
const seats = [
  [-215, -82],
  [0, -82],
  [215, -82],
  [-215, -302],
  [0, -302],
  [215, -302],
] as const
const pupils = ['doudou', 'moli', 'lele', 'xiaohong', 'yuanyuan', 'tiedan'] as const
const GUILTY = 4
const eating = { pose: 'read', face: 'full', hold: 'french-fries' } as const

export default level(
  1163,
  FinishFlag,
  {
    title: '抓到违纪的同学！',
    nodes: {
      room: place('plain-green'),
      pupils: seats.map(([x, y], i) =>
        person(pupils[i]!, { pose: 'read', hold: 'green-book' }, x, y, 215, { frames: i === GUILTY ? [eating] : [] }),
      ),
      hiddenLayer: area(0, -55, 702, 790, {
        mask: {},
        children: {
          '#light': place('plain-yellow'),
          '#truth': group(0, 55, {
            children: { p: seats.map(([x, y], i) => person(pupils[i]!, i === GUILTY ? eating : { pose: 'read' }, x, y, 215)) },
          }),
        },
      }),
      redCircle: pic('red-ring', seats[GUILTY][0], seats[GUILTY][1], 270, { opacity: 0, z: 4 }),
      says: bubble('就吃一根……', 0, -136, { size: 30, by: '', tail: 0, hidden: true, z: 4 }),
      lens: area(176, 126, LENS, LENS, { z: 5, children: { '#rim': rim(LENS, { blocks: true }) } }),
    },
    hint: '书本后面，有人在偷偷嚼东西。',
    answer: '把放大镜移到下排中间的同学身上再松手。',
    caption: '英语课本，薯条味的。',
    solve: (f, n) => f.drag(n.lens, n.redCircle),
    fail: (f, n) => f.tap(n.pupils[0]!),
  },
  (l, n) => {
    const look = () => {
      const { x, y } = n.hiddenLayer.fromWorld(n.lens.toWorld())
      n.hiddenLayer.mask = { shapes: [{ circle: [x, y, LENS / 2] }] }
    }
    look()
    l.drag(n.lens, {
      move: look,
      drop() {
        look()
        l.clickMusic()
        // Near enough for the lens to show the guilty pupil's full cheeks or snack.
        const near = Math.max(Math.abs(n.lens.x - n.redCircle.x), Math.abs(n.lens.y - n.redCircle.y - 10)) <= LENS * 0.62
        if (near) l.solve()
      },
    })
    const innocent = n.pupils.filter((_, i) => i !== GUILTY)
    for (const pupil of n.pupils) l.bothWays(n.lens, pupil)
    l.tapAlwaysCounts(...innocent)
    l.tapWrong(...innocent)
    for (const pupil of innocent) replies(l, pupil, '别挡我的光！')
    denies(l, n.pupils[GUILTY]!, '我在看书！')
    l.onRight = () => {
      l.sound('eat')
      const pupil = n.pupils[GUILTY]!
      pupil.frame(1)
      pupil.order = 3
      pupil.run(scaleTo(1.25, 0.3))
      n.hiddenLayer.active = false
      n.lens.run(fadeOut(0.3))
      n.redCircle.run(fadeIn(0.3))
      l.say(n.says)
      l.after(0.3, () => l.playRightAction(l.root, v(106, -385)))
    }
  },
)
