import { area, bubble, level, OptionFlag, onAnyGesture, onWord, person, pic, place, tile, v, wordsOf } from '../kit/index.ts'

const QUESTION = 190

const answer = (words: string, i: number) =>
  tile(words, ((i - 1) % 3) * 200 - 200, i > 3 ? -70 : 65, [170, 108], { button: ['onBtn', String(i)], letter: 58 })

export default level(
  28,
  OptionFlag,
  {
    title: '如果1=10，2=20，3=30，\n4=40，……那么10=？',
    nodes: {
      room: place('blackboard'),
      btn1: answer('50', 1),
      btn2: answer('90', 2),
      btn3: answer('100', 3),
      btn4: answer('150', 4),
      btn5: answer('200', 5),
      btn6: answer('1', 6),
      // The answer also stands in the question's first sentence: a tap there is right, too.
      first: onWord('1=10', area(0, 0, 110, 52, { z: 6, button: ['onBtn', '6'], exactTouch: true })),
      ring: onWord('1=10', pic('red-ring', 0, 0, 106, { hidden: true, scaleY: 0.7, z: 7 })),
      boy: person('doudou', { pose: 'raise', face: 'smirk' }, -215, -300, 230, { frames: [{ pose: 'hug', face: 'shock' }] }),
      says: bubble('100，太简单！', 90, -290, { tail: 'left', wrong: '老师也靠蒙？' }),
    },
    hint: '别急着往后算，回头看看第一句。',
    answer: '题目第一句就说1=10，所以10=1：点“1”。',
    caption: '答案就在第一句，可是谁会回头看呢？',
    solve: (f, n) => f.tap(n.btn6),
    fail: (f, n) => f.tap(n.btn3),
  },
  (l, n) => {
    l.rightCode = 6
    // An answer can also be dragged to the question.
    for (const node of [n.btn1, n.btn2, n.btn3, n.btn4, n.btn5, n.btn6]) {
      onAnyGesture(l, node, touch => l.root.fromWorld(touch).y > QUESTION && node.click(touch))
    }
    l.onRight = () => {
      n.boy.frame(1)
      l.appear(n.ring)
      l.sound('uhOh')
      wordsOf(n.says).text = '我被骗了……'
      l.playRightAction(l.root, v(200, -180))
    }
  },
)
