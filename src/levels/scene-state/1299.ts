import {
  area,
  bubble,
  call,
  distanceFromHome,
  jumpTo,
  level,
  minds,
  moveBy,
  moveTo,
  onAnyGesture,
  par,
  person,
  pic,
  place,
  pushButton,
  quipsAtTouch,
  rightMark,
  SceneState,
  scaleTo,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

export default level(
  1299,
  SceneState,
  {
    title: '进球！',
    nodes: {
      meadow: place('meadow'),
      '#net': pic('goal-net', 0, 25, 440),
      m5: area(0, 15, 300, 270),
      m4: pic('bear-standing', 0, -15, 270),
      boast: bubble('谁也别想进！', 190, 160, { by: 'm4', tail: -1, size: 30 }),
      kicker: person('xiaoming', { pose: 'hips' }, -120, -265, 235, {
        frames: [{ pose: 'kick' }, { pose: 'cheer' }],
      }),
      cone: pic('traffic-cone', -285, -335, 100, { button: ['onBtn', '3'] }),
      bottle: pic('water-bottle', 300, -250, 90, { button: ['clickMusic'] }),
      m3: pic('soccer-ball', 10, -350, 90),
      kickBtn: pushButton('踢', 225, -375, 170),
      rightNode: rightMark(235, -130),
    },
    hint: '守门员不下班，你就送他下班。',
    answer: '先把大熊从球门里拖出去，再点“踢”。',
    caption: '熊去门空，好球！',
    solve(f, n) {
      if (n.m4.active) f.drag(n.m4, [-200, -330])
      f.wait(0.5)
      f.tap(n.kickBtn)
    },
    fail: (f, n) => f.tap(n.kickBtn),
  },
  (l, n) => {
    minds(l, n.kicker, '熊掌比我脸大！')
    quipsAtTouch(l, n.cone, n.kicker, '它只管拦车！')
    const { kicker, m3: ball, m4: keeper } = n
    let isGuarded = true
    let holdsBall = false
    l.pulsed = [0.1, 0.1, 0.1]
    l.drag(keeper, {
      top: true,
      gate: () => isGuarded,
      move() {
        // Pulled away, he drops the ball that he has just caught.
        if (holdsBall) l.comeDown(ball, -95)
        holdsBall = false
      },
      drop() {
        l.clickMusic()
        if (n.m5.contains(keeper.toWorld())) return l.goHome(keeper)
        isGuarded = false
        n.boast.active = false
        const leave = moveTo(Math.sign(keeper.x || 1) * 500, keeper.y, 0.4)
        keeper.run(
          leave,
          call(() => (keeper.active = false)),
        )
      },
    })
    l.tap(n.kickBtn, kick)
    // Touching the ball makes the keeper wiggle while he is in the way.
    onAnyGesture(l, ball, () => (isGuarded ? wiggle(keeper) : kick()))

    function kick() {
      if (distanceFromHome(l, ball) > 0) return
      const { x, y } = l.home(keeper)
      l.clickMusic()
      l.sound('kick')
      kicker.frame(1)
      if (isGuarded) l.isPlaying = true
      else l.isEnd = true
      const land = call(isGuarded ? save : score)
      ball.run(par(scaleTo(0.8, 0.3), jumpTo(x, y + (isGuarded ? -20 : 60), 0.5, { height: 100 })), land)
    }

    /** A saved ball costs a heart, and comes back when the cross has gone. The keeper can be pulled away at once. */
    function save() {
      l.isPlaying = false
      holdsBall = true
      wordsOf(n.boast).text = '接住啦！'
      for (const node of [keeper, ball]) node.run(l.shake(3, { axis: 'y' }))
      l.after(0.6, () => l.playWrongAction())
      l.after(1.2, () => {
        wordsOf(n.boast).text = '谁也别想进！'
        holdsBall = false
        ball.stop()
        ball.pos = l.home(ball)
        ball.scale = 1
        kicker.frame(0)
      })
    }
    function score() {
      l.at({
        0.3: () => ball.run(moveBy(0, -140, 0.2)),
        0.5() {
          l.sound('cheer')
          kicker.frame(2)
          kicker.run(l.shake(3, { axis: 'y' }))
        },
        2.1: () => l.playRightAction(),
      })
    }
  },
)
