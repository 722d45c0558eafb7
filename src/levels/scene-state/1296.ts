import {
  bubble,
  isGivenAway,
  isOnItsWay,
  level,
  liesOn,
  overCard,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  teacher,
} from '../kit/index.ts'

export default level(
  1296,
  SceneState,
  {
    title: '不让小明熬夜玩手机！',
    nodes: {
      room: place('dormitory', { ground: -130 }),
      '#night': overCard('#2a2f6b', { opacity: 150 }),
      m7: person('xiaoming', { pose: 'hold', hold: 'phone-game', face: 'happy' }, 140, -215, 280),
      m6: person('xiaoming', { pose: 'raise', face: 'shock' }, 140, -215, 280, { hidden: true }),
      m2: teacher('lin', { pose: 'hips', face: 'grumpy' }, -200, -175, 330, { button: ['clickMusic'] }),
      m3: teacher('lin', { pose: 'hold', hold: 'phone-game', face: 'smirk' }, -200, -175, 330, { hidden: true }),
      m8: person('xiaoming', { pose: 'cry' }, 140, -215, 280, { hidden: true }),
      m1: pic('phone-game', 140, -255, 110, { opacity: 0 }),
      dialogueNode: bubble('这么晚了？\n还玩手机干嘛？', -130, 85, { tail: -1, size: 32, wrong: '台灯可\n没偷玩！' }),
      lamp: pic('desk-lamp', 290, -370, 120, { button: ['onBtn', '3'] }),
      rightNode: rightMark(-25, -90),
    },
    hint: '手机不在手里，就玩不成了。该交给谁保管呢？',
    answer: '把小明手里的手机拖给老师。',
    caption: '手机：终于可以睡觉了。',
    solve: (f, n) => f.drag(n.m1, n.m2),
    fail: (f, n) => f.tap(n.lamp),
  },
  (l, n) => {
    const held = (held: boolean) => {
      n.m1.opacity = held ? 255 : 0
      n.m7.active = !held
      n.m6.active = held
    }
    l.bothWays(n.m1, n.m2)
    l.drag(n.m1, {
      grab: () => held(true),
      drop({ nudged }) {
        l.clickMusic()
        if (!liesOn(n.m1, n.m2) && !liesOn(n.m1, n.dialogueNode)) {
          l.goHome(n.m1)
          l.after(0.1, () => held(false))
          if (!nudged && !isOnItsWay(l, n.m1, n.m2) && isGivenAway(l, n.m1)) l.after(0.3, () => l.wrongOn(n.m1))
          return
        }
        l.isEnd = true
        for (const node of [n.m1, n.m6, n.m7]) node.active = false
        l.swap(n.m2, n.m3)
        n.m8.active = true
        n.dialogueNode.active = false
        l.say(n.dialogueNode, undefined, '手机没收了！')
        n.m8.run(l.shake(4))
        l.sound('cryBoy')
        l.after(1, () => l.playRightAction())
      },
    })
  },
)
