import { bubble, person, place, points, rounded } from '../kit/index.ts'
import { painting } from '../kit/puzzles/painting.ts'

export default painting(-276, {
  colours: ['#EB3C64', '#FFCD5F', '#FFD7C3', '#7D96E3', '#FFF5A6'],
  order: [1, 4, 3, 0, 2],
  alike: [1, 4],
  layers: [3, 1, 0, 2, 4],
  areas: [
    [{ outline: rounded('-60,-70 60,-70 130,-190 -130,-190') }],
    [{ outline: rounded('0,130 80,105 108,20 112,-100 70,-120 -70,-120 -112,-100 -108,20 -80,105') }],
    [{ outline: rounded('0,84 62,60 72,0 46,-54 0,-70 -46,-54 -72,0 -62,60') }],
    [{ box: [-290, -180, 580, 360] }],
    [{ outline: points('-62,92 -72,165 -34,128 0,172 34,128 72,165 62,92') }],
  ],
  details: [
    { circle: [-30, 6, 8], fill: '#4a3426' },
    { circle: [30, 6, 8], fill: '#4a3426' },
    { circle: [-32.4, 8.8, 2.4], fill: '#ffffff' },
    { circle: [27.6, 8.8, 2.4], fill: '#ffffff' },
    { circle: [-46, -22, 13], fill: '#f2697c', alpha: 0.45 },
    { circle: [46, -22, 13], fill: '#f2697c', alpha: 0.45 },
    { line: points('-18,-28 -9.9,-35.56 0,-38.44 9.9,-35.56 18,-28'), stroke: '#4a3426', width: 6 },
    { circle: [0, 118, 9], fill: '#f2697c' },
  ],
  scene: {
    back: place('palace'),
    friend: person('princess', { pose: 'shrug' }, 210, -335, 200, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('我不是蓝的！', 9, -300, { tail: 'right' }),
  },
  hint: '皇冠比头发更浅一点。',
  answer: '吸出颜色（最多三种），滴进该去的地方：裙子玫红、头发金黄、脸肉色、背景蓝、皇冠浅黄。',
  caption: '公主：头发可以乱，颜色不能乱。',
})
