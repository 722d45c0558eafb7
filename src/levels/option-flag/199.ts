import { box, bubble, level, OptionFlag, onAnyGesture, person, pic, place, standing, turnBy, wordsOf } from '../kit/index.ts'

export default level(
  199,
  OptionFlag,
  {
    title: '什么车没有轮子？',
    nodes: {
      street: place('meadow', { ground: 20 }),
      '#road': box(0, -10, 702, 44, { fill: '#8d93a8' }),
      '#stick': box(55, -302, 12, 176, { fill: '#c98a4b', round: 6 }),
      options: [
        standing('automobile', -225, -8, 170, { button: ['onBtn', '1'] }),
        standing('bicycle', 0, -8, 170, { button: ['onBtn', '2'] }),
        standing('bus', 225, -8, 170, { button: ['onBtn', '3'] }),
        pic('pinwheel', 55, -215, 200, { button: ['onBtn', '4'] }),
      ],
      boy: person('doudou', { pose: 'hold', hold: 'nothing' }, -180, -255, 270, { frames: [{ pose: 'cheer' }] }),
      says: bubble('呼——吹口气就转', -190, -72, { size: 26, wrong: '它有轮子呀！' }),
    },
    hint: '这辆车不烧油，只要一阵风。',
    answer: '点五颜六色的风车。',
    caption: '风车：我原地跑，也很快。',
    solve: (f, n) => f.tap(n.options[3]),
    fail: (f, n) => f.tap(n.options[0]),
  },
  (l, n) => {
    l.rightCode = 4
    onAnyGesture(l, n.options[3])
    l.onRight = () => {
      l.sound('blow')
      n.options[3].run(turnBy(1080, 1.2))
      n.boy.frame(1)
      wordsOf(n.says).text = '发车啦！'
      l.after(0.8, () => l.playRightAction(l.root, { x: 230, y: -300 }))
    }
  },
)
