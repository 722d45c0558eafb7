import { area, bubble, ControlNode, edgeAt, level, person, pic, place, replies, teacher, v, wait, wiggle } from '../kit/index.ts'

export default level(
  1248,
  ControlNode,
  {
    title: '谁在后门偷看？',
    nodes: {
      room: place('classroom-back'),
      doorway: pic('classroom-door-open', 242, -21, 384, { hidden: true }),
      teacher: teacher('lin', { pose: 'hips', face: 'furious' }, 204, -65, 290, { hidden: true }),
      door: pic('classroom-door', 204, -21, 384, {
        children: {
          '#window': area(0, 83, 84, 88, {
            mask: {},
            children: { '#spy': teacher('lin', { pose: 'peek', face: 'evil' }, 0, 31, 150) },
          }),
        },
      }),
      touchErrorNode: [
        person('lele', { pose: 'desk', hold: 'comic', face: 'laugh' }, -235, -250, 280, { frames: [{ face: 'shock' }] }),
        person('qiang', { pose: 'sleep' }, -30, -250, 280, { frames: [{ pose: 'desk', face: 'shock' }] }),
      ],
      scold: bubble('你们怎么\n不认真听课？', 5, 125, { tail: 3, hidden: true }),
    },
    hint: '后门的小窗里有双眼睛……门又不是画上去的。',
    answer: '按住后门，向右一滑，把门推开。',
    caption: '世上最安静的脚步声，来自班主任。',
    solve: (f, n) => f.swipe(n.door, 130, 0),
    fail: (f, n) => f.tap(n.touchErrorNode[0]),
  },
  (l, n) => {
    let offset = 0
    l.decoys(n.touchErrorNode, { pulse: 0 })
    replies(l, n.touchErrorNode[0], '哈哈，真好看！')
    replies(l, n.touchErrorNode[1], '呼……鸡腿……')
    l.drag(n.door, {
      moves: false,
      grab: () => l.clickMusic(),
      move({ dx }) {
        l.rattle()
        offset += dx
      },
      drop({ touch }) {
        l.clickMusic()
        const opens = Math.abs(offset) > 50 || (offset > 0 && edgeAt(touch) > 0)
        offset = 0
        if (!opens) return wiggle(n.door)
        l.isEnd = true
        l.sound('caught')
        l.swap(n.door, n.doorway)
        n.teacher.active = true
        n.scold.active = true
        for (const student of n.touchErrorNode) student.frame(1)
        n.teacher.run(wait(0.3), l.hop(3))
        l.after(1, () => l.playRightAction(l.root, v(204, -290)))
      },
    })
  },
)
