import { bubble, level, minds, OptionFlag, person, pic, place } from '../kit/index.ts'

export default level(
  36,
  OptionFlag,
  {
    title: '下面哪个不能吃？',
    nodes: {
      table: place('table-top'),
      eater: person('pangpang', { pose: 'peek', face: 'stars' }, 0, 155, 230, { frames: [{ face: 'cry' }] }),
      sigh: bubble('肚子更饿了！', 210, 150, { tail: -3, hidden: true }),
      btn1: pic('red-apple', -210, -50, 160, { button: ['onBtn', '1'] }),
      btn2: pic('hamburger', 0, -60, 160, { button: ['onBtn', '2'] }),
      btn3: pic('steaming-bowl', 210, -50, 160, { button: ['onBtn', '3'] }),
      btn4: pic('doughnut', -120, -280, 170, { button: ['onBtn', '4'] }),
      btn5: pic('drawn-pie', 120, -280, 180, { button: ['onBtn', '5'] }),
    },
    hint: '有一样东西，只能看不能咬。',
    answer: '点右下角画在纸上的饼，画出来的饼不能吃。',
    caption: '画饼充饥，越看越饿。',
    solve: (f, n) => f.tap(n.btn5),
    fail: (f, n) => f.tap(n.btn1),
  },
  (l, n) => {
    l.rightCode = 5
    minds(l, n.eater, '这个能吃呀！')
    l.onRight = target => {
      n.eater.frame(1)
      l.say(n.sigh)
      l.sound('ku')
      l.playRightAction(target, { x: 115, y: -20 })
    }
  },
)
