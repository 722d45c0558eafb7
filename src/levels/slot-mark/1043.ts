import { box, bubble, level, type PersonLook, person, pic, place, SlotMark, v } from '../kit/index.ts'
import { disagree } from '../kit/puzzles/onlookers.ts'

const [left, right, high, low] = [-172, 172, 92, -150]
const card = (x: number, y: number, fill: string) => box(x, y, 326, 226, { fill, line: '#ffffff', lineWidth: 8, round: 22 })
const pupil = (x: number, y: number, look: PersonLook, ...after: PersonLook[]) =>
  person('xiaomai', look, x - 50, y, 185, { frames: after })
const slot = (x: number, y: number) => pic('verdict-slot', x + 95, y + 46, 106)

export default level(
  1043,
  SlotMark,
  {
    title: '对下面的姿势做出判断！',
    nodes: {
      table: place('plain-blue'),
      cards: [card(left, high, '#fbd7df'), card(right, high, '#ffe3b0'), card(left, low, '#d1ecc9'), card(right, low, '#e1d7f5')],
      // One pupil lies on two of these desks, another sits on the third: both postures are wrong.
      '#desks': [
        pic('school-desk', right - 95, high - 62, 100),
        pic('school-desk', right - 5, high - 62, 100),
        pic('school-desk', right - 50, low - 73, 120),
      ],
      humanRoot: [
        pupil(left, high, { pose: 'sleep' }, { pose: 'sleep', face: 'pain' }),
        pupil(right, high + 34, { pose: 'lie' }, { pose: 'lie', face: 'pain' }),
        pupil(left, low, { pose: 'desk', face: 'happy' }, { pose: 'desk', face: 'laugh' }, { pose: 'desk', face: 'worried' }),
        pupil(right, low + 31, { pose: 'sit', face: 'wink' }, { pose: 'sit', face: 'pain' }),
      ],
      says: bubble('四个我，晕了吧？', right - 30, low - 118, { by: 'humanRoot3', size: 26, hidden: true }),
      markRoots: [slot(left, high), slot(right, high), slot(left, low), slot(right, low)],
      marks: [0, 1, 2, 3, 4, 5].map(i => pic(i % 2 ? 'verdict-wrong' : 'verdict-right', i * 114 - 285, -365, 98)),
    },
    hint: '只有一个人，明天不会腰酸背痛。',
    answer: '左下角坐得端端正正的贴绿色对勾，其余三个都贴红叉。',
    caption: '课桌：请不要把我当床。',
    solve(f, n) {
      for (const [slot, mark] of [1, 3, 0, 5].entries()) f.drag(n.marks[mark]!, n.markRoots[slot]!)
    },
    fail(f, n) {
      for (const [i, slot] of n.markRoots.entries()) f.drag(n.marks[i]!, slot)
    },
  },
  (l, n) => {
    const point = v(0, -370)
    l.figures(n.humanRoot)
    // These two lie and sit on desks that do not move.
    l.staysCalm(n.humanRoot[1], n.humanRoot[3])
    disagree(l, { friend: n.humanRoot[2] })
    l.onWrong(() => l.say(n.says, 1.8))
    l.board({
      slots: n.markRoots,
      around: n.cards,
      marks: n.marks,
      states: [true, false, true, false, true, false],
      answer: [false, false, true, false],
      point,
      solved() {
        for (const node of n.humanRoot) node.frame(1)
        // The right answer uses up all crosses: the tick that ends the level appears where one of them lay.
        l.after(0.3, () => l.playRightAction(l.root, v(57, -370)))
      },
    })
  },
)
