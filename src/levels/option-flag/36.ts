import { level, OptionFlag, pic, place } from '../kit/index.ts'

export default level(
  36,
  OptionFlag,
  {
    title: '下面哪个不能吃？',
    nodes: {
      table: place('table-top'),
      btn1: pic('red-apple', -210, -20, 170, { button: ['onBtn', '1'] }),
      btn2: pic('hamburger', 0, -20, 170, { button: ['onBtn', '2'] }),
      btn3: pic('steaming-bowl', 210, -20, 170, { button: ['onBtn', '3'] }),
      btn4: pic('doughnut', -120, -270, 170, { button: ['onBtn', '4'] }),
      btn5: pic('drawn-pie', 120, -270, 170, { button: ['onBtn', '5'] }),
    },
    hint: '有一样东西，只能看不能咬。',
    answer: '点右下角画在纸上的饼，画出来的饼不能吃。',
    caption: '画饼充饥，越看越饿。',
    solve: (f, n) => f.tap(n.btn5),
    fail: (f, n) => f.tap(n.btn1),
  },
  l => {
    l.rightCode = 5
  },
)
