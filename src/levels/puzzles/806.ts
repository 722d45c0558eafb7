import { bubble, forever, moveBy, pic, place, points, repeat, turnBy } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(806, {
  title: '一笔画好跑轮，\n跑起来，小仓鼠！',
  path: points('-27,24 33,-78 177,-78 237,24 177,132 33,132 -27,24 105,24 -3,-174 213,-174 105,24 237,24'),
  scene: { back: place('toy-room') },
  before: {
    '#hamster': pic('hamster-sitting', -235, -300, 190),
    '#wish': bubble('好想跑！', -235, -140, { by: '#hamster', size: 30, wrong: '越坐越胖！', width: 198 }),
  },
  after: {
    '#drawn': pic('hamster-wheel', 105, 0, 300),
    '#rim': pic('hamster-wheel-rim', 105, 19, 248),
    '#hamster': pic('hamster-sitting', 105, -42, 92),
  },
  sound: 'run',
  moves: { '#rim': forever(turnBy(360, 0.9)), '#hamster': repeat(10, moveBy(0, 8, 0.06), moveBy(0, -8, 0.06)) },
  hint: '从轮子最左边下笔。',
  answer: '从轮子最左边下笔，绕轮子一圈，到中心，绕支架一圈，最后画到最右边。',
  caption: '跑了一下午，还在家门口。',
})
