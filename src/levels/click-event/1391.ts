import { bubble, ClickEvent, level, minds, person, pic, place, quips, v } from '../kit/index.ts'

export default level(
  1391,
  ClickEvent,
  {
    title: '要高考了！\n给小明增加自信心！',
    nodes: {
      gate: place('school-gate'),
      human21: person('mother', { pose: 'pray', face: 'worried' }, -195, -160, 330),
      human22: person('mother', { pose: 'cheer' }, -195, -160, 330, { hidden: true }),
      human11: person('xiaoming', { pose: 'cold' }, 160, -180, 290),
      human12: person('xiaoming', { pose: 'hips', face: 'smirk', clothes: 'hero' }, 160, -180, 290, { hidden: true }),
      dialog: bubble('高考必胜！', 160, 25, { scale: 0 }),
      book: pic('textbook-maths', -215, -390, 100),
      cloth: pic('folded-cape', 10, -390, 130),
      drink: pic('cup-with-straw', 215, -395, 95),
    },
    hint: '超人从来不怕考试。那块叠好的布，抖开是什么？',
    answer: '叠起来的是超人披风，拖给小明穿上。',
    caption: '穿上披风，选择题都主动排好队。',
    solve: (f, n) => f.drag(n.cloth, n.human11),
    fail: (f, n) => f.drag(n.book, n.human11),
  },
  (l, n) => {
    minds(l, n.human21, '儿子，别慌！')
    l.tapWrong(n.human11, n.human21)
    l.prop(n.book)
    l.prop(n.drink)
    quips(l, n.book, n.human11, '越看越慌！')
    quips(l, n.drink, n.human11, '想上厕所……')
    l.prop(n.cloth, {
      onto: n.human11,
      grabSound: true,
      done() {
        l.isEnd = true
        l.clickMusic()
        n.cloth.active = false
        l.sound('yeah')
        l.swap(n.human11, n.human12)
        l.swap(n.human21, n.human22)
        n.human12.run(l.hop(2))
        l.at({
          0.6: () => l.pop(n.dialog),
          1.1: () => l.playRightAction(l.root, v(-20, -345)),
        })
      },
    })
    l.tapCounts(n.human11)
  },
)
