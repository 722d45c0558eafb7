import { bubble, ClickEvent, chalk, group, leadsTo, level, person, pic, place, v, wordsOf } from '../kit/index.ts'
import { magnifier, magnify } from '../kit/puzzles/magnifier.ts'

export default level(
  1170,
  ClickEvent,
  {
    title: '找到早恋的证据。',
    nodes: {
      room: place('classroom'),
      '#board': chalk('班会课', 60, 118),
      human2: person('lele', { pose: 'hold', hold: 'textbook-maths', face: 'shy' }, -130, -205, 350, {
        frames: [{ face: 'love' }],
      }),
      says: bubble('我没早恋！', 150, -15, { tail: -1, wrong: '是天太热！' }),
      mask: group(0, 0, {
        children: {
          '#book': pic('textbook-maths', -130, -282, 168),
          lipPrint: pic('kiss-mark', -125, -306, 74, { angle: 42 }),
        },
      }),
      redCirle: pic('red-ring', -125, -306, 120, { hidden: true }),
      magnifyingGlass: magnifier(205, -292),
    },
    hint: '他把什么抱得那么紧？拿放大镜照一照。',
    answer: '把放大镜拖到他怀里的数学书上，上面有个口红印。',
    caption: '原来他爱上的是数学书！老师批准了。',
    solve: (f, n) => f.drag(n.magnifyingGlass, n.lipPrint),
    fail: (f, n) => f.tap(n.human2),
  },
  (l, n) => {
    l.tapWrong(n.human2)
    leadsTo(l, n.human2, n.magnifyingGlass)
    magnify(l, n, n.lipPrint, {
      markAt: v(53, -239),
      found() {
        n.human2.frame(1)
        l.sound('kiss')
        n.says.run(l.pulse(1.15))
        wordsOf(n.says).text = '我爱数学！'
      },
    })
  },
)
