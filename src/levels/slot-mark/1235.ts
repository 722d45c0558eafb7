import { box, bubble, level, type PersonLook, person, pic, place, SlotMark, v, wiggle } from '../kit/index.ts'

const [left, right, high, low] = [-172, 172, 92, -150]
const card = (x: number, y: number, fill: string) => box(x, y, 326, 226, { fill, line: '#ffffff', lineWidth: 8, round: 22 })
const reader = (x: number, y: number, pose: PersonLook['pose'], size = 190) =>
  person('doudou', { pose, face: 'read', hold: 'open-book' }, x, y - 98 + size / 2, size, {
    frames: [{ pose, face: pose === 'desk' ? 'stars' : 'dizzy', hold: 'open-book' }],
  })
const slot = (x: number, y: number) => pic('verdict-slot', x + 95, y + 46, 106)

export default level(
  1235,
  SlotMark,
  {
    title: '对下面的姿势做出判断！',
    nodes: {
      table: place('plain-yellow'),
      cards: [card(left, high, '#cfe8f8'), card(right, high, '#fbd7df'), card(left, low, '#d1ecc9'), card(right, low, '#e1d7f5')],
      '#cone': pic('traffic-cone', right + 75, high - 65, 70),
      humanRoot: [
        reader(left + 15, high, 'lie', 165),
        reader(right - 52, high, 'run', 170),
        reader(left - 60, low, 'desk'),
        reader(right - 60, low, 'sleep'),
      ],
      says: bubble('翻错页了！', -235, 140, { tail: 0, hidden: true, size: 26 }),
      markRoots: [slot(left, high), slot(right, high), slot(left, low), slot(right, low)],
      marks: [
        pic('verdict-right', -210, -365, 110),
        pic('verdict-wrong', -70, -365, 110),
        pic('verdict-wrong', 70, -365, 110),
        pic('verdict-wrong', 210, -365, 110),
      ],
    },
    hint: '哪种看书姿势，眼科医生会竖大拇指？',
    answer: '坐直看书的（左下）贴绿色对勾，其余三个都贴红叉。',
    caption: '书要好好读，背也要好好直。',
    solve(f, n) {
      for (const [slot, mark] of [1, 2, 0, 3].entries()) f.drag(n.marks[mark]!, n.markRoots[slot]!)
    },
    fail(f, n) {
      for (const [i, mark] of n.marks.entries()) f.drag(mark, n.markRoots[i]!)
    },
  },
  (l, n) => {
    const point = v(0, -370)
    l.figures(n.humanRoot)
    l.onWrong(() => {
      l.say(n.says, 2)
      for (const reader of n.humanRoot) wiggle(reader)
    })
    l.board({
      slots: n.markRoots,
      marks: n.marks,
      around: n.cards,
      states: [true, false, false, false],
      answer: [false, false, true, false],
      point,
      solved() {
        for (const reader of n.humanRoot) reader.frame(1)
        l.sound('thanks')
        l.after(0.3, () => l.playRightAction(l.root, point))
      },
    })
  },
)
