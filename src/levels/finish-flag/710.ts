import {
  bounceOut,
  bubble,
  counterPanel,
  drawing,
  enterCount,
  FinishFlag,
  jumpBy,
  level,
  moveTo,
  onAnyGesture,
  par,
  person,
  pic,
  place,
  points,
  type Shape,
  scaleTo,
  text,
  turnBy,
  v,
  wordsOf,
} from '../kit/index.ts'

/** Where the sweets lie once the jar is broken. */
const HEAP = points('-27,0 75,0 -55,-55 24,0 98,-55 -4,-55 47,-55 130,-15')
const GLASS = '#bfe6f7'
const label: readonly Shape[] = [
  { box: [-112, -62, 224, 118], round: 14, fill: '#ffffff' },
  { box: [-102, -52, 204, 98], round: 10, fill: '#ff9db0' },
]
const lid: readonly Shape[] = [
  { box: [-92, 108, 184, 44], round: 14, fill: '#f2625a' },
  { box: [-92, 108, 184, 14], round: 7, fill: '#c9485b' },
]

const crack = (line: string) => drawing([{ line: points(line), stroke: '#6fa9c4', width: 6 }], 0, 0, [0, 0])

export default level(
  710,
  FinishFlag,
  {
    title: '罐子里有几颗糖？',
    nodes: {
      room: place('table-top'),
      panel: counterPanel(),
      jarNode1: drawing(
        [{ outline: points('-130,-90 130,-90 130,-20 92,-52 50,-22 6,-58 -44,-24 -90,-54 -130,-22'), fill: GLASS }],
        60,
        10,
        [260, 250],
        { hidden: true, opacity: 170 },
      ),
      sweets: [
        [-50, 75],
        [40, 78],
        [-62, 18],
        [2, 22],
        [64, 14],
        [-58, -45],
        [8, -42],
        [66, -48],
      ].map(([x, y]) => pic('candy', 60 + x!, 10 + y!, 68)),
      jarNode2: drawing(
        [{ outline: points('-130,100 130,100 130,10 92,-16 50,12 6,-20 -44,10 -90,-18 -130,8'), fill: GLASS }, ...lid],
        60,
        10,
        [260, 250],
        { hidden: true, opacity: 210 },
      ),
      jarNode: drawing(
        [{ box: [-130, -90, 260, 205], round: 34, fill: GLASS, alpha: 0.55 }, ...lid, ...label],
        60,
        10,
        [260, 250],
        {
          button: ['clickBtn'],
          children: {
            '#words': text('糖', 0, -3, 70),
            cracks: [crack('66,106 84,86 76,74 104,60'), crack('104,60 122,34 114,-6 126,-40'), crack('-84,-64 -98,-76 -72,-88')],
          },
        },
      ),
      girl: person('xiaohong', { pose: 'think' }, -222, -65, 250, { frames: [{ pose: 'cheer' }] }),
      says: bubble('叮！敲着真响', -215, 130, { size: 28, wrong: '答错没糖吃！' }),
    },
    hint: '看不清？敲一敲罐子，多敲几下。',
    answer: '敲罐子三下，罐子碎了，一共8颗：按到8，再点“确定”。',
    caption: '糖没少，罐子没了。',
    solve(f, n) {
      for (let i = 0; i < 3 && n.jarNode.active; i++) f.tap(n.jarNode)
      enterCount(f, n, 8)
    },
    fail: (f, n) => enterCount(f, n, 5),
  },
  (l, n) => {
    let taps = 0
    onAnyGesture(l, n.jarNode)
    const smash = () => {
      l.sound('smash')
      n.jarNode.active = false
      n.jarNode1.active = true
      n.jarNode2.active = true
      for (const [i, sweet] of n.sweets.entries()) sweet.run(moveTo(...HEAP[i]!, 0.3, bounceOut))
      n.jarNode2.run(par(jumpBy(212, -70, 0.5, { height: 100 }), turnBy(641, 0.5), scaleTo(0.65, 0.5)))
    }
    for (const later of n.cracks.slice(1)) later.active = false
    l.counter(n.resultLabel, 8)
    l.onRight = answerBox => {
      const whole = n.jarNode.active
      if (whole) smash()
      l.after(whole ? 0.5 : 0, () => {
        n.girl.frame(1)
        wordsOf(n.says).text = '八颗！'
        l.sound('yummy')
        l.playRightAction(answerBox, v(0, -100))
      })
    }
    return {
      clickBtn() {
        if (l.isEnd) return
        l.clickMusic()
        taps++
        if (taps < 3) {
          l.sound('glass')
          n.cracks[taps]!.active = true
          return n.jarNode.run(l.shake(1, { distance: 8, seconds: 0.1 }))
        }
        smash()
      },
    }
  },
)
