import { bubble, frilled, person, place, points, rounded } from '../kit/index.ts'
import { painting } from '../kit/puzzles/painting.ts'

export default painting(-270, {
  colours: ['#B496FF', '#EB1919', '#FFDCDC', '#FFD250'],
  order: [1, 3, 0, 2],
  layers: [0, 3, 2, 1],
  areas: [
    [{ box: [-290, -180, 580, 360] }],
    [
      { circle: [0, 8, 30] },
      { outline: rounded('-14,-150 -70,-118 -72,-178 -14,-160') },
      { outline: rounded('14,-150 70,-118 72,-178 14,-160') },
    ],
    [{ circle: [0, 12, 108] }],
    [{ outline: frilled(-105, 40, 58, 9) }, { outline: frilled(105, 40, 58, 9) }, { outline: frilled(0, 118, 44, 8) }],
  ],
  details: [
    { circle: [-42, 52, 10], fill: '#4a3426' },
    { circle: [42, 52, 10], fill: '#4a3426' },
    { circle: [-45, 55.5, 3], fill: '#ffffff' },
    { circle: [39, 55.5, 3], fill: '#ffffff' },
    { line: points('-42,78 -42,96'), stroke: '#2f8be6', width: 6 },
    { line: points('42,78 42,96'), stroke: '#2f8be6', width: 6 },
    {
      line: points('-54,-38 -45,-47 -36,-55 -27,-61 -18,-66 -9,-68 0,-69 9,-68 18,-66 27,-61 36,-55 45,-47 54,-38'),
      stroke: '#4a3426',
      width: 6,
    },
    { circle: [0, -155, 17], fill: '#2f8be6', stroke: '#6b5142', width: 5 },
    { circle: [-74, -10, 18], fill: '#f2697c', alpha: 0.45 },
    { circle: [74, -10, 18], fill: '#f2697c', alpha: 0.45 },
  ],
  scene: {
    back: place('party'),
    friend: person('tiantian', { pose: 'shrug' }, 210, -335, 200, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('黄头发真棒！', 9, -300, { tail: 'right' }),
  },
  hint: '小丑最有名的地方是红的，头发是黄的。',
  answer: '吸出颜色（最多三种），滴进该去的地方：背景紫、鼻子和领结红、脸粉白、头发黄。',
  caption: '小丑：我没感冒，鼻子天生就红。',
})
