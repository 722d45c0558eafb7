import {
  area,
  box,
  bubble,
  FinishFlag,
  fadeOut,
  faintHands,
  inTurn,
  level,
  moveBy,
  pic,
  place,
  starBurst,
  v,
  wantsTwo,
  withTwoFingers,
  wordsOf,
} from '../kit/index.ts'

/** One side of the curtain, with its folds. */
const half = (x: number) =>
  box(x, 0, 135, 385, {
    fill: '#e2758c',
    round: 10,
    children: { '#folds': [-45, -5, 35].map(fold => box(fold, 4, 16, 377, { fill: '#f58fa6', round: 6 })) },
  })

export default level(
  898,
  FinishFlag,
  {
    title: '选美大赛！',
    nodes: {
      stage: place('stage'),
      peacock: pic('peacock', -235, -245, 200, { button: ['onBtn', '1'] }),
      flamingo: pic('flamingo', 240, -250, 210, { button: ['onBtn', '1'] }),
      mirror: pic('standing-mirror', 0, -175, 350, {
        button: ['onBtn', '0'],
        hidden: true,
        children: { face: pic('smiling-face-with-smiling-eyes', -2, -5, 140, { hidden: true }) },
      }),
      curtain: area(0, -165, 270, 385, { children: { halves: [half(-67), half(67)] } }),
      hands: faintHands(0, -165, 140),
      words: bubble('冠军还没出场呢！', 0, 90, { wrong: '它俩并列亚军！' }),
      stars: starBurst(0, -100),
    },
    hint: '最美的那位，还藏在幕布后面。',
    answer: '两根手指把幕布往两边拉开，再点后面的镜子。',
    caption: '最美的，就是照镜子的你。',
    solve(f, n) {
      if (n.curtain.active) f.pinch(n.curtain, 40, 140)
      f.wait(0.5)
      f.tap(n.mirror)
    },
    fail: (f, n) => f.tap(n.peacock),
  },
  (l, n) => {
    const { curtain, halves } = n
    l.rightCode = 0
    let isSpread = false
    const spread = () => {
      isSpread = true
    }
    withTwoFingers(l, curtain, spread, { aside: true })
    inTurn(l, curtain, (side, isLast) => {
      halves[side < 0 ? 0 : 1].run(moveBy(30 * side, 0, 0.2))
      if (isLast) open()
    })
    curtain.on('up', () => {
      if (isSpread) open()
      else if (!l.isFinsh) l.clickMusic()
    })
    wantsTwo(l, curtain)
    l.createResult(open, 'spread')
    l.onRight = () => {
      l.sound('applause')
      n.face.active = true
      n.stars.active = true
      wordsOf(n.words).text = '冠军就是你！'
      for (const node of [n.peacock, n.flamingo]) node.run(l.hop(4, { seconds: 0.3, height: 30, silent: true }))
      l.playRightAction(l.root, v(225, -45))
    }

    function open() {
      if (l.isFinsh) return
      l.isFinsh = true
      l.sound('curtain')
      n.mirror.active = true
      // The halves are taken out of the curtain, which is hidden at once so that the mirror can be tapped.
      halves.forEach((node, i) => {
        l.root.adopt(node)
        node.run(moveBy(i ? 100 : -100, 0, 0.2), fadeOut(0.1))
      })
      curtain.active = false
      n.hands.active = false
    }
  },
)
