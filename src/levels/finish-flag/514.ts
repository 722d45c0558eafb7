import {
  bubble,
  drawing,
  FinishFlag,
  fadeOut,
  hide,
  level,
  moveBy,
  par,
  person,
  pic,
  place,
  v,
  wantsPull,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

export default level(
  514,
  FinishFlag,
  {
    title: '两个木桶有什么不同？',
    nodes: {
      yard: place('farm'),
      pic2Node: pic('barrel', 165, -90, 250, {
        children: {
          '#hole': drawing([{ circle: [0, 0, 66], fill: '#4a2a16' }], 0, 15, [132, 132]),
          '#guest': pic('hamster', 0, 12, 104),
        },
      }),
      bagArray: [pic('barrel', -165, -90, 250), pic('barrel', 165, -90, 250, { opacity: 0 }), pic('barrel-cloth', 165, -70, 250)],
      boy: person('farmer', { pose: 'think' }, -235, -340, 180, { frames: [{ pose: 'cheer' }] }),
      says: bubble('一个盖着，一个没盖？', 60, -350, { tail: 'left', size: 28, wrong: '敲出回声啦！' }),
    },
    hint: '布盖住的地方，才是答案。',
    answer: '把右边木桶上的布拖开，里面住着一只仓鼠。',
    caption: '仓鼠：请把窗帘还给我。',
    solve: (f, n) => f.drag(n.bagArray[2], [0, 130]),
    fail: (f, n) => f.tap(n.bagArray[0]),
  },
  (l, n) => {
    const [left, right, cover] = n.bagArray
    l.rightPause = 1.5
    l.tapWrong(left)
    wantsPull(l, cover)
    l.tap(right, () => wiggle(cover))
    l.drag(cover, {
      top: true,
      drop({ nudged }) {
        l.clickMusic()
        if (nudged) return l.goHome(cover, 0.2)
        cover.run(par(moveBy(0, -100, 0.25), fadeOut(0.25)), hide)
        l.solve()
      },
    })
    l.onRight = () => {
      l.sound('mouse')
      n.pic2Node.part('#guest').run(l.hop(3, { seconds: 0.24, height: 24, silent: true }))
      n.boy.frame(1)
      wordsOf(n.says).text = '里面有住户！'
      l.playRightAction(l.root, v(0, 60))
    }
  },
)
