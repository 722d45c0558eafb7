import {
  area,
  bubble,
  denies,
  fadeOut,
  level,
  liesOn,
  person,
  pic,
  place,
  quipsAtTouch,
  replies,
  rightMark,
  SceneState,
  wantsPull,
} from '../kit/index.ts'

const disguise = { wear: ['moustache', 'glasses'] } as const

export default level(
  1228,
  SceneState,
  {
    title: '以下哪位家长是扮演的？',
    nodes: {
      room: place('classroom'),
      '#mother': person('mother', { pose: 'stand' }, -230, -185, 330, {
        button: ['onBtn', '1'],
        frames: [{ face: 'laugh' }],
      }),
      '#grandpa': person('grandpa', { pose: 'hips' }, 232, -185, 320, {
        button: ['onBtn', '3'],
        frames: [{ face: 'laugh' }],
      }),
      '#stool': pic('stool', 0, -330, 130),
      man1: person('xiaoming', { ...disguise, face: 'smirk' }, 0, -130, 270, {
        frames: [{ wear: 'glasses', pose: 'shrug', face: 'shock' }],
      }),
      touchNode: area(0, -325, 0, 0),
      bag1: pic('handbag', 0, -320, 175),
      bag2: pic('shopping-bags', 115, -370, 110),
      dialogueNode: bubble('被发现了', 135, 80, { hidden: true, tail: -3 }),
      rightNode: rightMark(-110, -385),
    },
    hint: '这位家长，您站在什么上面？',
    answer: '把中间家长脚前的手提包拖开，下面是一张凳子。',
    caption: '家长会的门票：一撇小胡子。',
    solve: (f, n) => f.drag(n.bag1, [-235, -390]),
    fail: (f, n) => f.tap(n.bag2),
  },
  (l, n) => {
    l.pulsed = [0.1, 0.1, 0.1]
    denies(l, n.man1, '这么高，当然是爸爸！')
    replies(l, l.root.part('#mother'), '我请假来的！')
    replies(l, l.root.part('#grandpa'), '我只有牙是假的！')
    l.setTouch(n.bag2, [], { miss: 'wrong' })
    quipsAtTouch(l, n.bag2, n.man1, '里面是作业……\n啊不，是青菜！')
    wantsPull(l, n.bag1)
    l.drag(n.bag1, {
      drop({ nudged }) {
        if (nudged && liesOn(n.bag1, n.touchNode)) return l.goHome(n.bag1)
        l.isEnd = true
        n.bag1.run(fadeOut(0.3))
        n.man1.frame(1)
        for (const parent of ['#mother', '#grandpa']) l.root.part(parent).frame(1)
        l.sound('scale')
        l.say(n.dialogueNode)
        l.after(1.4, () => l.playRightAction())
      },
    })
  },
)
