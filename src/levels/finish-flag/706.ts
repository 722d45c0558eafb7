import {
  bubble,
  counterPanel,
  counting,
  drawing,
  FinishFlag,
  fadeOut,
  level,
  minds,
  moveBy,
  par,
  person,
  pic,
  place,
  type Shape,
  v,
  wordsOf,
} from '../kit/index.ts'

const spots: { readonly [points: number]: readonly (readonly [number, number])[] } = {
  1: [[0, 0]],
  5: [
    [-26, 26],
    [26, 26],
    [0, 0],
    [-26, -26],
    [26, -26],
  ],
  6: [
    [-26, 26],
    [26, 26],
    [-26, 0],
    [26, 0],
    [-26, -26],
    [26, -26],
  ],
}
const die = (points: 1 | 5 | 6, x: number, y: number, angle: number) =>
  drawing(
    [
      { box: [-50, -54, 100, 100], round: 18, fill: '#d5d8e6' },
      { box: [-50, -48, 100, 96], round: 18, fill: '#ffffff' },
      ...spots[points]!.map(
        ([px, py]): Shape => ({ circle: [px, py, points === 1 ? 15 : 9], fill: points === 1 ? '#f4454f' : '#4a3426' }),
      ),
    ],
    x,
    y,
    [100, 100],
    { angle },
  )

export default level(
  706,
  FinishFlag,
  {
    title: '杯子下面一共几点？',
    nodes: {
      table: place('plain-green'),
      '#dice': [die(6, 28, -50, -8), die(5, 134, -50, 6), die(1, 80, 50, 5)],
      cup: pic('dice-cup', 80, 35, 350),
      granny: person('granny', { pose: 'hips', face: 'smirk' }, -225, -20, 270, { frames: [{ pose: 'hug', face: 'shock' }] }),
      says: bubble('猜，不许偷看', -190, 165, { size: 30 }),
      panel: counterPanel(),
    },
    hint: '规矩是她定的，杯子可没粘在桌上。',
    answer: '把杯子拖开，6+5+1=12：按到12，再点“确定”。',
    caption: '奶奶：现在的小孩，手真快。',
    ...counting(12, 6),
  },
  (l, n) => {
    l.counter(n.resultLabel, 12)
    minds(l, n.granny, '奶奶赢啦！')
    l.drag(n.cup, {
      drop({ travelled }) {
        if (travelled > 1) l.clickMusic()
      },
    })
    l.onRight = answerBox =>
      l.uncover(n.cup, par(moveBy(0, 200, 0.3), fadeOut(0.3)), () => {
        n.granny.frame(1)
        l.sound('surprise')
        wordsOf(n.says).text = '你偷看了！'
        l.playRightAction(answerBox, v(0, -100))
      })
  },
)
