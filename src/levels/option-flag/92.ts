import { area, level, OptionFlag, person, pic, place, tile, v } from '../kit/index.ts'

const words = ['诣 yì', '迸 bèng', '涸 hé', '莠 yǒu', '韪 wěi', '愎 bì', '觑 qù', '蹴 cù']
const card = (i: number) =>
  tile(words[i]!, i % 2 ? 140 : -140, 110 - Math.floor(i / 2) * 118, [250, 100], { button: ['onBtn', String(i + 1)], letter: 44 })

export default level(
  92,
  OptionFlag,
  {
    title: '有一个字，所有人都会念\n错，是什么字呢？',
    nodes: {
      paper: place('plain-yellow'),
      btn: [0, 1, 2, 3, 4, 5, 6, 7].map(card),
      btn9: area(-160, 235, 58, 58, { z: 6, button: ['onBtn', '9'], small: true }),
      redCircleNode: pic('red-ring', -160, 235, 92, { hidden: true, z: 7 }),
      boy: person('xiaomai', { pose: 'read', face: 'dizzy' }, -90, -370, 160, { frames: [{ pose: 'jump' }] }),
    },
    hint: '所有人都会念“……”。把题目大声念一遍。',
    answer: '所有人都会念“错”这个字：点题目第二行开头的“错”。',
    caption: '念对了，也是错。',
    solve: (f, n) => f.tap(n.btn9),
    fail: (f, n) => f.tap(n.btn[0]!),
  },
  (l, n) => {
    l.rightCode = 9
    l.onRight = () => {
      n.boy.frame(1)
      l.showRedCircle(n.redCircleNode, v(80, -365))
    }
  },
)
