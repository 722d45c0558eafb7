import { bubble, person, place, points, rounded } from '../kit/index.ts'
import { painting } from '../kit/puzzles/painting.ts'

export default painting(-268, {
  colours: ['#E1AF69', '#A0DCFF', '#191F51'],
  order: [1, 2, 0],
  layers: [1, 0, 2],
  areas: [
    [{ outline: rounded('-95,-140 -125,-40 -105,70 -40,130 50,125 110,60 125,-50 85,-145 0,-160') }],
    [{ box: [-290, -180, 580, 360] }],
    [
      { outline: rounded('-104,60 -20,62 -18,20 -60,2 -100,18') },
      { outline: rounded('104,60 20,62 18,20 60,2 100,18') },
      { box: [-22, 40, 44, 14] },
    ],
  ],
  details: [
    {
      line: points('-34,-50 -28,-56 -23,-61 -17,-65 -11,-68 -6,-69 0,-70 6,-69 11,-68 17,-65 23,-61 28,-56 34,-50'),
      stroke: '#4a3426',
      width: 6,
    },
    { circle: [-60, -90, 5], fill: '#4a3426', alpha: 0.18 },
    { circle: [40, -110, 6], fill: '#4a3426', alpha: 0.18 },
    { circle: [75, -30, 4], fill: '#4a3426', alpha: 0.18 },
    { circle: [-20, 100, 5], fill: '#4a3426', alpha: 0.18 },
    { line: points('-118,-30 -170,-10 -190,40'), stroke: '#4a3426', width: 9 },
    { line: points('118,-40 165,-80 190,-60'), stroke: '#4a3426', width: 9 },
    { line: points('-80,48 -62,30'), stroke: '#ffffff', width: 5, alpha: 0.7 },
    { line: points('42,48 60,30'), stroke: '#ffffff', width: 5, alpha: 0.7 },
  ],
  scene: {
    back: place('beach'),
    friend: person('meizi', { pose: 'raise' }, 210, -335, 200, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('土豆度假', 26, -300, { tail: 'right' }),
  },
  hint: '土豆是土黄的，墨镜颜色最深。',
  answer: '把颜色吸出来，滴进该去的地方：土豆土黄、天空浅蓝、墨镜深蓝。',
  caption: '土豆戴上墨镜，就不认识薯条了。',
})
