import { bubble, FinishFlag, headArt, level, minds, pic, picture, place, v, wantsPull, wiped, wordsOf } from '../kit/index.ts'

/** How far a stroke must rise to draw a smile. */
const LEAST = 25

export default level(
  669,
  FinishFlag,
  {
    title: '让他开心起来！',
    nodes: {
      yard: place('plain-blue'),
      bagArray: [
        pic('lollipop', -235, -350, 120),
        pic('balloon', -80, -350, 120),
        pic('teddy-bear', 90, -350, 120),
        pic('wrapped-gift', 245, -350, 120),
        pic(headArt('xiaoming', 'sad'), 0, -20, 340, { frames: [picture(headArt('xiaoming', 'laugh'), 340)] }),
      ],
      says: bubble('什么都不想要', 190, 170, { by: 'bagArray4', tail: -2, size: 30 }),
    },
    hint: '礼物都没用。嘴角往哪边，就往哪边想。',
    answer: '在他脸上往上一划，把嘴角提起来。',
    caption: '笑一笑，十年少；划一划，也算笑。',
    solve: (f, n) => f.swipe(n.bagArray[4], 0, 90),
    fail: (f, n) => f.drag(n.bagArray[0], n.bagArray[4]),
  },
  (l, n) => {
    const face = n.bagArray[4]
    // A smile goes down and up again, so that the way up counts from the stroke's lowest point.
    let lowest = 0
    face.on('start', ({ y }) => {
      lowest = y
    })
    face.on('move', ({ y }) => {
      lowest = Math.min(lowest, y)
    })
    // The stroke may also begin below the boy's chin.
    let risen = 0
    l.root.on('start', () => (risen = 0), 'capture')
    wiped(l, face, (from, to) => {
      risen += to.y - from.y
      if (risen >= LEAST) l.solve()
    })
    wantsPull(l, face)
    minds(l, face, '我都上学了！')
    const gifts = n.bagArray.slice(0, 4)
    for (const gift of gifts) {
      // Beside his mouth, neither the gift nor its mark hides his face.
      gift.on('up', () => {
        if (Math.hypot(gift.x - face.x, gift.y - face.y) < 150) gift.pos = v(165, -110)
      })
    }
    l.items({
      moves: gifts,
      fixed: [face],
      right: face,
      finish: (node, _, { to }) => node === face && to.y - lowest >= LEAST,
    })
    l.onRight = () => {
      face.frame(1)
      face.run(l.pulse(1.08, { times: 2 }))
      l.sound('laughBoys')
      wordsOf(n.says).text = '哈哈哈哈！'
      l.playRightAction(l.root, v(240, -160))
    }
  },
)
