import {
  area,
  bounceOut,
  bubble,
  FinishFlag,
  level,
  liesOn,
  moveTo,
  par,
  person,
  pic,
  place,
  replies,
  scaleTo,
  v,
  wantsPull,
  wordsOf,
} from '../kit/index.ts'

const LAYER = 62

export default level(
  539,
  FinishFlag,
  {
    title: '怎样先吃到蛋糕的最下层？',
    nodes: {
      room: place('dining-room'),
      eater: person('pangpang', { face: 'stars' }, 192, -207, 315, { frames: [{ pose: 'hug', face: 'full' }] }),
      wish: bubble('下层最香！', 184, 32, { wrong: '上面太甜！' }),
      '#table': pic('dining-table', -125, -325, 400),
      '#plate': pic('plate', -125, -222, 310),
      bagArray: [
        pic('cake-bottom', -108, -184, 250),
        pic('cake-upper', -125, -80, 250, { area: [250, 130] }),
        area(200, -165, 140, 140),
      ],
    },
    hint: '最下面那层没粘住，都歪出来了。抽积木玩过吗？',
    answer: '按住最下面的巧克力层，把它抽出来，拖进他嘴里。',
    caption: '搭积木练出来的手艺！',
    solve: (f, n) => f.drag(n.bagArray[0], n.bagArray[2]),
    fail: (f, n) => f.tap(n.bagArray[1]),
  },
  (l, n) => {
    const [bottom, upper, mouth] = n.bagArray
    let isPulled = false

    l.bothWays(bottom, n.eater, () => l.solve())
    replies(l, n.eater, '我张着嘴等呢！')
    l.tapWrong(n.eater)
    l.tapCounts(n.eater)
    wantsPull(l, bottom)
    l.drag(bottom, {
      top: true,
      move: sink,
      drop({ tapped }) {
        if (liesOn(bottom, n.eater)) return l.solve()
        if (tapped) return
        l.clickMusic()
        isPulled = false
        l.goHome(bottom, 0.2)
        l.goHome(upper, 0.2)
      },
    })
    l.drag(upper, { moves: false, drop: ({ tapped }) => tapped && l.wrongOn(upper) })

    l.onRight = () => {
      l.sound('eat')
      sink()
      bottom.run(par(moveTo(mouth.x - 8, mouth.y - 50, 0.3), scaleTo(0, 0.3)))
      l.after(0.3, () => {
        n.eater.frame(1)
        wordsOf(n.wish).text = '嗯～真香！'
        l.playRightAction(l.root, v(-27, 60))
      })
    }

    /** The rest of the cake comes down once its bottom is gone. */
    function sink() {
      if (isPulled) return
      isPulled = true
      l.sound('pull')
      upper.run(moveTo(upper.x, l.home(upper).y - LAYER, 0.4, bounceOut))
    }
  },
)
