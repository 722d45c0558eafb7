import {
  area,
  bubble,
  fadeOut,
  group,
  leadsTo,
  level,
  liesOn,
  minds,
  person,
  pic,
  place,
  replies,
  rightMark,
  SceneState,
  text,
  wantsPull,
} from '../kit/index.ts'

export default level(
  1285,
  SceneState,
  {
    title: '小明为啥这么高了？',
    nodes: {
      room: place('classroom'),
      friend: person('doudou', { pose: 'point', face: 'surprised', flip: true }, 225, -240, 270, { frames: [{ face: 'laugh' }] }),
      m4: area(-25, -310, 0, 0),
      m3: person('xiaoming', { pose: 'hips', face: 'smirk' }, -60, -143, 320, { frames: [{ pose: 'shrug', face: 'shy' }] }),
      '#soles': group(-60, -335, {
        children: {
          tower3: pic('insole', 0, -24, 130),
          tower2: pic('insole', 0, 0, 130),
          tower: pic('insole', 0, 24, 130),
          label: text('增高鞋垫\n20厘米', -145, 68, 32, { align: 'center' }),
        },
      }),
      m2: pic('sneakers', -16, -319, 218),
      dialogueNode: bubble('我身高一米八！', -60, 110, { size: 34 }),
      dialogueNode2: bubble('算上增高鞋垫的！', -60, 110, { hidden: true, size: 34 }),
      cup: pic('water-bottle', -285, -375, 100, { button: ['onBtn', '1'] }),
      rightNode: rightMark(85, -350),
    },
    hint: '长高，是从脚下开始的。',
    answer: '把小明脚上的大鞋子拖开，看看鞋里垫了什么。',
    caption: '净身高一米六，鞋垫二十厘米。',
    solve: (f, n) => f.drag(n.m2, [200, -395]),
    fail: (f, n) => f.tap(n.cup),
  },
  (l, n) => {
    const soles = [n.tower, n.tower2, n.tower3, n.label]
    for (const sole of soles) sole.active = false
    replies(l, n.friend, '昨天还没我高！')
    minds(l, n.friend, '喝水不长个！')
    wantsPull(l, n.m2)
    leadsTo(l, n.m3, n.m2)
    l.drag(n.m2, {
      grab() {
        for (const sole of [n.tower, n.tower2, n.tower3]) sole.active = true
      },
      drop() {
        if (liesOn(n.m2, n.m4)) return l.goHome(n.m2)
        l.isEnd = true
        n.m2.run(fadeOut(0.3))
        l.at({
          0.3() {
            for (const sole of soles) sole.active = true
            n.m3.frame(1)
            n.friend.frame(1)
            n.dialogueNode.active = false
            l.say(n.dialogueNode2, 1.5)
            l.sound('laughBoys')
            n.m3.run(l.shake(3, { distance: 5 }))
          },
          2: () => l.playRightAction(),
        })
      },
    })
  },
)
