import {
  bubble,
  drawing,
  FinishFlag,
  level,
  moveBy,
  type Node,
  onKnock,
  person,
  pic,
  place,
  type Shape,
  scaleTo,
  v,
  wantsTap,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

const barrel: Shape[] = [
  { box: [-26, -96, 52, 131], round: 14, fill: '#4fa9d8' },
  { box: [4, -96, 22, 131], round: 14, fill: '#2f7fb0' },
]

export default level(
  432,
  FinishFlag,
  {
    title: '我想要一个大气球！',
    nodes: {
      party: place('park'),
      baby: person('baby', { pose: 'raise' }, -245, -300, 190, { button: ['clickMusic'], frames: [{ pose: 'cheer' }] }),
      says: bubble('大大的！', -235, -140),
      pump: pic('air-pump', 190, -290, 260, {
        children: {
          handle: pic('pump-handle', 0, 69, 130),
          // The rod goes down into it.
          '#barrel': drawing(barrel, 0, 0, [0, 0]),
        },
      }),
      limp: pic('balloon-limp', -30, -180, 170),
      blown: pic('balloon', -30, -60, 300, { hidden: true, scaleX: 0.5 }),
      hands: [pic('guide-hand', -20, -225, 84, { opacity: 150 }), pic('guide-hand', 215, -205, 84, { opacity: 150 })],
    },
    hint: '一松手就漏气。你只有一根手指吗？',
    answer: '一根手指按住气球不放，另一根手指点四下打气筒。',
    caption: '气球越大，离“砰”越近。',
    solve(f, n) {
      const lift = f.press(n.limp.active ? n.limp : n.blown)
      const other = f.other()
      for (let i = 0; i < 4; i++) {
        other.tap(n.pump)
        f.wait(1)
      }
      lift()
    },
    fail: 'none',
  },
  (l, n) => {
    const { pump, limp, blown, handle } = n
    let isHeld = false
    let clickNum = 0
    let isRunning = false
    l.rightPause = 1.5
    hold(limp)
    hold(blown)
    // The handle can be pumped up and down without lifting the finger.
    onKnock(l, pump, stroke)
    wantsTap(l, limp, () => wiggle(pump))
    l.onRight = () => {
      blown.run(moveBy(-20, -85, 0.4))
      n.baby.frame(1)
      wordsOf(n.says).text = '哇！'
      l.playRightAction(l.root, v(60, -330))
    }
    l.createResult(() => {
      l.solve()
      limp.active = false
      blown.active = true
      blown.scaleX = 1.1
    }, 'twoFingers')

    function hold(balloon: Node) {
      balloon.on('start', () => {
        isHeld = !l.isEnd
      })
      balloon.on('up', () => {
        if (!isHeld || l.isEnd || l.isFinsh) return
        isHeld = false
        clickNum = 0
        l.sound('shrink')
        blown.run(scaleTo({ x: 0.5, y: 1 }, 0.3))
        l.after(0.3, () => {
          if (l.isEnd || isHeld) return
          l.swap(blown, limp)
          limp.opacity = 255
        })
      })
    }

    function stroke() {
      if (l.isEnd) return
      // Strokes are counted before the pump's handle moves, since quick taps are faster than its animation.
      if (isHeld && clickNum < 4 && ++clickNum === 4) l.isFinsh = true
      if (isRunning) return
      isRunning = true
      handle.run(moveBy(0, -50, 0.15), moveBy(0, 50, 0.15))
      l.after(0.15, () => {
        l.sound('blow')
        if (!isHeld) return limp.run(l.pulse(1.1, { seconds: 0.24 }))
        for (const node of n.hands) node.active = false
        // Made transparent and not hidden, since a hidden node would lose the finger that holds it.
        limp.opacity = 0
        blown.active = true
        blown.run(scaleTo({ x: 0.5 + clickNum * 0.15, y: 1 }, 0.2))
      })
      l.after(0.3, () => {
        isRunning = false
        if (!l.isFinsh) return
        blown.run(scaleTo({ x: 1.1, y: 1 }, 0.1))
        l.solve()
      })
    }
  },
)
