import {
  bubble,
  ControlNode,
  curveBy,
  drawing,
  level,
  minds,
  type Node,
  par,
  person,
  pic,
  place,
  points,
  type Shape,
  scaleTo,
  v,
} from '../kit/index.ts'

/** Streaks of chalk, where somebody wiped his fingers. */
const streaks = ['-48,112 -30,88', '-32,120 -14,96', '-16,126 2,102', '50,12 70,4'].map(
  (path): Shape => ({ line: points(path), stroke: '#ff9fb6', width: 8 }),
)

export default level(
  1247,
  ControlNode,
  {
    title: '谁在黑板上乱写乱画？',
    nodes: {
      room: place('classroom'),
      doodle: pic('teacher-doodle', 0, 60, 290),
      teacher: person('lin', { pose: 'hips', face: 'angry' }, 0, -215, 310, { hidden: true }),
      s1: person('bully', { pose: 'hips', face: 'smirk' }, -220, -240, 290, { frames: [{ face: 'laugh' }, { face: 'shy' }] }),
      s2: person('doudou', { pose: 'stand', face: 'kiss' }, 220, -240, 290, {
        frames: [{ pose: 'shrug', face: 'shy' }],
        children: { '#dust': drawing(streaks, 0, 0, [0, 0]) },
      }),
      bear: pic('teddy-bear', -220, -215, 90, { hidden: true }),
      chalk: pic('chalk', 200, -215, 90, { hidden: true, tint: '#f79bb0' }),
      sorry: bubble('老师\n我开玩笑的！', 190, 0, { tail: 1, hidden: true }),
    },
    hint: '看看谁身上沾了粉笔灰，再抖一抖他的口袋。',
    answer: '连点三下右边戴眼镜的豆豆，他口袋里会掉出一支粉笔。',
    caption: '画得挺像，罚你再画一百遍。',
    solve: (f, n) => f.tap(n.s2, 3),
    fail: (f, n) => f.tap(n.s1, 3),
  },
  (l, n) => {
    let isCleared = false
    minds(l, n.s1, '别说出去！')

    function fallsOut(item: Node) {
      l.isPlaying = true
      l.sound('pop')
      item.scale = 0
      item.active = true
      item.run(par(curveBy([v(0, -80), v(20, -160), v(60, -180)], 0.2), scaleTo(1, 0.3)))
    }

    n.s1.on('start', () => {
      if (isCleared && !l.ignoresTouches) l.wrongOn(n.s1)
    })
    l.knock(n.s1, 3, () => {
      if (isCleared) return
      fallsOut(n.bear)
      n.s1.frame(2)
      l.after(1, () => {
        l.isPlaying = false
        isCleared = true
        l.wrongOn(n.s1)
      })
    })
    l.knock(n.s2, 3, () => {
      fallsOut(n.chalk)
      n.s2.frame(1)
      l.after(1, () => {
        l.isEnd = true
        l.sound('uhOh')
        n.teacher.active = true
        l.say(n.sorry)
        n.s1.frame(1)
        n.s1.run(l.hop(3))
        l.after(0.5, () => l.playRightAction(l.root, v(108, -385)))
      })
    })
  },
)
