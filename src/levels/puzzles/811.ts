import { bubble, person, pic, place, points } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(811, {
  title: '存钱是个好习惯！\n一笔画出存钱罐！',
  path: points(
    '-93,60 -27,12 33,102 129,108 177,180 219,90 285,24 279,-60 195,-72 195,-156 111,-156 105,-84 45,-84 39,-156 -39,-156 -27,12',
  ),
  scene: { back: place('toy-room') },
  before: {
    '#waiting': person('baby', { pose: 'hold', hold: 'coin', face: 'sad' }, -225, -295, 200),
    '#wish': bubble('放哪儿？', -225, -120, { tail: 0, wrong: '漏钱啦！' }),
  },
  after: {
    '#drawn': pic('piggy-bank', 105, -6, 365, { scaleX: -1, children: { '#coin': pic('coin', 45, 119, 80) } }),
    '#happy': person('baby', { pose: 'cheer', face: 'laugh' }, -225, -295, 200),
  },
  hint: '从小尾巴下笔。',
  answer: '从左边的小尾巴下笔，绕小猪一圈，回到尾巴根。',
  caption: '先存一笔，这一笔是画的。',
})
