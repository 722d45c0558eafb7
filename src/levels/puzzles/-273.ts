import { bubble, frilled, person, place, points, rounded } from '../kit/index.ts'
import { painting } from '../kit/puzzles/painting.ts'

export default painting(-273, {
  colours: ['#69CD91', '#FFE17D', '#F2BE96', '#D87F1E'],
  order: [3, 2, 1, 0],
  layers: [0, 3, 1, 2],
  areas: [
    [{ box: [-290, -180, 580, 360] }],
    [{ circle: [0, 0, 98] }],
    [{ outline: rounded('0,-2 44,-14 54,-50 0,-76 -54,-50 -44,-14') }],
    [{ outline: frilled(0, 0, 136, 14, 22) }],
  ],
  details: [
    { outline: rounded('0,0 22,-6 0,-28 -22,-6'), fill: '#4a3426' },
    { circle: [-42, 30, 10], fill: '#4a3426' },
    { circle: [42, 30, 10], fill: '#4a3426' },
    { circle: [-45, 33.5, 3], fill: '#ffffff' },
    { circle: [39, 33.5, 3], fill: '#ffffff' },
    { line: points('0,-26 0,-40'), stroke: '#4a3426', width: 5 },
    { line: points('-32,-40 -24.8,-46.72 -16,-49.28 -7.199999999999999,-46.72 0,-40'), stroke: '#4a3426', width: 6 },
    { line: points('0,-40 7.199999999999999,-46.72 16,-49.28 24.8,-46.72 32,-40'), stroke: '#4a3426', width: 6 },
    { circle: [-70, 0, 13], fill: '#f2697c', alpha: 0.45 },
    { circle: [70, 0, 13], fill: '#f2697c', alpha: 0.45 },
  ],
  scene: {
    back: place('forest'),
    friend: person('kid', { pose: 'hide' }, 210, -335, 200, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('脸要黄黄的', 9, -300, { tail: 'right' }),
  },
  hint: '鬃毛的颜色像落叶。',
  answer: '吸出颜色（最多三种），滴进该去的地方：背景绿、脸黄、嘴巴浅橘、鬃毛橙棕。',
  caption: '草原之王，每天早上要吹两小时头发。',
})
