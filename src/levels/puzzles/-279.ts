import { bubble, person, place, points, rounded } from '../kit/index.ts'
import { painting } from '../kit/puzzles/painting.ts'

export default painting(-279, {
  colours: ['#D28C3C', '#1ED2F0', '#BE3228', '#FFB99B', '#462305'],
  order: [3, 2, 0, 4, 1],
  alike: [0, 4],
  layers: [1, 2, 3, 0, 4],
  areas: [
    [{ outline: rounded('-190,66 -110,84 -92,150 -30,160 0,150 30,160 92,150 110,84 190,66 120,44 0,36 -120,44') }],
    [{ box: [-290, -180, 580, 360] }],
    [{ outline: rounded('-120,-190 -90,-100 0,-80 90,-100 120,-190') }],
    [{ outline: rounded('0,90 80,70 92,0 70,-70 0,-112 -70,-70 -92,0 -80,70') }],
    [{ outline: rounded('0,-24 40,-16 84,-44 60,-62 0,-46 -60,-62 -84,-44 -40,-16') }],
  ],
  details: [
    { circle: [-36, 14, 8], fill: '#4a3426' },
    { circle: [36, 14, 8], fill: '#4a3426' },
    { circle: [-38.4, 16.8, 2.4], fill: '#ffffff' },
    { circle: [33.6, 16.8, 2.4], fill: '#ffffff' },
    { oval: [0, -8, 12, 9], fill: '#4a3426', alpha: 0.18 },
    { circle: [-64, -14, 13], fill: '#f2697c', alpha: 0.45 },
    { circle: [64, -14, 13], fill: '#f2697c', alpha: 0.45 },
    { line: points('-96,84 -50,78 0,76 50,78 96,84'), stroke: '#4a3426', width: 9, alpha: 0.6 },
    { circle: [-30, -140, 6], fill: '#ffffff' },
    { circle: [30, -140, 6], fill: '#ffffff' },
    { circle: [0, -118, 6], fill: '#ffffff' },
  ],
  scene: {
    back: place('desert'),
    friend: person('detective', { pose: 'shrug' }, 210, -335, 200, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('他爱穿红的', 9, -300, { tail: 'right' }),
  },
  hint: '胡子是最深的那个颜色。',
  answer: '吸出颜色（最多三种），滴进该去的地方：帽子棕黄、天空亮蓝、衣服红、脸肉色、胡子深褐。',
  caption: '牛仔很忙，先把胡子涂对。',
})
