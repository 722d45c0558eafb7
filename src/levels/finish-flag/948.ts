import {
  bubble,
  explains,
  FinishFlag,
  level,
  liesOn,
  person,
  pic,
  place,
  v,
  wantsPull,
  wearOff,
  wiggle,
  wiped,
  wordsOf,
} from '../kit/index.ts'

export default level(
  948,
  FinishFlag,
  {
    title: '帮女神找狗。',
    nodes: {
      park: place('park'),
      hiding: pic('bush', 130, -205, 260, {
        children: { cover: pic('grass-tuft', 0, -20, 300) },
      }),
      dog: pic('puppy-glad', 130, -225, 200, { hidden: true }),
      goddess: person('goddess', { pose: 'call', face: 'worried' }, -200, -160, 310, {
        frames: [{ pose: 'cheer', face: 'laugh', hold: 'nothing' }],
      }),
      bagArray: [
        pic('bone', -70, -385, 100),
        pic('camera', 70, -385, 95, { children: { videoIcon: pic('video-mark', 34, 30, 42) } }),
        pic('whistle', 210, -385, 95),
      ],
      says: bubble('汪汪，你在哪儿？', -170, 132, { size: 28, wrong: '我找的是狗！' }),
    },
    hint: '那丛草怎么在喘气？扒开看看。',
    answer: '在右边的草丛上来回擦，把草擦掉，小狗就躲在里面。',
    caption: '小狗：捉迷藏，我赢了吧？',
    solve: (f, n) => f.rub(n.hiding, 20, 80),
    fail: (f, n) => f.drag(n.bagArray[0], n.goddess),
  },
  (l, n) => {
    const { hiding, cover } = n
    explains(l, n.says, [[n.bagArray[2], '它装作没听见！']])
    l.items({
      moves: n.bagArray,
      fixed: [n.goddess],
      video: { item: n.bagArray[1] },
      finish(node) {
        if (liesOn(node, hiding)) {
          wiggle(hiding)
          wordsOf(n.says).text = '草动了一下？'
        }
        return false
      },
    })
    wantsPull(l, hiding)
    wiped(l, hiding, () => wearOff(cover, 8) && l.solve())
    l.onRight = () => {
      l.swap(hiding, n.dog)
      l.sound('dog')
      n.dog.run(l.hop(4, { seconds: 0.24 }))
      l.after(0.3, () => {
        n.goddess.frame(1)
        wordsOf(n.says).text = '找到你啦！'
      })
      l.after(1, () => l.playRightAction(l.root, v(140, 60)))
    }
  },
)
