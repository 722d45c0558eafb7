import { bubble, counterPanel, counting, level, minds, OptionFlag, person, pic, place, v, wordsOf } from '../kit/index.ts'

export default level(
  64,
  OptionFlag,
  {
    title: '一个商人去集市买“鼎”，\n说了2句话，\n问商人买了多少鼎？',
    nodes: {
      town: place('old-town', { ground: -130 }),
      merchant: person('merchant', { pose: 'point' }, -190, -30, 260, { frames: [{ pose: 'hips', face: 'laugh' }] }),
      seller: person('grandpa', { pose: 'hips', clothes: 'tang' }, 225, -30, 255, { frames: [{ pose: 'bow' }] }),
      says: bubble('我买鼎！\n说话算数！', -20, 90, { tail: -1, size: 30 }),
      pots: [pic('bronze-ding', 90, -120, 110)],
      panel: counterPanel(),
    },
    hint: '有一个成语，说的是一句话值多少鼎。',
    answer: '“一言九鼎”，两句话就是18鼎：按到18，再点“确定”。',
    caption: '话别多说，再说一句就没车拉了。',
    ...counting(18, 2),
  },
  (l, n) => {
    l.counter(n.resultLabel, 18)
    minds(l, n.seller, '那我不卖了！')
    l.onRight = () => {
      n.merchant.frame(1)
      l.sound('gong')
      n.seller.frame(1)
      wordsOf(n.says).text = '一言九鼎！\n两言十八鼎！'
      l.playRightAction(l.root, v(-30, -110))
    }
  },
)
