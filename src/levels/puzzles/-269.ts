import { bubble, person, place, rounded } from '../kit/index.ts'
import { painting } from '../kit/puzzles/painting.ts'

export default painting(-269, {
  colours: ['#3282DC', '#32393B', '#FFB964', '#7D2D28'],
  order: [1, 2, 3, 0],
  layers: [0, 1, 3, 2],
  areas: [
    [{ box: [-290, -180, 580, 360] }],
    [{ outline: rounded('-80,-150 -105,-60 -150,-90 -140,-30 -95,10 -85,90 0,150 85,90 95,10 140,-30 150,-90 105,-60 80,-150') }],
    [
      { outline: rounded('-24,62 0,74 24,62 0,34') },
      { outline: rounded('-70,-160 -20,-145 -10,-168 -60,-175') },
      { outline: rounded('70,-160 20,-145 10,-168 60,-175') },
    ],
    [{ outline: rounded('-92,22 0,4 92,22 90,-6 0,-26 -90,-6') }, { outline: rounded('40,0 72,-6 76,-74 48,-76') }],
  ],
  details: [
    { oval: [0, -92, 52, 54], fill: '#ffffff' },
    { circle: [-34, 84, 17], fill: '#ffffff' },
    { circle: [34, 84, 17], fill: '#ffffff' },
    { circle: [-30, 84, 9], fill: '#4a3426' },
    { circle: [30, 84, 9], fill: '#4a3426' },
  ],
  scene: {
    back: place('winter'),
    friend: person('anan', { pose: 'cold' }, 210, -335, 200, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('天还没黑呀！', 6, -300, { tail: 'right' }),
  },
  hint: '它的嘴和脚是一个颜色，围巾是暗红的。',
  answer: '吸出颜色（最多三种），滴进该去的地方：背景蓝、身子黑、嘴和脚橙、围巾暗红。',
  caption: '企鹅：我穿燕尾服，还差一条围巾。',
})
