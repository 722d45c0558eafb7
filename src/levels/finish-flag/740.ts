import { bubble, FinishFlag, faintHands, level, person, pic, place, quipsAtTouch, sayAside, v, wordsOf } from '../kit/index.ts'

export default level(
  740,
  FinishFlag,
  {
    title: '机会难得，你要哪本书？',
    nodes: {
      shop: place('library'),
      books: [
        pic('comic', -250, 30, 170),
        pic('magazine', -75, 30, 170),
        pic('novel', 105, 30, 170),
        pic('holiday-homework', 215, -290, 190),
      ],
      '#hands': faintHands(-72, -10, 350, { three: true }),
      boy: person('xiaoming', { pose: 'hips', face: 'think' }, -206, -250, 290, { frames: [{ pose: 'cheer' }] }),
      says: bubble('小孩子才做选择！', 35, -150, { tail: 'left', size: 28, wrong: '就这点？太亏了！' }),
    },
    hint: '你不止一根手指。假期作业就算了。',
    answer: '三根手指同时按住上面三本书，不要碰假期作业。',
    caption: '假期作业没选上，自己跟回了家。',
    solve(f, n) {
      for (const i of [0, 1, 2]) f.other(i + 1).press(n.books[i]!)
    },
    fail: (f, n) => f.tap(n.books[3]),
  },
  (l, n) => {
    const held = new Set<number>()
    /** Whether several fingers were down, but none on the homework: that costs nothing, as no single book was chosen. */
    let isTogether = false
    quipsAtTouch(l, n.books[3], n.boy, '作业？才不要！', { point: n.says.pos })
    n.books.forEach((book, i) => {
      book.on('start', ({ all }) => {
        if (l.ignoresTouches) return
        held.add(i)
        isTogether = all.length > 1 && !held.has(3)
        l.clickMusic()
        book.run(l.shake(1, { distance: 6, seconds: 0.1 }))
        if (![0, 1, 2].every(one => held.has(one))) return
        if (!held.has(3)) return l.solve()
        l.wrongOn(n.books[3])
        sayAside(l, n.says, '作业？才不要！', 1.8)
      })
      book.on('up', () => {
        if (held.delete(i) && !isTogether) l.wrongOn(book)
      })
    })
    l.createResult(() => l.solve(), 'together')
    l.onRight = () => {
      n.boy.frame(1)
      l.sound('books')
      wordsOf(n.says).text = '我全都要！'
      // His raised arms need more room.
      n.boy.x = -198
      n.says.x = 100
      l.playRightAction(l.root, v(25, -270))
    }
  },
)
