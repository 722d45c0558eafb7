import {
  box,
  bubble,
  drawing,
  FinishFlag,
  level,
  moveBy,
  moveTo,
  type Node,
  person,
  pic,
  place,
  sayAside,
  scaleTo,
  v,
  wantsTap,
  wordsOf,
} from '../kit/index.ts'
import { LEVEL_CARD } from '../levelCard.ts'

/** x of the party horns while they are rolled up. */
const HORNS = -100

const horn = (y: number, length: number, fill: string) =>
  box(-95, y, 130, 70, {
    children: {
      '#mouthpiece': box(-29, 0, 62, 14, { fill: '#ffc93c', round: 5 }),
      '#roll': drawing(
        [
          { circle: [0, 0, 34], fill },
          { circle: [0, 0, 22], fill: '#ffffff', alpha: 0.45 },
          { circle: [0, 0, 11], fill },
        ],
        27,
        0,
        [68, 68],
      ),
      '#tongue': box(35, 0, length, 44, { blocks: true, fill, round: 17, anchor: [0, 0.5], scaleX: 0.05, hidden: true }),
    },
  })

export default level(
  673,
  FinishFlag,
  {
    title: '哪一个最长？',
    nodes: {
      party: place('party'),
      '#rack': drawing(
        [
          { box: [-8, -190, 16, 360], round: 8, fill: '#c98a4b' },
          { box: [-60, -205, 120, 22], round: 10, fill: '#8f5a2c' },
        ],
        -112,
        10,
        [0, 0],
      ),
      bagArray: [
        person('lele', { pose: 'stand', face: 'surprised' }, -235, -290, 250, {
          z: 1,
          frames: [{ pose: 'hips', face: 'laugh' }],
          children: { '#puff': pic('wind-lines', 92, -5, 56) },
        }),
        box(-150, -250, 10, 10, {}),
        horn(110, 150, '#f2625a'),
        horn(0, 330, '#4b9fe8'),
        horn(-110, 230, '#4fc479'),
      ],
      says: bubble('先吹开，再比！', 110, -275, { tail: 'left', size: 30, wrong: '眼睛都看卷了！' }),
    },
    hint: '都卷着看不出来。让他去吹一吹。',
    answer: '把小男孩拖到每个吹龙前面吹一下，三个都吹开后，点中间蓝色的。',
    caption: '肺活量满分，形象零分。',
    solve(f, n) {
      for (const node of n.bagArray.slice(2)) f.drag(n.bagArray[0], [-235, node.y - 30])
      f.drag(n.bagArray[0], [-235, -290])
      f.wait(0.5)
      f.tap(n.bagArray[3])
    },
    fail: (f, n) => f.tap(n.bagArray[3]),
  },
  (l, n) => {
    const [man] = n.bagArray
    const horns = n.bagArray.slice(2)
    const [, longest] = horns
    const blown = new Set<unknown>()
    const unroll = (node: Node) => {
      if (blown.has(node)) return
      blown.add(node)
      if (blown.size === 3) {
        wordsOf(n.says).text = '现在能比啦！'
        l.tapCounts(man)
      }
      l.sound('blow')
      const tongue = node.part('#tongue')
      tongue.active = true
      tongue.run(scaleTo(1, 0.3))
    }
    for (const node of horns) {
      l.tap(node, () => {
        if (node === longest && blown.size === 3) return l.solve(node)
        l.wrongOn(node.part('#roll'))
        if (blown.size === 3) sayAside(l, n.says, '它短了一截！', 1.8)
      })
      // The horns can also be unrolled by a pull.
      wantsTap(l, node, () => unroll(node))
    }
    l.tapFree(man)
    l.drag(man, {
      // Keeps the boy's head below the question.
      bounds: { ...LEVEL_CARD, height: 520 },
      move() {
        // Keeps the boy's speech bubble on the side that has room for it, and below the horns.
        n.says.at(man.x > 0 ? man.x - 230 : Math.min(man.x + 345, 225), Math.min(man.y + 15, -275))
        const one = horns.find(
          other => !blown.has(other) && Math.abs(other.y - (man.y + 30)) < 70 && Math.abs(man.x - HORNS) < 180,
        )
        if (one) unroll(one)
      },
      drop: ({ tapped }) => tapped && l.wrongOn(man),
    })
    l.onRight = node => {
      node.run(moveBy(20, 0, 0.2), moveBy(-20, 0, 0.2))
      man.part('#puff').active = false
      man.frame(1)
      // Beside the upper horns he would stay in the air.
      l.goHome(man, 0.3)
      // Words that stand still follow their speaker, here out of the picture: these rise by 5 px.
      n.says.run(moveTo(110, -270, 0.3))
      wordsOf(n.says).text = '蓝色最长！'
      l.sound('boing')
      l.playRightAction(l.root, v(235, 85))
    }
  },
)
