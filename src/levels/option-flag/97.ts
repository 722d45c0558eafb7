import { area, bubble, level, minds, OptionFlag, onAnyGesture, person, pic, place, v } from '../kit/index.ts'

export default level(
  97,
  OptionFlag,
  {
    title: '谁不应该出现？',
    nodes: {
      wild: place('stone-age', { ground: -42 }),
      btn1: person('caveman', { pose: 'fight', hold: 'bone' }, -220, 15, 230, { button: ['onBtn', '1'] }),
      btn2: person('caveman', { pose: 'eat', hold: 'meat-on-bone', hair: '#c2703a' }, 0, 35, 230, { button: ['onBtn', '2'] }),
      btn3: person('caveman', { pose: 'hold', hold: 'coconut', hair: '#2f2735' }, 220, 15, 230, { button: ['onBtn', '3'] }),
      btn4: pic('mammoth', -190, -280, 240, { button: ['onBtn', '4'] }),
      late: person('caveman', { pose: 'call', face: 'happy', hair: '#8a4b2b' }, 130, -265, 240, {
        button: ['onBtn', '9'],
        frames: [{ pose: 'shrug', face: 'shy', hair: '#8a4b2b' }],
      }),
      signal: bubble('没信号……', -45, -142, { by: 'late', tail: 'right', size: 30, hidden: true }),
      '#ground': area(0, 0, 0, 0),
    },
    hint: '看看他们手里都拿着什么。',
    answer: '石器时代没有手机：点右下角打电话的原始人。',
    caption: '喂？一万年以后见！',
    solve: (f, n) => f.tap(n.late),
    fail: (f, n) => f.tap(n.btn1),
  },
  (l, n) => {
    l.rightCode = 9
    // Dragging the caveman away counts like a tap.
    onAnyGesture(l, n.late)
    minds(l, n.btn4, '石头都笑裂了！')
    l.onRight = () => {
      n.late.frame(1)
      l.sound('uhOh')
      l.say(n.signal)
      l.playRightAction(l.root, v(275, -300))
    }
  },
)
