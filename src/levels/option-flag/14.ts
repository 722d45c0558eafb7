import { bubble, drawing, level, OptionFlag, person, pic, place, shelf, standing, text, wordsOf } from '../kit/index.ts'

export default level(
  14,
  OptionFlag,
  {
    title: '哪个蛋不能吃？',
    nodes: {
      table: place('dining-room'),
      '#shelf': shelf(0, -20, 640),
      options: [
        standing('egg', -225, -20, 140, { button: ['onBtn', '1'] }),
        standing('cooking', 0, -20, 170, { button: ['onBtn', '2'] }),
        standing('chocolate-egg', 225, -20, 140, { button: ['onBtn', '3'] }),
        pic('paper-sheet', 130, -250, 250, {
          button: ['onBtn', '4'],
          children: {
            '#head': text('数学测验', 0, 70, 30),
            '#egg': drawing(
              [
                {
                  path: 'M0 -50C26 -50 38 -8 34 14 30 38 18 48 0 48S-30 38 -34 14C-38 -8 -26 -50 0 -50Z',
                  stroke: '#f4454f',
                  width: 12,
                },
              ],
              0,
              -25,
              [76, 100],
            ),
          },
        }),
      ],
      boy: person('xiaoming', { pose: 'hips', face: 'smirk' }, -190, -253, 290, { frames: [{ pose: 'cry', face: 'cry' }] }),
      says: bubble('今天加菜，有蛋！', -160, -76, { size: 28, wrong: '我能吃十个！' }),
    },
    hint: '有一种蛋，拿回家要家长签字。',
    answer: '点右下角的卷子：考了个“零蛋”。',
    caption: '妈妈：这个蛋，你自己吃。',
    solve: (f, n) => f.tap(n.options[3]),
    fail: (f, n) => f.tap(n.options[0]),
  },
  (l, n) => {
    l.rightCode = 4
    l.onRight = () => {
      n.boy.frame(1)
      l.sound('ku')
      wordsOf(n.says).text = '零……零蛋'
      l.playRightAction(l.root, { x: 275, y: -110 })
    }
  },
)
