import {
  box,
  bubble,
  counterPanel,
  counting,
  drawing,
  level,
  minds,
  OptionFlag,
  person,
  pic,
  place,
  text,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  68,
  OptionFlag,
  {
    title: '“新华字典”有多少个字？',
    nodes: {
      room: place('library', { ground: -130 }),
      // The shelves end below the question.
      '#wall': drawing([{ box: [-351, 6, 702, 24], fill: '#fbeed8' }], 0, 240, [0, 0]),
      '#plinth': box(64, -115, 220, 36, { fill: '#b98757', round: 8 }),
      img: pic('closed-book', 60, 10, 260, {
        children: {
          '#name': text('新华字典', 2, 40, 42, { colour: '#ffe27a', outlineWidth: 0 }),
          numbers: [1, 2, 3, 4].map(i =>
            text(String(i), i * 42 - 103, -8, 34, { colour: '#ffffff', outlineWidth: 0, hidden: true }),
          ),
        },
      }),
      girl: person('xiaomai', { pose: 'read', face: 'dizzy' }, -225, -20, 250, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      says: bubble('数到8236了', -50, 165, { tail: -1, size: 30 }),
      panel: counterPanel(),
    },
    hint: '不用翻开，看看引号里面。',
    answer: '“新华字典”这四个字，就是4个字：按到4，再点“确定”。',
    caption: '数了三天，原来数封面就够了。',
    ...counting(4, 8),
  },
  (l, n) => {
    l.counter(n.resultLabel, 4)
    minds(l, n.girl, '我也数晕了！')
    l.tapWrong(n.img)
    l.onRight = () => {
      n.girl.frame(1)
      for (const [i, number] of n.numbers.entries()) l.pop(number, 0.15, i * 0.2)
      wordsOf(n.says).text = '白数了！'
      l.sound('laughGirls')
      l.playRightAction(l.root, v(255, 30))
    }
  },
)
