import {
  bubble,
  counterPanel,
  counting,
  level,
  OptionFlag,
  person,
  pic,
  picture,
  place,
  table,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  65,
  OptionFlag,
  {
    title: '鸡蛋一打有多少个？',
    nodes: {
      kitchen: place('kitchen', { ground: -130 }),
      '#table': table(40, -120, 260, 90),
      img: pic('egg', 40, -22, 190, { frames: [picture('egg-broken', 220)] }),
      cook: person('chef', { pose: 'throw', hold: 'frying-pan', face: 'smirk' }, -215, -20, 280, {
        frames: [{ pose: 'shrug', face: 'shy' }],
      }),
      says: bubble('我打！', 16, 150, { tail: -1, size: 30, width: 230, wrong: '蛋黄吓白了！' }),
      panel: counterPanel(),
    },
    hint: '这个“一打”不是十二个。打完还剩几个？',
    answer: '鸡蛋一打就碎了，一个也不剩：不用按数字，直接点“确定”。',
    caption: '打之前十二个，打之后一盘。',
    ...counting(0, 12),
  },
  (l, n) => {
    l.counter(n.resultLabel, 0)
    l.tapWrong(n.img)
    l.onRight = () => {
      l.sound('crack')
      n.img.frame(1)
      n.img.y = -62
      n.cook.frame(1)
      wordsOf(n.says).text = '没了！'
      l.playRightAction(l.root, v(225, 30))
    }
  },
)
