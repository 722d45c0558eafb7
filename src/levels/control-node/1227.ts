import {
  ControlNode,
  call,
  curveTo,
  drawing,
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
  scaleTo,
  v,
  wiggle,
} from '../kit/index.ts'

const [LOWEST, HIGHEST] = [-180, 104]
const hole = (y: number) => ({ circle: [0, y, 5] as const, fill: '#7482a8' })

export default level(
  1227,
  ControlNode,
  {
    title: '投进篮球！',
    nodes: {
      ground: place('playground'),
      pole: drawing(
        [
          { box: [-13, -280, 26, 560], round: 10, fill: '#b9c5dc' },
          { box: [-45, -290, 90, 26], round: 10, fill: '#8e9dbf' },
          ...[-220, -160, -100, -40, 20, 80].map(hole),
        ],
        -299,
        -110,
        [90, 580],
      ),
      touchErrorNode: [pic('stool', 75, -240, 110)],
      thrower: person('kid', { pose: 'hold', hold: 'nothing', face: 'worried' }, 222, -218, 290, {
        frames: [{ pose: 'throw' }, { pose: 'cheer', face: 'laugh' }],
      }),
      ball: pic('basketball', 222, -278, 90, { scale: 0.8, area: [130, 130] }),
      hoop: pic('hoop-side', -190, 100, 272),
      throwButton: pushButton('投篮', 60, -385, 180),
    },
    hint: '够不着篮筐？看看柱子，上面有一排孔。',
    answer: '把篮筐沿着柱子一直拉到最下面，再点“投篮”。',
    caption: '谁说进步一定要往上？',
    solve(f, n) {
      f.swipe(n.hoop, 0, -280)
      f.wait(0.2)
      f.tap(n.throwButton)
    },
    fail: (f, n) => f.tap(n.throwButton),
  },
  (l, n) => {
    minds(l, n.thrower, '我只是替补！')
    const { hoop, ball, thrower } = n
    let isLow = false
    let isFlying = false
    l.decoys(n.touchErrorNode, { pulse: 0 })

    l.drag(hoop, {
      moves: false,
      gate: () => !isFlying,
      grab: () => l.clickMusic(),
      move({ dy }) {
        l.rattle()
        hoop.y = Math.max(LOWEST, Math.min(HIGHEST, hoop.y + dy))
      },
      drop({ tapped }) {
        // If the hoop is let go below the thrower's head, it sinks to its lowest place.
        isLow = hoop.y < -20
        if (isLow) hoop.run(moveTo(hoop.x, LOWEST, 0.1))
        else if (tapped) wiggle(hoop)
      },
    })
    // Most players first try to throw the ball by hand: that shows how far it flies, and a miss costs nothing.
    for (const node of [ball, thrower]) onAnyGesture(l, node, () => isFlying || fly(true))

    n.throwButton.on('start', () => {
      if (l.isEnd) return
      l.clickMusic()
      l.wobble(n.throwButton)
      if (!isFlying) fly()
    })

    function fly(isFree = false) {
      const { x, y } = hoop
      const hits = isLow
      const ground = hits ? v(x + 85, y - 160) : v(x - 100, -370)
      const flight = hits
        ? curveTo([v(222, -278), v(-17, -172), v(x + 85, y - 74)], 0.5)
        : curveTo([v(-17, -172), v(x, -250), ground], 0.5)
      isFlying = true
      l.isEnd = hits
      l.release(hoop)
      takeBall()
      thrower.frame(1)
      ball.run(
        par(scaleTo(1, 0.3), flight),
        call(() => l.sound('ball')),
        jumpTo(ground.x, ground.y, 0.5, { height: 50, count: hits ? 1 : 2 }),
        call(hits ? win : () => miss(isFree)),
      )
    }
    function takeBall() {
      ball.pos = l.home(ball)
      ball.scale = 0.8
      thrower.frame(0)
    }
    function win() {
      thrower.frame(2)
      thrower.run(moveBy(-55, 30, 0.1), l.hop(2))
      l.sound('yeah')
      l.after(1, () => l.playRightAction(l.root, v(-85, -120)))
    }
    function miss(isFree: boolean) {
      if (!isFree) l.playWrongAction(l.root, ball.pos)
      isFlying = false
      l.after(0.8, () => isFlying || takeBall())
    }
  },
)
