import {
  bubble,
  call,
  forever,
  level,
  liesOn,
  moveBy,
  moveTo,
  type Node,
  person,
  pic,
  place,
  repeat,
  rightMark,
  SceneState,
  sayAside,
  wait,
  wantsTap,
  wiped,
} from '../kit/index.ts'

export default level(
  1301,
  SceneState,
  {
    title: '逃课翻墙！',
    cropped: true,
    nodes: {
      yard: place('alley'),
      m6: person('lin', { pose: 'hips', face: 'angry' }, 210, -95, 330, { hidden: true }),
      m7: person('qiang', { pose: 'climb', face: 'shock' }, 20, -152, 260, { hidden: true }),
      m5: pic('wall', 90, -175, 520),
      m1: person('qiang', { pose: 'think', face: 'worried' }, -215, -220, 270, {
        frames: [{ pose: 'jump', face: 'pain' }],
        button: ['onBtn2'],
      }),
      m3: pic('stool', -215, -350, 120, { hidden: true }),
      m4: person('qiang', { pose: 'stand', face: 'worried' }, -215, -165, 270, {
        hidden: true,
        frames: [{ pose: 'jump', face: 'pain' }],
      }),
      m2: pic('stool', 250, -370, 120),
      dialogueNode: bubble('这么高我该\n咋跳过去呐？', -165, 54, { tail: -1, size: 32, wrong: '凳子说它\n只管坐！' }),
      dialogueNode2: bubble('又想逃\n出去上网？', 95, 150, { hidden: true, tail: 2, size: 32 }),
      rightNode: rightMark(90, -345),
    },
    hint: '人长不高，墙可以变矮。',
    answer: '按住围墙，往下一划，把墙压低。',
    caption: '墙矮了，老师却高了。',
    solve: (f, n) => [f.wait(2.2), f.swipe(n.m5, 0, -120)],
    fail: (f, n) => f.drag(n.m2, [180, 40]),
  },
  (l, n) => {
    const low = () => l.home(n.m5).y - 250
    const twitch = n.m5.run(forever(wait(2.5), moveBy(0, -16, 0.12), moveBy(0, 16, 0.3)))
    let pressed = 0
    wiped(l, n.m5, (from, to) => {
      pressed += from.y - to.y
      if (to.y < from.y) n.m5.y = Math.max(low(), n.m5.y + to.y - from.y)
    })
    l.tap(n.m5, () => l.clickMusic())
    wantsTap(l, n.m5)
    // Listens on the root, since the stroke may have begun on the boy.
    l.root.on('up', fall, 'capture')

    l.drag(n.m2, {
      drop({ nudged }) {
        // The stool may be dropped on the boy or anywhere in front of the wall.
        if (liesOn(n.m2, n.m1) || (!nudged && n.m2.y < -280)) return climb()
        l.clickMusic()
        l.goHome(n.m2)
        l.after(0.3, () => l.wrongOn(n.m2))
      },
    })
    return { onBtn2: () => !l.isEnd && jump(n.m1, '不够高') }

    /** Even from the stool the boy does not jump high enough: everything goes back, and no heart is lost. */
    function climb() {
      l.swap(n.m1, n.m4)
      l.swap(n.m2, n.m3)
      jump(n.m4, '还是不够高')
      l.after(2, () => {
        if (l.isEnd) return
        l.swap(n.m4, n.m1)
        l.swap(n.m3, n.m2)
        n.m2.pos = l.home(n.m2)
      })
    }

    function jump(who: Node, words: string) {
      if (l.isPlaying) return
      l.isPlaying = true
      who.frame(1)
      n.dialogueNode.active = false
      who.run(
        repeat(
          2,
          moveBy(0, 20, 0.2),
          moveBy(0, -20, 0.2),
          call(() => l.sound('jump')),
        ),
      )
      l.after(0.8, () => {
        l.isPlaying = false
        who.frame(0)
        l.say(n.dialogueNode)
        sayAside(l, n.dialogueNode, words, 2.5)
      })
    }

    function fall() {
      // Pushing the wall upwards does not count against the next push downwards.
      pressed = Math.max(0, pressed)
      if (l.ignoresTouches || (pressed <= 50 && n.m5.y > low() + 20)) return
      l.isEnd = true
      l.staysCalm(n.m7)
      twitch.stop()
      n.m5.run(moveTo(n.m5.x, low(), 0.3))
      l.at({
        0.5() {
          // Hides the boy in every state, since he may still stand on the stool.
          for (const node of [n.m1, n.m2, n.m3, n.m4, n.dialogueNode]) node.active = false
          n.m7.active = true
        },
        0.7() {
          l.sound('scream')
          n.m6.active = true
        },
        0.9: () => l.say(n.dialogueNode2),
        1: () => n.m7.run(l.shake(3, { seconds: 0.1, axis: 'y' })),
        1.3: () => n.m7.run(moveBy(0, -100, 0.2)),
        1.5: () => l.sound('box'),
        1.8() {
          l.sound('cryBoy')
          l.playRightAction()
        },
      })
    }
  },
)
