import {
  area,
  bubble,
  call,
  FinishFlag,
  fadeIn,
  fadeOut,
  forever,
  hide,
  level,
  onAnyGesture,
  person,
  pic,
  place,
  v,
  wait,
  wordsOf,
} from '../kit/index.ts'

export default level(
  1052,
  FinishFlag,
  {
    title: '该写作业了，\n小明跑哪儿去了？',
    nodes: {
      room: place('toy-room'),
      woman: person('mother', { pose: 'hips', face: 'think' }, -205, -205, 320, { frames: [{ pose: 'point', face: 'laugh' }] }),
      closedBox: pic('box-closed', 110, -245, 230),
      openBox: area(110, -230, 290, 230, {
        opacity: 0,
        children: {
          '#box': pic('box-open', 0, -4, 290),
          boy: person('xiaoming', { pose: 'peek', face: 'tongue' }, 0, 150, 270),
        },
      }),
      cover: pic('blanket', 105, -185, 290),
      bear: pic('teddy-bear', 265, -385, 110),
      ball: pic('soccer-ball', -60, -390, 90),
      words: bubble('作业写完了吗？', -185, 25),
    },
    hint: '被子底下，鼓起来一大块。',
    answer: '先点被子把它掀开，再点下面的纸箱。',
    caption: '快递到了：儿子一个，作业未写。',
    solve(f, n) {
      if (n.cover.active) f.tap(n.cover)
      f.wait(0.4)
      f.tap(n.closedBox)
    },
    fail: 'none',
  },
  (l, n) => {
    const { cover, closedBox, woman } = n
    let isUncovered = false
    l.drag([closedBox, n.bear, n.ball], { moves: false, grow: false, drop: () => l.clickMusic() })
    l.drag(cover, {
      moves: false,
      drop() {
        isUncovered = true
        l.sound('swish')
        cover.run(fadeOut(0.3))
        l.after(0.3, () => {
          cover.active = false
        })
      },
    })
    onAnyGesture(l, closedBox, () => isUncovered && l.solve())
    l.onRight = () => {
      l.sound('surprise')
      closedBox.run(wait(0.3), hide)
      n.boy.run(forever(l.hop(1, { seconds: 0.3, height: 10, silent: true })))
      n.openBox.run(fadeIn(0.3))
      woman.run(
        wait(0.3),
        call(() => {
          woman.frame(1)
          wordsOf(n.words).text = '抓到你啦！'
        }),
        l.hop(4, { seconds: 0.25 }),
        call(() => l.playRightAction(l.root, v(190, 90))),
      )
    }
  },
)
