import {
  area,
  bubble,
  call,
  jumpTo,
  level,
  moveBy,
  onAnyGesture,
  person,
  pic,
  place,
  repeat,
  replies,
  rightMark,
  SceneState,
  teacher,
  wait,
  wantsPull,
  wiggle,
} from '../kit/index.ts'

export default level(
  1151,
  SceneState,
  {
    title: '抓住逃课回来的同学！',
    nodes: {
      ground: place('school-gate'),
      ming: person('qiang', { pose: 'jump', face: 'shock' }, 225, -170, 250, { hidden: true }),
      ming2: person('qiang', { pose: 'cry' }, 70, -240, 250, { opacity: 0 }),
      inBush: person('qiang', { pose: 'peek', face: 'worried' }, 225, -165, 170),
      jili: pic('exclamation-question-mark', -170, 85, 110, { hidden: true }),
      bush: pic('bush', 225, -265, 250),
      touchNode: area(225, -250, 160, 130),
      teacher1: teacher('lin', { pose: 'walk', face: 'grumpy' }, -235, -190, 330),
      teacher2: teacher('lin', { pose: 'point', face: 'angry' }, -170, -190, 330, { hidden: true }),
      dialogueNode: bubble('我要找个地方\n先藏起来！', 170, -25, { hidden: true, tail: 1, size: 32 }),
      dialogueNode2: bubble('终于抓到你了', -110, 60, { hidden: true, tail: -1 }),
      rightNode: rightMark(210, -355),
    },
    hint: '树丛好像会说话？请老师过去看看。',
    answer: '把老师拖到右边的树丛上。',
    caption: '树丛：我什么都没说。',
    solve: (f, n) => f.drag(n.teacher1, n.touchNode),
    fail: 'none',
  },
  (l, n) => {
    for (const node of [n.inBush, n.touchNode]) {
      onAnyGesture(l, node, () => {
        wiggle(n.bush)
        l.say(n.dialogueNode, 1.5, '就不出来！')
      })
    }
    replies(l, n.teacher1, '刚才明明有人……')
    wantsPull(l, n.teacher1)
    // The drop itself does nothing: `l.each` checks all the time whether the teacher touches the bush.
    l.setTouch(
      n.teacher1,
      [n.bush, n.inBush].map(on => ({ on, run() {} })),
    )
    l.root.every(3, () => {
      if (l.isEnd || n.dialogueNode.active || l.isHeld(n.teacher1)) return
      l.say(n.dialogueNode, 1, '我要找个地方\n先藏起来！')
    })
    l.each(() => {
      if (l.isEnd || !n.teacher1.meets(n.bush)) return
      l.isEnd = true
      const hop = [call(() => l.sound('bullet')), moveBy(0, 10, 0.1), moveBy(0, -10, 0.1)]
      n.teacher1.run(repeat(3, ...hop))
      l.at({
        0.6() {
          n.dialogueNode.active = false
          n.teacher2.pos = n.teacher1.pos
          l.swap(n.teacher1, n.teacher2)
          n.jili.x = n.teacher1.x
          n.jili.active = true
          // The teacher steps back to make room for the pupil.
          for (const node of [n.teacher2, n.jili]) l.goHome(node, 0.4)
        },
        1.3() {
          l.swap(n.inBush, n.ming)
          l.sound('jump')
          n.ming.run(jumpTo(n.ming2.x, n.ming2.y, 0.8, { height: 100, count: 4 }), wait(0.2))
        },
        2.3() {
          l.say(n.dialogueNode2)
          n.jili.active = false
          n.ming.active = false
          n.ming2.opacity = 255
          l.sound('cryBoy')
        },
        3.3: () => l.playRightAction(),
      })
    })
  },
)
