import { bubble, person, pic, place, points } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(802, {
  title: '一笔画出埃菲尔铁塔！',
  path: points('105,174 63,54 147,54 27,-48 63,54 183,-48 27,-48 -33,-168 105,-114 243,-168 183,-48 147,54 105,174'),
  scene: { back: place('park') },
  before: {
    '#waiting': person('meizi', { pose: 'hold', hold: 'camera', face: 'happy' }, -235, -255, 280),
    '#wish': bubble('塔呢？', -225, -35, { tail: 0, wrong: '拍糊了！', width: 184 }),
  },
  after: {
    '#drawn': pic('iron-tower', 105, 0, 300),
    '#happy': person('meizi', { pose: 'hold', hold: 'camera', face: 'wink' }, -235, -255, 280),
  },
  sound: 'camera',
  hint: '从塔尖下笔，最后回到塔尖。',
  answer: '从塔尖下笔，中间的交叉线先画完，再画两条腿，从右边回到塔尖。',
  caption: '一笔就画完的塔，当年造了两年。',
})
