import {
  box,
  bubble,
  FinishFlag,
  level,
  moveTo,
  type Node,
  onWord,
  person,
  place,
  text,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

const spot = (i: number) => v((i % 3) * 135 - 75, 95 - Math.floor(i / 3) * 135)

export default level(
  605,
  FinishFlag,
  {
    title: '全　通关！',
    nodes: {
      night: place('plain-purple'),
      '#frame': box(60, -40, 430, 430, { fill: '#3d3a5c', round: 30 }),
      boxes: Array.from({ length: 9 }, (_, i) =>
        box(spot(i).x, spot(i).y, 118, 118, { fill: '#ffe27a', line: '#ffb52e', lineWidth: 6, round: 22 }),
      ),
      item0: onWord('　', text('黑', 0, 0, 52, { z: 6 })),
      boy: person('xiaoming', { pose: 'hips', face: 'think' }, -235, -300, 215, { frames: [{ face: 'laugh' }] }),
      says: bubble('总有一盏灭不掉', 10, -345, { tail: 'left', size: 30 }),
    },
    hint: '点来点去总剩一盏亮着。题目里有个字能把它变黑。',
    answer: '先点一下随便哪盏灯，再把题目里的“黑”字拖到亮着的那盏上。',
    caption: '关灯最快的办法：写个“黑”字贴上去。',
    solve(f, n) {
      f.tap(n.boxes[4]!)
      f.wait(0.2)
      f.drag(n.item0, n.boxes[4]!)
    },
    fail: 'none',
  },
  (l, n) => {
    const { item0: word } = n
    let lit: Node | null = null
    const dark = (lamp: Node, isDark: boolean) => {
      lamp.tint = isDark ? '#4a4668' : '#ffffff'
    }
    for (const lamp of n.boxes) {
      l.bothWays(word, lamp, undefined, () => lit === lamp)
      l.tap(lamp, () => {
        l.clickMusic()
        lit = lamp
        for (const node of n.boxes) dark(node, node !== lamp)
      })
    }
    l.drag(word, {
      top: true,
      drop() {
        if (lit && word.meets(lit)) return l.solve()
        l.clickMusic()
        l.goHome(word, 0.2)
        // If no lamp was chosen yet, all lamps wiggle: one has to be tapped before the word is dragged.
        if (!lit) for (const lamp of n.boxes) wiggle(lamp)
      },
    })
    l.onRight = () => {
      word.run(moveTo(lit!.x, lit!.y, 0.1))
      dark(lit!, true)
      l.sound('switch')
      n.boy.frame(1)
      n.boy.run(l.hop(3, { silent: true }))
      wordsOf(n.says).text = '全黑，通关！'
      l.playRightAction(l.root, v(270, -330))
    }
  },
)
