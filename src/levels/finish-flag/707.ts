import {
  aboveCounter,
  bubble,
  counterPanel,
  counting,
  FinishFlag,
  level,
  moveTo,
  person,
  pic,
  place,
  scaleTo,
  text,
  v,
  wordsOf,
} from '../kit/index.ts'

/** Places of the cakes in the heap, in such an order that neighbours are of different kinds. */
const heap = [
  v(90, 112),
  v(170, 118),
  v(45, 52),
  v(125, 58),
  v(210, 56),
  v(0, -12),
  // The last cake in this list lies in front of this one, and hides it until it is taken away.
  v(88, -26),
  v(165, -10),
  v(245, -12),
  v(88, -30),
]
const kinds = ['#ffffff', '#ffb3c4', '#c79a78']

export default level(
  707,
  FinishFlag,
  {
    title: '数数有几块蛋糕。',
    nodes: {
      party: place('table-top'),
      coinArray: heap.map(({ x, y }, i) =>
        pic('shortcake', x, y, 110, {
          tint: kinds[i % 3],
          offstage: i === 6,
          children: { '#num': text('', 0, 62, 40, { outline: '#ffffff' }) },
        }),
      ),
      boy: person('pangpang', { pose: 'raise', face: 'stars' }, -230, 10, 250, { frames: [{ pose: 'hips', face: 'laugh' }] }),
      says: bubble('九块？', -222, 170, { size: 28, width: 164, wrong: '越数越饿！' }),
      panel: counterPanel(),
    },
    hint: '堆在一起的，把它们分开再数。',
    answer: '把蛋糕一块块拖开数，一共10块：按到10，再点“确定”。',
    caption: '数完还剩九块，别问为什么。',
    ...counting(10, 6),
  },
  (l, n) => {
    l.counter(n.resultLabel, 10)
    for (const node of n.coinArray) l.drag(node, { top: true, bounds: aboveCounter, drop: () => l.clickMusic() })
    const eatOne = () => {
      l.sound('eat')
      n.coinArray[9]!.part('#num').active = false
      n.coinArray[9]!.run(moveTo(n.boy.x, n.boy.y + 30, 0.2), scaleTo(0, 0.2))
    }
    l.onRight = answerBox => {
      n.boy.frame(1)
      n.coinArray.forEach((node, i) => {
        l.after(0.15 * i, () => node.run(moveTo((i % 5) * 89 - 72, i < 5 ? 90 : -60, 0.1)))
        l.after(0.15 * i + 0.12, () => {
          node.part('#num').text = String(i + 1)
          l.clickMusic()
        })
      })
      l.after(1.9, () => {
        wordsOf(n.says).text = '十块！'
        l.playRightAction(answerBox, v(0, -100))
        l.after(0.6, eatOne)
      })
    }
  },
)
