import {
  box,
  bubble,
  counterPanel,
  counting,
  drawing,
  FinishFlag,
  group,
  level,
  person,
  pic,
  place,
  points,
  text,
  v,
  wordsOf,
} from '../kit/index.ts'

const hand = { fill: '#3d3a52', round: 7, anchor: [0.5, 0] } as const

const digits = [
  ['12', 0, 72],
  ['3', 72, 4],
  ['6', 0, -64],
  ['9', -72, 4],
] as const
const numerals = digits.map(([digit, x, y]) => text(digit, x, y, 38, { outlineWidth: 0 }))
/** Reflections on the glass. */
const shine = [
  { line: points('-70,60 -10,135'), stroke: '#ffffffcc', width: 14 },
  { line: points('-72,20 -36,66'), stroke: '#ffffffcc', width: 9 },
  { line: points('150,-105 212,-30'), stroke: '#ffffffcc', width: 14 },
]

export default level(
  531,
  FinishFlag,
  {
    title: '现在几点了？',
    nodes: {
      bathroom: place('bathroom', { ground: -130 }),
      '#frame': box(70, 15, 340, 300, { fill: '#d9f1fb', line: '#ffffff', lineWidth: 16, round: 30 }),
      clock: group(70, 15, {
        scaleX: -1,
        children: {
          '#face': pic('clock-face', 0, 0, 240),
          '#dial': drawing([{ circle: [0, 4, 95], fill: '#ffffff' }], 0, 0, [0, 0]),
          '#digits': numerals,
          '#hour': box(0, 4, 14, 38, { ...hand, angle: -90 }),
          '#minute': box(0, 4, 10, 54, hand),
        },
      }),
      '#shine': drawing(shine, 0, 0, [0, 0]),
      boy: person('xiaoming', { pose: 'think' }, -210, -60, 250, { frames: [{ pose: 'run', face: 'shock' }] }),
      says: bubble('三点？还早', -225, 140, { size: 26, wrong: '钟听笑了！' }),
      panel: counterPanel(),
    },
    hint: '这个钟是在镜子里看见的。',
    answer: '镜子里左右相反，其实是9点：按到9，再点“确定”。',
    caption: '小明：妈！我迟到了！',
    ...counting(9, 3),
  },
  (l, n) => {
    l.counter(n.resultLabel, 9)
    l.onRight = answerBox => {
      n.clock.scaleX = 1
      n.boy.frame(1)
      l.sound('alarm')
      wordsOf(n.says).text = '迟到啦！'
      l.playRightAction(answerBox, v(0, -100))
    }
  },
)
