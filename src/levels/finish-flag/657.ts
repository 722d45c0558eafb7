import {
  box,
  bubble,
  counterPanel,
  counting,
  drawing,
  FinishFlag,
  group,
  level,
  minds,
  moveTo,
  person,
  pic,
  place,
  v,
  wordsOf,
} from '../kit/index.ts'

const candle = (x: number, y: number) => pic('birthday-candle', x, y, 84)
const VALANCE = `M360-140H-360V0${'q72 45 144 0'.repeat(5)}Z`
const [LOW, HIGH] = [-150, 40]

export default level(
  657,
  FinishFlag,
  {
    title: '生日快乐，他几岁了？',
    nodes: {
      party: place('party', { ground: -130 }),
      // Hides the disco ball, over which the question would lie.
      '#valance': drawing([{ path: VALANCE, fill: '#de7c7c', stroke: '#ffd98a', width: 8 }], 0, 218, [0, 0]),
      '#frame': box(90, 15, 390, 350, { fill: '#fffdf4', line: '#c98a4b', lineWidth: 12, round: 14 }),
      window: group(90, 15, {
        mask: { shapes: [{ box: [-185, -165, 370, 330] }] },
        children: {
          picture: pic('layer-cake', 0, HIGH, 330, {
            // The three upper ones leave the strawberry free.
            children: { '#lit': [-110, -58, -28, 52, 110].map(x => candle(x, Math.abs(x) > 60 ? 62 : 152)) },
          }),
        },
      }),
      boy: person('kid', { pose: 'shrug', face: 'smirk' }, -230, -20, 230, {
        button: ['clickMusic'],
        frames: [{ pose: 'cheer', face: 'laugh' }],
      }),
      says: bubble('照片没拍全！', -200, 165, { size: 30 }),
      panel: counterPanel(),
    },
    hint: '照片可以上下拖一拖，蜡烛不止这些。',
    answer: '把照片往下拖，数一数：5根蜡烛，5岁。按到5，再点“确定”。',
    caption: '摄影师也是五岁。',
    ...counting(5, 2),
  },
  (l, n) => {
    const { picture } = n
    l.counter(n.resultLabel, 5)
    minds(l, n.boy, '不给你蛋糕！')
    l.drag(picture, {
      moves: false,
      move({ dy }) {
        const y = picture.y + dy
        if (y >= LOW && y <= HIGH) picture.y = y
      },
    })
    l.onRight = answerBox => {
      picture.run(moveTo(0, -70, 0.3))
      l.after(0.3, () => {
        l.sound('cheer')
        n.boy.frame(1)
        wordsOf(n.says).text = '五岁啦！'
        l.playRightAction(answerBox, v(0, -100))
      })
    }
  },
)
