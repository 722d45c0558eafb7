import {
  bubble,
  drawing,
  level,
  moveBy,
  OptionFlag,
  pic,
  place,
  quipsAtTouch,
  replies,
  type Shape,
  text,
  v,
} from '../kit/index.ts'
import { regular, shapeFace } from '../kit/puzzles/shapeFriends.ts'

const SIDES = 10
const star = v(165, -235)

const shape = (outline: ReturnType<typeof regular>, fill: string, x: number, y: number, code: string, faceAt = 0) => {
  const body: Shape = { outline, fill, stroke: fill, width: 14 }
  const gasping = { kind: 'shapes', shapes: [body, ...shapeFace(faceAt, 'gasp')] } as const
  return drawing([body, ...shapeFace(faceAt)], x, y, [230, 230], { button: ['onBtn', code], frames: [gasping] })
}

export default level(
  7,
  OptionFlag,
  {
    title: '找出边数最多的图形。',
    nodes: {
      stage: place('plain-purple'),
      btn1: shape(regular(3, 105), '#ffc93c', -165, 20, '1', -12),
      btn2: shape(regular(8, 95), '#4fa9d8', 165, 40, '2'),
      btn3: shape(regular(5, 95), '#4fc479', -165, -215, '3'),
      btn4: shape(regular(SIDES, 110, 55), '#f2625a', star.x, star.y, '4', 2),
      boast: bubble('八条边，我最多！', 60, 180, { tail: 1, size: 30 }),
      count: Array.from({ length: SIDES }, (_, i) => {
        const turn = ((i + 0.5) * 2 * Math.PI) / SIDES
        return text(String(i + 1), star.x + Math.sin(turn) * 96, star.y + Math.cos(turn) * 96, 32, { hidden: true })
      }),
      crown: pic('crown', star.x, star.y + 200, 70, { hidden: true }),
    },
    hint: '别光数角，伸出手指沿着边数一圈。',
    answer: '点红色的五角星，它有十条边。',
    caption: '低调的人，棱角都在心里。',
    solve: (f, n) => f.tap(n.btn4),
    fail: (f, n) => f.tap(n.btn2),
  },
  (l, n) => {
    l.rightCode = 4
    replies(l, n.btn1, '我才三条边！')
    replies(l, n.btn2, '谁比我还多？')
    quipsAtTouch(l, n.btn3, n.btn3, '我才五条边！', { point: v(0, -95) })
    l.onRight = () => {
      n.count.forEach((number, i) => {
        l.after(0.12 * i, () => {
          l.clickMusic()
          number.active = true
        })
      })
      l.after(1.4, () => {
        n.boast.active = false
        for (const other of [n.btn1, n.btn2, n.btn3]) other.frame(1)
        n.crown.active = true
        n.crown.run(moveBy(0, -62, 0.2))
        l.playRightAction(l.root, v(0, -95))
      })
    }
  },
)
