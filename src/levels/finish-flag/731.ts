import {
  bubble,
  FinishFlag,
  level,
  minds,
  moveTo,
  par,
  person,
  pic,
  place,
  quips,
  quipsAtTouch,
  scaleTo,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  731,
  FinishFlag,
  {
    title: '怎样让宝宝不哭？',
    nodes: {
      room: place('plain-yellow'),
      '#rug': pic('rug', 20, -330, 620),
      window: pic('window-open', 170, 70, 250),
      baby: person('baby', { pose: 'cry', wear: 'bump' }, -130, -190, 260, { frames: [{ pose: 'sit', face: 'laugh' }] }),
      bagArray: [
        pic('mosquito', 20, -110, 100, { z: 1 }),
        pic('lollipop', 70, -375, 110, { z: 1 }),
        pic('teddy-bear', 185, -375, 110, { z: 1 }),
        pic('baby-bottle', 290, -375, 100, { z: 1 }),
      ],
      says: bubble('嗡嗡……哇！', -195, 5),
    },
    hint: '他不是饿了，他头上怎么有个包？',
    answer: '把蚊子拖到打开的窗户上，请它出去。',
    caption: '蚊子：我只是来吃个晚饭。',
    solve: (f, n) => f.drag(n.bagArray[0], n.window),
    fail: (f, n) => f.drag(n.bagArray[1], n.baby),
  },
  (l, n) => {
    const [mosquito] = n.bagArray
    // `pierces`: a mosquito that is dragged through the window and beyond is gone, too.
    l.items({ moves: n.bagArray, fixed: [n.baby, n.window], right: mosquito, goal: n.window, pierces: true })
    l.tapCounts(n.window)
    quips(l, n.bagArray[3], n.baby, '嗝……刚喝饱！')
    minds(l, n.baby, '哄我没用！哇！')
    quipsAtTouch(l, mosquito, n.baby, '又飞回来了！')
    l.onRight = () => {
      mosquito.run(par(moveTo(200, 110, 0.4), scaleTo(0, 0.4)))
      l.sound('mosquito')
      l.after(0.4, () => {
        n.baby.frame(1)
        wordsOf(n.says).text = '咯咯咯！'
        l.playRightAction(l.root, v(80, -190))
      })
    }
  },
)
