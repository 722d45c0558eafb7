import { area, bubble, level, OptionFlag, onAnyGesture, pic, place, v, wordsOf } from '../kit/index.ts'

export default level(
  94,
  OptionFlag,
  {
    title: '什么最像小狗的右耳朵？',
    nodes: {
      yard: place('meadow'),
      dog: pic('dog-face', 0, 20, 330),
      '#bush': pic('bush', 0, -152, 370),
      btn5: area(-120, 95, 100, 170, { button: ['onBtn', '9'] }),
      twin: area(120, 95, 100, 170, { button: ['onBtn', '9'] }),
      redCircleNode: pic('red-ring', -102, 77, 140, { hidden: true, scaleY: 1.5 }),
      says: bubble('汪？', 225, 120, { by: 'dog', tail: -1, wrong: '呜…' }),
      btn1: pic('fallen-leaf', -245, -300, 130, { button: ['onBtn', '1'] }),
      btn2: pic('socks', -85, -300, 130, { button: ['onBtn', '2'] }),
      btn3: pic('banana', 85, -300, 130, { button: ['onBtn', '3'] }),
      btn4: pic('ear', 245, -300, 130, { button: ['onBtn', '4'] }),
    },
    hint: '它有一个双胞胎兄弟。',
    answer: '最像右耳朵的，是小狗的另一只耳朵：点小狗的耳朵。',
    caption: '左耳朵：终于有人想起我了。',
    solve: (f, n) => f.tap(n.btn5),
    fail: (f, n) => f.tap(n.btn4),
  },
  (l, n) => {
    l.rightCode = 9
    for (const ear of [n.btn5, n.twin]) onAnyGesture(l, ear)
    // Either ear is accepted: the dog's right ear is on the player's left.
    l.onRight = target => {
      l.sound('dog')
      wordsOf(n.says).text = '汪！'
      n.redCircleNode.x = Math.sign(target.x) * 102
      n.dog.run(l.shake(4, { distance: 8, seconds: 0.12 }))
      l.showRedCircle(n.redCircleNode, v(0, -150))
    }
  },
)
