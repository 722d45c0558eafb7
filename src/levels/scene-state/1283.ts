import { box, bubble, level, pic, place, quips, rightMark, SceneState, text } from '../kit/index.ts'
import { strokes, tintRub } from '../kit/puzzles/tintRub.ts'

export default level(
  1283,
  SceneState,
  {
    title: '在家长会上蒙混过关！',
    nodes: {
      classroom: place('classroom'),
      '#notice': text('小羊班家长会', -80, 112, 36, { colour: '#ffffff' }),
      sheep: pic('sheep', -170, -205, 290, { scaleX: -1, button: ['onBtn', '1'] }),
      m4: pic('wolf-in-wool', 150, -155, 350),
      '#ledge': box(0, -650, 702, 600, { fill: '#a1643a', line: '#7d4a24' }),
      apple: pic('red-apple', -250, -372, 100, { button: ['onBtn', '1'] }),
      m6: pic('chalk-eraser', 235, -375, 130),
      dialogueNode1: bubble('这儿只许羊进！', -180, -5, { by: 'sheep', wrong: '我数羊可准了！' }),
      dialogueNode2: bubble('我是不是要\n改变一下？', 150, 85, { by: 'm4' }),
      rightNode: rightMark(0, -370),
    },
    hint: '教室里有样东西，一拍就白茫茫。',
    answer: '按住黑板擦，在大灰狼身上来回擦，擦到全白再松手。',
    caption: '老师，他吃草吗？',
    solve: (f, n) => f.drag(n.m6, ...strokes(n.m4)),
    fail: (f, n) => f.drag(n.m6, n.sheep),
  },
  (l, n) => {
    quips(l, n.m6, n.sheep, '呛得咩不出声！')
    tintRub(l, n.m6, n.m4, {
      from: [124, 99, 107],
      to: [255, 242, 233],
      done() {
        l.sound('sparkle')
        for (const words of [n.dialogueNode1, n.dialogueNode2]) words.active = false
        l.say(n.dialogueNode2, undefined, '我们的毛色\n终于一样了')
        l.say(n.dialogueNode1, undefined, '家长会，走起！')
        n.m4.run(l.shake(4, { axis: 'y' }))
        l.at({ 0.8: () => l.sound('sheep'), 1.6: () => l.playRightAction() })
      },
    })
    n.dialogueNode2.active = false
    l.after(1.5, () => {
      if (!l.isEnd) l.say(n.dialogueNode2)
    })
  },
)
