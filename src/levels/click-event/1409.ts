import {
  box,
  bubble,
  ClickEvent,
  isGivenTo,
  level,
  moveBy,
  moveTo,
  type Node,
  person,
  pic,
  place,
  TAP_SLOP,
  text,
  v,
  wiggle,
} from '../kit/index.ts'

/** Pupils this far from the middle no longer block the way. */
const isAside = (node: Node) => Math.abs(node.x) >= 130

export default level(
  1409,
  ClickEvent,
  {
    title: '小明要第一个冲出考场！',
    nodes: {
      gate: place('school-gate', { ground: -90 }),
      '#banner': box(0, 165, 420, 70, {
        fill: '#e2433f',
        line: '#b9322f',
        lineWidth: 5,
        round: 10,
        children: { '#words': text('终于高考完了', 0, 0, 44, { colour: '#ffe38a', outlineWidth: 0 }) },
      }),
      human1: person('xiaoming', { pose: 'run' }, 0, -15, 200, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      human2: person('qiang', { pose: 'stride' }, -75, -180, 250, { z: 1 }),
      human3: person('lele', { pose: 'stride' }, 85, -190, 240, { z: 1 }),
      human6: person('host', { pose: 'point', hold: 'microphone', flip: true }, 255, -315, 230, { z: 2 }),
      human7: person('mother', { pose: 'hold', hold: 'bouquet', face: 'happy' }, -255, -315, 235, { z: 2 }),
      camera: pic('movie-camera', 150, -385, 90, { z: 2, scaleX: -1 }),
      dialog1: bubble('我要第一个出来！', -215, 85, { size: 26, z: 2, by: 'human1', wrong: '冲刺变散步！' }),
      dialog2: bubble('请问你现在\n什么感受？', 190, -105, { size: 28, z: 3, by: 'human6', hidden: true }),
    },
    hint: '前面两位同学，麻烦让一让。',
    answer: '把挡在前面的两个同学往两边拖开。',
    caption: '小明：感受就是，鞋带开了。',
    solve(f, n) {
      if (!isAside(n.human2)) f.drag(n.human2, [-300, -180])
      if (!isAside(n.human3)) f.drag(n.human3, [300, -190])
    },
    fail: (f, n) => f.tap(n.human6),
  },
  (l, n) => {
    const { human1: boy, dialog1, dialog2 } = n
    let completedCount = 0
    l.tapWrong(boy, n.human6, n.human7, n.camera)
    // Dragging the boy does not help: the two who block his way wiggle.
    boy.on('up', ({ maxDistance }) => {
      if (maxDistance <= TAP_SLOP || l.ignoresTouches) return
      wiggle(n.human2)
      wiggle(n.human3)
    })
    for (const node of [n.human2, n.human3]) {
      let isTaken = false
      l.drag(node, {
        gate: () => !isTaken,
        grab: () => l.clickMusic(),
        drop({ nudged }) {
          // Put before Xiaoming, they are still in his way.
          if (!isAside(node)) return l.miss(node, { wrong: !nudged && isGivenTo(l, node, boy) })
          isTaken = true
          l.clickMusic()
          node.run(moveBy(Math.sign(node.x) * 375, 0, 0.2))
          if (++completedCount < 2) return
          l.isEnd = true
          l.at({
            0.2() {
              l.sound('run')
              dialog1.active = false
              boy.run(moveTo(0, -250, 0.7))
              boy.run(l.hop(3, { height: 35 }))
            },
            1() {
              boy.frame(1)
              l.sound('camera')
            },
            1.4: () => l.pop(dialog2, 0.2),
            2.3: () => l.playRightAction(l.root, v(0, -60)),
          })
        },
      })
    }
  },
)
