import { bubble, drawing, FinishFlag, level, onAnyGesture, person, pic, place, scaleTo, v, wordsOf } from '../kit/index.ts'

export default level(
  580,
  FinishFlag,
  {
    title: '哪个东西最大？',
    nodes: {
      night: place('forest-night'),
      '#pond': drawing([{ path: 'M-125 0A125 26 0 0 0 125 0A125 26 0 0 0 -125 0Z', fill: '#4a86b8' }], 165, -208, [0, 0]),
      options: [
        pic('full-moon', 204, 150, 118, { button: ['onBtn', '2'] }),
        pic('elephant', -160, -120, 300, { button: ['onBtn', '1'] }),
        pic('whale', 170, -110, 230, { button: ['onBtn', '1'] }),
        pic('house', 100, -325, 200, { button: ['onBtn', '1'] }),
      ],
      boy: person('xiaoming', { pose: 'think' }, -245, -330, 210, { frames: [{ pose: 'hug', face: 'surprised' }] }),
      says: bubble('大象吧？', -75, -288, { tail: 'left', size: 28, wrong: '还不大？' }),
    },
    hint: '看着小，也许只是离得远。',
    answer: '点右上角的月亮。它只是太远了。',
    caption: '月亮：近大远小，懂？',
    solve: (f, n) => f.tap(n.options[0]),
    fail: (f, n) => f.tap(n.options[1]),
  },
  (l, n) => {
    l.needsFlag = false
    onAnyGesture(l, n.options[0])
    l.onRight = () => {
      l.clickMusic()
      n.options[0].run(scaleTo(2.2, 0.5))
      n.boy.frame(1)
      l.sound('scale')
      wordsOf(n.says).text = '好大！'
      l.after(0.5, () => l.playRightAction(l.root, v(60, 110)))
    }
  },
)
