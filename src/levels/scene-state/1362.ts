import {
  area,
  bubble,
  distanceFromHome,
  drawing,
  fadeOut,
  jumpBy,
  level,
  liesOn,
  minds,
  moveTo,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  type Shape,
  trembles,
} from '../kit/index.ts'

/** How far the lollipop must be pulled from granny's mouth. */
const FAR = 120
/** The stairs up which the boy runs away. */
const stairs: Shape[] = [0, 1, 2, 3, 4].flatMap((i): Shape[] => [
  { box: [220 + i * 33, -372, 34, 33 * (i + 1)], fill: '#dcae7d' },
  { box: [215 + i * 33, -346 + i * 33, 39, 8], round: 3, fill: '#b98757' },
])
const questions = ['作业写完了吗？', '考试考得怎么样？', '有没有喜欢的人？']

export default level(
  1362,
  SceneState,
  {
    title: '摆脱尴尬局面！',
    nodes: {
      home: place('new-year'),
      '#stairs': drawing(stairs, 0, 0, [0, 0]),
      m2: person('granny', { pose: 'point', face: 'happy' }, -190, -195, 350),
      m1: person('granny', { pose: 'hug', face: 'closed' }, -190, -195, 350, {
        hidden: true,
        frames: [{ pose: 'shrug', face: 'shock' }],
      }),
      m9: area(-190, -130, 230, 220),
      m5: person('xiaoming', { pose: 'shrug', face: 'shy' }, 200, -235, 270),
      m7: person('xiaoming', { pose: 'cheer', face: 'happy' }, 200, -235, 270, { hidden: true }),
      m8: person('xiaoming', { pose: 'run', face: 'laugh' }, 200, -235, 270, { hidden: true }),
      m6: pic('lollipop', -186, -180, 92, { opacity: 0, children: { teeth: pic('false-teeth', -13, 15, 74, { hidden: true }) } }),
      m3: pic('lollipop', 20, -375, 92),
      m4: pic('tangerine', -290, -390, 90),
      tea: pic('teapot', 290, -395, 90, { button: ['onBtn', '3'] }),
      dialogueNode1: bubble(questions[0]!, -170, 70, { size: 32 }),
      dialogueNode2: bubble('终于可以\n去玩了！', 200, 10, { hidden: true, size: 32 }),
      rightNode: rightMark(200, -230),
    },
    hint: '给奶奶的嘴找点事做。糖粘住了？拉一把。',
    answer: '先把棒棒糖拖到奶奶嘴里，等奶奶吃上了，再把棒棒糖拖走。',
    caption: '糖太黏，牙先走一步。',
    solve(f, n) {
      if (n.m3.active) f.drag(n.m3, n.m6)
      f.wait(1.9)
      f.drag(n.m6, [60, 100])
    },
    fail: (f, n) => f.drag(n.m4, n.m2),
  },
  (l, n) => {
    minds(l, n.m5, '脚趾都抠地了！')
    // Once granny sucks the lollipop, he is in a better mood.
    minds(l, n.m7, '她嘴占着呢！')
    let isFed = false
    let asked = 0
    let time = 0
    l.each(seconds => {
      time += seconds
      if (l.isEnd || isFed || time <= 2.5) return
      asked = (asked + 1) % questions.length
      speak(questions[asked]!)
    })
    function speak(words: string) {
      // Each sentence has its full time.
      time = 0
      n.dialogueNode1.active = false
      l.say(n.dialogueNode1, undefined, words)
    }
    l.setTouch(n.m4, [], {
      miss: 'wrong',
      dropSound: true,
      after: () => !isFed && liesOn(n.m4, n.m2) && speak('真甜！考了几分？'),
    })
    l.setTouch(n.m3, [{ on: n.m2, run: feed }], { miss: 'wrong', dropSound: true, gate: () => !isFed })
    function feed() {
      isFed = true
      l.sound('kiss')
      n.m3.run(moveTo(n.m6.x, n.m6.y, 0.2), l.shake())
      // The lollipop can be pulled half a second later, as soon as players see it in granny's mouth.
      l.at({
        0.5() {
          n.m6.opacity = 255
          n.m3.active = false
          speak('还挺甜的！')
          l.after(2, () => {
            if (!l.isEnd) speak('咦，粘住了？')
          })
          trembles(l, n.m6, 2)
          l.swap(n.m2, n.m1)
          l.swap(n.m5, n.m7)
          l.drag(n.m6, { grab: () => (n.teeth.active = true), drop: pull })
        },
        1.1() {
          l.sound('laughBoys')
          n.m7.run(l.shake(5, { axis: 'y' }))
        },
      })
    }
    /** Pulls out the lollipop, and granny's false teeth with it. */
    function pull() {
      l.clickMusic()
      // It is enough that the lollipop no longer lies on granny, since the card's edge is near.
      if (distanceFromHome(l, n.m6) < FAR && (liesOn(n.m6, n.m1) || liesOn(n.m6, n.m9))) {
        n.teeth.active = false
        l.goHome(n.m6)
        return
      }
      l.isEnd = true
      n.m6.run(fadeOut(0.3))
      l.at({
        0.3() {
          n.m1.frame(1)
          speak('我牙呢！')
          n.m1.run(l.shake())
        },
        0.5: () => n.dialogueNode1.run(l.pulse(1.15, { times: 5, seconds: 0.2 })),
        0.9: () => l.say(n.dialogueNode2),
        2.2: () => l.swap(n.m7, n.m8),
        2.7() {
          for (const hop of [0, 0.25, 0.5, 0.75]) l.after(hop, () => l.sound('jump'))
          n.m8.run(jumpBy(400, 400, 1, { height: 50, count: 4 }))
        },
        3.9: () => l.sound('laughBoys'),
        4.2: () => l.playRightAction(),
      })
    }
  },
)
