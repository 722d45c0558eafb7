import {
  box,
  bubble,
  drawing,
  explains,
  FinishFlag,
  leadsTo,
  level,
  moveBy,
  moveTo,
  par,
  person,
  pic,
  place,
  points,
  quipsAtTouch,
  turnTo,
  v,
} from '../kit/index.ts'

export default level(
  565,
  FinishFlag,
  {
    title: '跷跷板比赛，\n怎么让小男孩赢？',
    nodes: {
      park: place('park', { ground: -80 }),
      '#stand': drawing([{ outline: points('-55,-70 55,-70 0,55'), fill: '#4b5170' }], 20, -235, [110, 125]),
      seesaw: box(20, -180, 540, 26, { fill: '#f2625a', line: '#c9485b', lineWidth: 5, round: 12, angle: 10 }),
      middle: box(20, -80, 150, 260, { blocks: true }),
      seat: box(20, -158, 92, 26, { fill: '#ffc93c', line: '#e0a21c', lineWidth: 5, round: 12, angle: 10 }),
      boy: person('doudou', { pose: 'sit', face: 'worried' }, -205, -52, 170, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      man: person('bigman', { pose: 'sit', face: 'smirk' }, 227, -85, 250, {
        frames: [
          { pose: 'fall', face: 'shock', floats: true },
          { pose: 'sit', face: 'dizzy' },
        ],
      }),
      bagArray: [
        pic('hamburger', -60, -385, 100, { z: 1 }),
        pic('feather', 70, -385, 100, { z: 1 }),
        person('pangpang', { pose: 'stand', face: 'happy' }, -235, -312, 220, {
          z: 1,
          frames: [{ pose: 'sit', face: 'laugh' }],
        }),
      ],
      says: bubble('你太轻啦！', 190, 80, { size: 28, wrong: '一人一座！' }),
    },
    hint: '左下角那位朋友，分量不轻。两头都满了，哪儿还空着？',
    answer: '把左下角的小伙伴拖到跷跷板中间，“咚”的一声，大个子就被弹走了。',
    caption: '小伙伴：我就是重在参与。',
    checks: { alsoSolves: n => [n.seat] },
    solve: (f, n) => f.drag(n.bagArray[2], n.middle),
    fail: (f, n) => f.drag(n.bagArray[0], n.middle),
  },
  (l, n) => {
    const { man, boy, seesaw, seat } = n
    const heavy = n.bagArray[2]
    l.tapWrong(man, boy, seesaw, seat)
    leadsTo(l, [man, boy], heavy)
    for (const who of [man, boy]) explains(l, n.says, [[who, '我才不下去！']])
    quipsAtTouch(l, n.bagArray[0], man, '吃十个也没用！')
    quipsAtTouch(l, n.bagArray[1], man, '羽毛更轻！')
    l.items({ moves: n.bagArray, fixed: [n.middle], onto: [n.middle, boy, man, seesaw], right: n.bagArray[2], goal: n.middle })
    l.bothWays(heavy, seat, () => l.solve(heavy))
    // Not to be pulled to him: whoever presses the boy's side down would meet him there by chance.
    l.belongsTo(heavy, seesaw)
    l.tapCounts(seat)
    l.onRight = () => {
      heavy.frame(1)
      heavy.run(moveTo(20, -65, 0.1))
      l.sound('boing')
      seesaw.run(turnTo(-12, 0.3))
      boy.run(moveBy(0, -85, 0.3))
      l.after(0.15, () => {
        man.frame(1)
        n.says.active = false
        man.run(par(moveBy(25, 150, 0.3), turnTo(20, 0.3)), par(moveBy(0, -320, 0.4), turnTo(0, 0.4)))
      })
      l.after(0.9, () => {
        boy.frame(1)
        man.frame(2)
        n.says.at(235, -80)
        l.say(n.says, undefined, '哎哟！')
        l.playRightAction(l.root, v(-205, -320))
      })
    }
  },
)
