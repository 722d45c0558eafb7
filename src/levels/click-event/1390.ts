import { area, bubble, ClickEvent, headArt, level, person, pic, place, scaleTo, v, wait } from '../kit/index.ts'

export default level(
  1390,
  ClickEvent,
  {
    title: '为高考做好准备！',
    nodes: {
      room: place('library'),
      human1: person('doudou', { pose: 'cold' }, 0, -140, 310),
      head: area(0, -70, 170, 150),
      human2: person('doudou', { pose: 'hips' }, 0, -140, 310, {
        hidden: true,
        children: { '#bigHead': pic(headArt('doudou', 'stars'), 0, 75, 270) },
      }),
      dialog1: bubble('咋整啊～\n我还没做好准备！', 0, 112, { wrong: '别碰我，\n一碰全忘光！' }),
      dialog2: bubble('都装进\n我的脑子里面了！', 0, 146, { scale: 0 }),
      book1: pic('textbook-chinese', -225, -360, 135),
      book2: pic('textbook-maths', 0, -380, 120),
      book3: pic('textbook-english', 225, -360, 135),
    },
    hint: '书放在桌上没用，得装到该装的地方。',
    answer: '把三本书一本一本拖到豆豆的头上。',
    caption: '知识的重量，脖子最清楚。',
    solve(f, n) {
      for (const book of [n.book1, n.book2, n.book3]) {
        if (!book.active) continue
        f.drag(book, n.head)
        f.wait(0.6)
      }
    },
    fail: (f, n) => f.tap(n.human1),
  },
  (l, n) => {
    let learnt = 0
    const finish = () => {
      l.swap(n.human1, n.human2)
      l.sound('scale')
      n.dialog1.run(scaleTo(0, 0.3))
      n.dialog2.run(wait(0.3), scaleTo(1, 0.3))
      l.at({
        0.8: () => n.human2.run(l.hop(2)),
        1.3: () => l.playRightAction(l.root, v(215, -300)),
      })
    }
    l.tapWrong(n.human1)
    for (const book of [n.book1, n.book2, n.book3]) {
      l.prop(book, {
        onto: n.human1,
        grabSound: true,
        done() {
          const isLast = ++learnt === 3
          l.isEnd = isLast
          l.flyInto(book, n.head, () => isLast && finish())
        },
      })
    }
    l.tapCounts(n.human1)
  },
)
