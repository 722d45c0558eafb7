import {
  bubble,
  forever,
  leadsTo,
  level,
  liesOn,
  minds,
  moveBy,
  pic,
  picture,
  place,
  rightMark,
  SceneState,
  scaleTo,
  turnBy,
} from '../kit/index.ts'

/** Rockets on the Earth, nose inward, so that all push upward once the Earth has turned. */
const fitted = (around: number, size: number) => {
  const angle = ((around - 36) * Math.PI) / 180
  return pic('rocket', -Math.sin(angle) * 150, -Math.cos(angle) * 150, size, { hidden: true, angle: around - 36 - 45 })
}

export default level(
  1099,
  SceneState,
  {
    title: '火球来了，\n快救救地球！',
    nodes: {
      sky: place('space'),
      earchNode: pic('earth-worried', -10, -60, 260, {
        frames: [picture('earth-happy', 260)],
        children: { fitted: [fitted(-38, 105), fitted(38, 105), fitted(0, 160)] },
      }),
      fireballNode: pic('fireball', 235, 110, 170),
      rocketNode: [pic('rocket', 0, -375, 150), pic('rocket', -150, -385, 100), pic('rocket', -270, -385, 100)],
      spaceshipNode: pic('flying-saucer', 230, -370, 140),
      plea: bubble('快带我走！', -238, -30, { by: 'earchNode', size: 32 }),
      first: bubble('小的先来！', 210, -120, { hidden: true, tail: 'left' }),
      wonder: bubble('地球跑了？', 185, -245, { hidden: true, tail: 1 }),
      rightNode: rightMark(-60, -30),
    },
    hint: '打不过就跑。可是地球没有腿……',
    answer: '先把两个小火箭拖到地球上，再拖大火箭。',
    caption: '地球：借过，借过！',
    solve(f, n) {
      for (const i of [1, 2, 0]) if (n.rocketNode[i]!.active) f.drag(n.rocketNode[i]!, n.earchNode)
    },
    fail: (f, n) => f.tap(n.fireballNode),
  },
  (l, n) => {
    const { earchNode: earth, fireballNode: fireball, rocketNode: rockets, fitted } = n
    const [big, ...small] = rockets
    let mounted = 0
    fireball.run(forever(scaleTo(1.2, 0.2), scaleTo(1, 0.2)))
    l.tapWrong(fireball)
    minds(l, earth, '别惹它生气！')
    // The Earth cannot move by itself: touching it makes a rocket wiggle.
    leadsTo(l, earth, small[0])
    l.setTouch(n.spaceshipNode)
    small.forEach((rocket, i) => {
      l.setTouch(rocket, [{ on: earth, run: () => mount(rocket, i) }])
    })
    l.setTouch(big, [{ on: earth, when: () => mounted === 2, run: () => mount(big, 2) }], {
      after: () => mounted < 2 && liesOn(big, earth) && l.say(n.first, 1),
    })
    function mount(rocket: (typeof rockets)[number], i: number) {
      mounted++
      l.clickMusic()
      rocket.active = false
      fitted[i]!.active = true
      if (mounted === 3) flee()
    }
    function flee() {
      l.isEnd = true
      n.first.active = n.plea.active = false
      earth.frame(1)
      earth.run(turnBy(36, 0.5), moveBy(0, 1000, 1))
      l.after(0.5, () => l.sound('rocket'))
      l.after(0.9, () => fireball.run(moveBy(-750, -480, 0.8)))
      l.after(1.5, () => l.say(n.wonder))
      l.after(1.9, () => l.playRightAction())
    }
  },
)
