import { box, bubble, FinishFlag, level, liesOn, type Node, person, place, text, v, wordsOf } from '../kit/index.ts'

const colours = [
  ['#ffd1dc', '#f2625a'],
  ['#d4ecff', '#3a86bd'],
  ['#dcf5d0', '#4c9a3f'],
] as const
/** How much of the lower plate shows below the upper one. */
const STEP = 34
const names = ['全班第一', '全校第一', '全国第一']

export default level(
  593,
  FinishFlag,
  {
    title: '哪一个最厉害？',
    nodes: {
      stage: place('stage'),
      judge: person('host', { pose: 'shrug' }, 0, -250, 290, { frames: [{ pose: 'cheer' }] }),
      bagArray: names.map((name, i) =>
        box((i - 1) * 225, [70, 100, 70][i]!, 205, 110, {
          fill: colours[i]![0],
          line: colours[i]![1],
          lineWidth: 7,
          round: 24,
          z: 1,
          children: { '#name': text(name, 0, 0, 42) },
        }),
      ),
      says: bubble('一个不够看呀', 170, -65, { size: 28, wrong: '第一不单卖！' }),
    },
    hint: '三个第一，叠在一起是什么？',
    answer: '把三块牌子拖到一起，叠成一摞，就是最厉害的。',
    caption: '三冠王：麻烦让一让。',
    solve(f, n) {
      f.drag(n.bagArray[0]!, n.bagArray[1]!)
      f.drag(n.bagArray[2]!, n.bagArray[1]!)
    },
    fail: (f, n) => f.tap(n.bagArray[0]!),
  },
  (l, n) => {
    const plates = n.bagArray
    /** The two plates that lie on each other, which are then dragged together. */
    const heap: Node[] = []
    const together = (plate: Node) => {
      const index = heap.indexOf(plate)
      if (index >= 0) heap[1 - index]!.at(plate.x, plate.y + (index === 0 ? -STEP : STEP))
    }
    for (const plate of plates) {
      l.drag(plate, {
        top: true,
        move: () => together(plate),
        drop({ tapped }) {
          if (!tapped) l.clickMusic()
          const others = plates.filter(other => other !== plate && liesOn(plate, other))
          if (others.length === 2 || others.some(other => heap.length > 0 && heap.includes(other) !== heap.includes(plate)))
            return l.solve()
          if (others[0] && heap.length === 0) {
            heap.push(others[0], plate)
            together(others[0])
          }
          if (tapped) l.wrongOn(plate)
        },
      })
    }
    l.onRight = () => {
      const last = plates[2]!
      plates[0]!.active = false
      plates[1]!.active = false
      last.part('#name').text = '天下无敌'
      last.run(l.pulse(1.25, { times: 3, seconds: 0.3 }))
      l.sound('fanfare')
      n.judge.frame(1)
      wordsOf(n.says).text = '三冠王！'
      l.after(0.9, () => l.playRightAction(l.root, v(-220, -150)))
    }
  },
)
