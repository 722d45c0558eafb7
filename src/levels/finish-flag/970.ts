import {
  bubble,
  drawing,
  FinishFlag,
  headArt,
  level,
  minds,
  moveTo,
  person,
  pic,
  picture,
  place,
  points,
  type Shape,
  scaleTo,
  swipe,
  v,
  wantsPull,
  wordsOf,
} from '../kit/index.ts'

/** The boy's neck at its full length. It is scaled up from 0. */
const neck: Shape[] = [
  { line: points('0,0 8,36 40,52 110,54 260,54'), stroke: '#dc9c73', width: 40 },
  { line: points('0,0 8,38 40,55 110,57 260,57'), stroke: '#eaa877', width: 32 },
]
const body: Shape[] = [
  { oval: [0, -104, 58, 10], fill: '#2b4a5a', alpha: 0.2 },
  ...[-22, 22].flatMap((x): Shape[] => [
    { box: [x - 14, -90, 28, 40], fill: '#2f8be6' },
    { box: [x - 20, -102, 40, 20], round: 10, fill: '#ffffff' },
  ]),
  { line: points('0,45 0,95'), stroke: '#eaa877', width: 34 },
  { box: [-56, -60, 112, 112], round: 36, fill: '#ffc93c' },
  { box: [-34, -60, 68, 66], round: 10, fill: '#2f8be6' },
  ...[-24, 24].map(
    (x): Shape => ({
      line: [
        [x, 0],
        [x * 1.1, 46],
      ],
      stroke: '#2f8be6',
      width: 12,
    }),
  ),
]

export default level(
  970,
  FinishFlag,
  {
    title: '帮助小雄考试及格！',
    nodes: {
      classroom: place('classroom'),
      girl: person('moli', { pose: 'hold', hold: 'pencil', face: 'read' }, 205, -190, 290, {
        button: ['onBtn', '1'],
        frames: [{ pose: 'hug', face: 'shock', hold: 'nothing' }],
      }),
      neckNode: drawing(neck, -215, -190, [0, 0], { scaleX: 0 }),
      '#body': drawing(body, -215, -235, [0, 0]),
      '#desks': [-215, 205].map(x => pic('school-desk', x, -320, 220)),
      '#papers': [pic('paper-sheet', -215, -268, 84), pic('test-sheet-full', 205, -262, 96)],
      head: pic(headArt('tiedan', 'think'), -215, -72, 190, {
        z: 1,
        area: [190, 270],
        frames: [picture(headArt('tiedan', 'stars'), 190)],
      }),
      clock: pic('alarm-clock', 10, -385, 90, { button: ['onBtn', '1'] }),
      says: bubble('就差一点点……', -180, 88, { by: 'head', size: 28 }),
    },
    hint: '他脖子要是再长一点就好了。',
    answer: '在他的头上往右划，脖子就伸过去了。（平时可不许学！）',
    caption: '老师：及格了。脖子收回来，重考。',
    solve: (f, n) => f.swipe(n.head, 90, 0),
    fail: (f, n) => f.tap(n.girl),
  },
  (l, n) => {
    const { head, neckNode } = n
    minds(l, n.girl, '吓得我写歪了！')
    l.onWrong(() => {
      n.girl.frame(1)
      l.after(1.8, () => l.isEnd || n.girl.frame(0))
    })
    swipe(l, head, 40, direction => direction === 'right' && l.solve())
    wantsPull(l, head)
    for (const wrong of [n.girl, n.clock]) swipe(l, wrong, 40, direction => direction === 'right' && l.wrongOn(wrong))
    l.onRight = () => {
      l.sound('boing')
      head.run(moveTo(22, -95, 0.4))
      neckNode.run(scaleTo(1, 0.4))
      l.after(0.5, () => {
        head.frame(1)
        n.girl.frame(1)
        wordsOf(n.says).text = '原来选C！'
        l.playRightAction(l.root, v(20, -280))
      })
    }
  },
)
