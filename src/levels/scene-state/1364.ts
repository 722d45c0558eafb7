import {
  call,
  distanceFromHome,
  drawing,
  fadeOut,
  group,
  hide,
  level,
  minds,
  moveBy,
  moveTo,
  par,
  person,
  pic,
  place,
  randomInt,
  rightMark,
  SceneState,
  scaleTo,
  sineOut,
  trembles,
  turnBy,
  turnTo,
  wait,
  wiggle,
} from '../kit/index.ts'

const pile = [
  [-48, 30],
  [48, 30],
  [-95, 8],
  [95, 8],
  [0, 4],
] as const
const spread = [
  [-15, -62],
  [135, -62],
  [-90, 0],
  [210, 0],
  [60, 0],
] as const

/** A thing that was dragged farther than this was taken away and not merely touched. */
const AWAY = 80

export default level(
  1364,
  SceneState,
  {
    title: '找到混入元宵里面的\n乒乓球！',
    nodes: {
      home: place('new-year', { ground: -150 }),
      // No lantern hangs behind the question.
      '#wall': drawing([{ box: [-45, 0, 90, 175], fill: '#fde4d3' }], -42, 110, [0, 0]),
      '#stool': pic('stool', 0, -215, 135),
      boy: person('xiaoming', { pose: 'think', face: 'worried' }, 0, -20, 280, {
        frames: [
          { pose: 'stand', face: 'shock' },
          { pose: 'cheer', face: 'laugh' },
        ],
      }),
      m2: pic('round-table', 0, -190, 480),
      m1: pic('plate', -60, -100, 330),
      m4: group(-60, -75, {
        children: {
          balls: pile.map(([x, y]) => pic('tangyuan-ball', x, y, 84)),
          m5: pic('red-ring', 0, 0, 125, { hidden: true }),
        },
      }),
      rightNode: rightMark(225, -60),
    },
    hint: '元宵不会蹦，乒乓球会。要是盘子和桌子都不在了呢？',
    answer: '先把盘子拖走，再把桌子也拖走，会弹起来的就是乒乓球。',
    caption: '元宵落地是“啪”，乒乓球落地是“乒乓”。',
    solve(f, n) {
      if (n.m1.visible) f.drag(n.m1, [220, -100])
      f.wait(1.6)
      f.drag(n.m2, [250, -190])
    },
    fail: (f, n) => f.drag(n.m2, [250, -190]),
  },
  (l, n) => {
    let isPlateGone = false
    minds(l, n.boy, '元宵晕车啦！')
    // Touching a ball makes it wiggle, but does not drag the plate on which it lies.
    for (const ball of n.balls)
      ball.on('up', () => {
        if (!l.ignoresTouches) wiggle(ball)
      })
    l.drag(n.m1, {
      bounds: null,
      drop() {
        l.clickMusic()
        if (distanceFromHome(l, n.m1) <= AWAY) return l.goHome(n.m1)
        isPlateGone = true
        trembles(l, n.m2)
        n.m1.run(fadeOut(0.2), hide)
        l.after(0.2, () => {
          l.sound('movra_dasp_right_ding')
          for (const [i, ball] of n.balls.entries()) {
            const [x, y] = spread[i]!
            ball.run(wait(i * 0.1), par(moveTo(x, y, 0.8), turnTo(360, 0.8)))
          }
        })
      },
    })
    l.drag(n.m2, {
      bounds: null,
      drop({ nudged }) {
        l.clickMusic()
        if (isPlateGone && distanceFromHome(l, n.m2) > AWAY) return fall()
        // Pulling the table away is wrong while the plate still stands on it.
        l.miss(n.m2, { wrong: !isPlateGone && !nudged, pause: 0.3 })
      },
    })

    function fall() {
      l.isEnd = true
      n.m2.run(fadeOut(0.2), hide)
      l.at({
        0.2() {
          l.sound('fall')
          n.boy.frame(1)
          for (const ball of n.balls) ball.run(par(moveBy(0, -200, 0.7), turnBy(360, 0.5)))
        },
        0.9: () => land(randomInt(0, 4)),
        1.9: () => l.playRightAction(),
      })
    }
    /** Four balls stay where they fell; the fifth is the table tennis ball and bounces. */
    function land(found: number) {
      const bounce = (height: number) => [
        call(() => l.sound('ball')),
        moveBy(0, height, 0.3, sineOut),
        moveBy(0, -height, 0.3, t => 1 - sineOut(1 - t)),
      ]
      for (const [i, ball] of n.balls.entries()) {
        if (i !== found) ball.run(scaleTo({ x: 1.15, y: 0.75 }, 0.1))
        else
          ball.run(
            ...bounce(90),
            ...bounce(40),
            call(() => {
              n.m5.pos = ball.pos
              n.m5.active = true
              n.boy.frame(2)
            }),
          )
      }
    }
  },
)
