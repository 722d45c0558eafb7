import {
  area,
  bubble,
  drawing,
  forever,
  group,
  isGivenAway,
  isOnItsWay,
  level,
  liesOn,
  moveTo,
  person,
  pic,
  place,
  points,
  quips,
  rightMark,
  SceneState,
  scaleTo,
  snowfall,
  tween,
} from '../kit/index.ts'

const tongue = [
  { line: points('-8,-6 40,-2 88,18 140,30'), stroke: '#df6c88', width: 24 },
  { line: points('-8,-4 40,0 88,20 140,32'), stroke: '#f58fa6', width: 17 },
] as const

export default level(
  1360,
  SceneState,
  {
    title: '帮助淘气的小明！',
    nodes: {
      hills: place('winter'),
      '#snow': snowfall(),
      m8: pic('snowman', 235, -60, 190, { button: ['onBtn', '3'] }),
      m5: pic('puddle', 235, -155, 200, { hidden: true, children: { '#carrot': pic('carrot', -35, 12, 50) } }),
      m6: pic('railing', 120, -245, 330, { hidden: true }),
      m4: pic('railing-frozen', 120, -245, 330),
      m1: group(-165, -230, {
        children: {
          boy: person('xiaoming', { pose: 'stand', face: 'pain', wear: ['scarf'] }, 0, 0, 280),
          '#tongue': drawing(tongue, 0, -10, [0, 0]),
        },
      }),
      m7: person('xiaoming', { pose: 'hide', face: 'shy', wear: ['scarf'] }, -165, -230, 280, { hidden: true }),
      m9: area(-15, -225, 300, 170),
      m3: pic('soft-ice-cream', -60, -395, 95),
      m2: pic('torch', 250, -370, 130, {
        children: { flame: pic('fire', 0, 78, 76, { blocks: true }), tip: area(0, 75, 60, 70) },
      }),
      dialogueNode: bubble('我舌头粘在\n栏杆上了！', -165, 20, { wrong: '舌头要\n变冰棍了！' }),
      rightNode: rightMark(60, 60),
    },
    hint: '是冻住的，那就暖和暖和。',
    answer: '把火把拖到舌头粘住的栏杆那里，让冰化开。',
    caption: '真粘住了别硬拽，浇点温水就好。',
    solve: (f, n) => f.drag(n.m2, [-20, -280]),
    fail: (f, n) => f.drag(n.m3, n.m9),
  },
  (l, n) => {
    n.flame.run(forever(scaleTo(1.15, 0.1), scaleTo(1, 0.1)))
    for (const frozen of [n.boy, n.m4, n.m9]) l.bothWays(n.m2, frozen, warm)
    for (const prop of [n.m2, n.m3]) {
      l.drag(prop, {
        top: true,
        judgesNearMisses: true,
        drop({ nudged }) {
          l.clickMusic()
          const isInHisFace = !liesOn(n.tip, n.m9) && liesOn(n.tip, n.boy)
          if (liesOn(n.tip, n.m9) || (prop === n.m2 && !nudged && !isInHisFace && liesOn(prop, n.m9))) return thaw()
          l.miss(prop, { wrong: prop === n.m3 || (!nudged && !isOnItsWay(l, prop, n.m9) && isGivenAway(l, prop)), pause: 0.3 })
        },
      })
    }
    quips(l, n.m2, n.boy, '眉毛烤焦了！')
    /** Puts the flame on the ice and not in the boy's face, wherever it was dropped. */
    function warm() {
      n.m2.run(moveTo(-20, -280, 0.15))
      thaw()
    }
    function thaw() {
      l.isEnd = true
      l.sound('fire')
      const redden = (fraction: number) => {
        const rest = Math.round(255 - 150 * fraction).toString(16)
        n.m4.tint = `#ff${rest}${rest}`
      }
      n.m4.run(tween({ from: 0, to: 1 }, 0.3, redden))
      l.at({
        1() {
          n.m2.active = false
          l.swap(n.m4, n.m6)
        },
        1.6() {
          l.swap(n.m1, n.m7)
          l.swap(n.m8, n.m5)
          n.dialogueNode.active = false
          l.say(n.dialogueNode, undefined, '再也不\n舔栏杆了！')
          l.sound('cryBoy')
          n.m7.run(l.shake())
        },
        2.7: () => l.playRightAction(),
      })
    }
  },
)
