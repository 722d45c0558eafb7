import {
  box,
  bubble,
  call,
  drawing,
  FinishFlag,
  fadeOut,
  jumpBy,
  level,
  moveBy,
  moveTo,
  person,
  pic,
  place,
  points,
  type Shape,
  text,
  v,
} from '../kit/index.ts'

const [WIDE, HIGH] = [260, 370]
const frame = '#f0b26b'
const leaf: Shape[] = [
  { box: [-WIDE / 2 + 20, -110, WIDE - 40, HIGH / 2 + 90], fill: '#d9f1fb48' },
  { line: points('-70,70 -20,150'), stroke: '#ffffffaa', width: 14 },
  { box: [-WIDE / 2, -HIGH / 2, WIDE, 92], fill: frame },
  { box: [-WIDE / 2, HIGH / 2 - 22, WIDE, 22], fill: frame },
  { box: [-WIDE / 2, -HIGH / 2, 22, HIGH], fill: frame },
  { box: [WIDE / 2 - 22, -HIGH / 2, 22, HIGH], fill: frame },
  { box: [-108, -40, 16, 74], round: 8, fill: '#8f5a2c' },
]

export default level(
  849,
  FinishFlag,
  {
    title: '打开门救出美人鱼！',
    nodes: {
      room: place('dining-room'),
      '#wall': box(0, 75, 702, 532, { fill: '#e4eef8' }),
      '#rail': box(100, 172, 470, 20, { fill: '#8f5a2c', round: 10 }),
      key: pic('key', -245, -385, 115),
      hammer: pic('hammer', -80, -385, 115),
      magnet: pic('magnet', 85, -385, 115, { children: { videoIcon: pic('video-mark', 42, 42, 46) } }),
      '#inside': box(0, -22, WIDE, HIGH, { fill: '#7fc4dd' }),
      mermaid: person('mermaid', { pose: 'cry' }, 0, -62, 260, {
        offstage: true,
        frames: [{ pose: 'cheer', face: 'laugh' }],
      }),
      doorEnd: pic('framed-picture', 240, 40, 130),
      door: drawing(leaf, 0, -22, [WIDE, HIGH], { children: { '#sign': text('推不开 拉不动', 0, -140, 32) } }),
      words: bubble('救命呀！', -225, 70, { tail: 'right', wrong: '别吓鱼呀！' }),
      man: person('coach', { pose: 'push' }, -480, -110, 300, { hidden: true }),
    },
    hint: '推不开，拉不动，那就……',
    answer: '按住门，往右边一拉，把它滑开。',
    caption: '原来是推拉门的表弟，滑拉门。',
    solve: (f, n) => f.drag(n.door, n.doorEnd),
    fail: (f, n) => f.drag(n.key, n.door),
  },
  (l, n) => {
    l.tapFree(n.door)
    const { door, mermaid, man } = n
    const [start, end] = [door.x, n.doorEnd.x - 35]
    l.items({
      moves: [n.key, n.hammer, n.magnet, door],
      fixed: [mermaid, n.doorEnd],
      onto: [mermaid, door, n.doorEnd],
      top: false,
      right: door,
      unjudged: [door],
      limits: node => (node === door ? { axis: 'x', bounds: { x: start, y: -440, width: end - start, height: 780 } } : {}),
      moved(node) {
        if (node === door) l.isFinsh = door.x - start > 60
      },
      video: {
        item: n.magnet,
        watched() {
          man.active = true
          man.run(
            moveTo(-230, man.y, 0.5),
            call(() => door.run(moveTo(end, door.y, 0.3))),
            moveBy(30, 0, 0.1),
            call(() => l.solve()),
            fadeOut(0.2),
          )
        },
      },
    })
    l.onRight = () => {
      door.run(moveTo(end, door.y, 0.2))
      mermaid.frame(1)
      mermaid.run(jumpBy(-200, 0, 0.5, { height: 50, count: 3 }))
      l.sound('doorOpen')
      n.words.active = false
      l.at({ 0: () => l.clickMusic(), 0.1: () => l.clickMusic(), 0.2: () => l.clickMusic() })
      l.after(0.5, () => l.playRightAction(l.root, v(0, 0)))
    }
  },
)
