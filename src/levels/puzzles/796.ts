import { bubble, person, pic, place, points } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(796, {
  title: '一笔建好自由女神像！',
  path: points('201,168 201,84 105,24 33,78 105,150 105,24 27,-156 183,-156 105,24'),
  guided: true,
  scene: { back: place('beach') },
  before: {
    '#waiting': person('worker', { pose: 'think', face: 'neutral' }, -235, -255, 280),
    '#wish': bubble('图纸呢？', -225, -35, { tail: 0, wrong: '女神闪腰啦', width: 218 }),
  },
  after: {
    '#drawn': pic('statue-of-liberty', 105, 0, 300, { scaleX: -1 }),
    '#happy': person('worker', { pose: 'raise', face: 'laugh' }, -235, -255, 280),
  },
  sound: 'hammer',
  hint: '从火炬的顶上下笔。',
  answer: '从火炬顶端下笔，沿手臂到脖子，绕头一圈，再绕长袍一圈。',
  caption: '举了一百多年，手都没酸。',
})
