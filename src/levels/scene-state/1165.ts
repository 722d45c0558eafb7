import {
  area,
  bubble,
  denies,
  level,
  liesOn,
  minds,
  person,
  pic,
  pickUp,
  place,
  replies,
  rightMark,
  rubbing,
  SceneState,
  TAP_SLOP,
  wearOff,
} from '../kit/index.ts'

const listening = { button: ['touchBtn', '3'] as const }

export default level(
  1165,
  SceneState,
  {
    title: '找到偷偷化妆的女生。',
    nodes: {
      room: place('classroom'),
      girl1: person('moli', { pose: 'stand', face: 'blush' }, -225, -160, 300, {
        ...listening,
        frames: [{ pose: 'pray', face: 'love' }],
      }),
      man0: person('xueer', { pose: 'stand', face: 'blush' }, 0, -160, 300),
      man1: person('xueer', { pose: 'stand', face: 'smile', wear: 'rouge' }, 0, -160, 300),
      girl3: person('tiantian', { pose: 'stand', face: 'blush' }, 225, -160, 300, {
        ...listening,
        frames: [{ pose: 'pray', face: 'love' }],
      }),
      face: area(0, -130, 150, 110),
      mirror: pic('mirror', 190, -385, 110),
      letter: pic('washcloth', -160, -375, 130, { children: { '#drops': pic('droplet', 30, -50, 32) } }),
      says: bubble('这样更好看！', -130, 70, { hidden: true, tail: -1 }),
      rightNode: rightMark(20, -385),
    },
    hint: '谁的红脸蛋是画上去的？拿毛巾擦一擦就知道。',
    answer: '拿毛巾在中间女生的脸上来回擦，把妆擦掉。',
    caption: '还是原装的好看！',
    solve(f, n) {
      const strokes = Array.from({ length: 16 }, (_, i) => [i % 2 ? 40 : -40, -130] as const)
      f.drag(n.letter, ...strokes)
    },
    fail: (f, n) => f.tap(n.girl1),
  },
  (l, n) => {
    const { letter: cloth, face, man1 } = n
    const [drop] = cloth.children
    l.setTouch(n.mirror, [], { miss: 'wrong' })
    replies(l, n.girl1, '我是热的！')
    replies(l, n.girl3, '我是跑红的！')
    minds(l, n.girl1, '照完更红了！')
    denies(l, man1, '我天生脸红！')
    pickUp(l, cloth, man1)
    l.drag(cloth, {
      move(touch) {
        drop!.active = false
        if (!liesOn(cloth, face) || touch.maxDistance <= TAP_SLOP) return
        if (!wearOff(man1, 7 * rubbing(touch))) return
        l.isEnd = true
        home()
        for (const girl of [n.girl1, n.girl3]) girl.frame(1)
        l.say(n.says, undefined, '这样更好看！')
        l.sound('wow')
        l.after(0.8, () => l.playRightAction())
      },
      drop() {
        home()
        if (man1.opacity < 255) l.say(n.says, 1, '咦，掉色了？')
      },
    })

    function home() {
      drop!.active = true
      l.goHome(cloth)
    }
  },
)
