import { bubble, person, place, points, rounded } from '../kit/index.ts'
import { painting } from '../kit/puzzles/painting.ts'

export default painting(-277, {
  colours: ['#64C8E1', '#F5DC64', '#FFD2BE', '#5A699B'],
  order: [1, 3, 0, 2],
  alike: [0, 3],
  layers: [0, 3, 1, 2],
  areas: [
    [{ box: [-290, -180, 580, 360] }],
    [{ outline: rounded('0,78 72,56 92,-10 78,-60 112,-190 -112,-190 -78,-60 -92,-10 -72,56') }],
    [{ outline: rounded('0,48 50,32 58,-12 36,-50 0,-60 -36,-50 -58,-12 -50,32') }],
    [{ outline: rounded('-190,70 -130,140 0,170 130,140 190,70 125,88 62,72 0,90 -62,72 -125,88') }],
  ],
  details: [
    { circle: [-24, 0, 7], fill: '#4a3426' },
    { circle: [24, 0, 7], fill: '#4a3426' },
    { circle: [-26.1, 2.4499999999999997, 2.1], fill: '#ffffff' },
    { circle: [21.9, 2.4499999999999997, 2.1], fill: '#ffffff' },
    { circle: [-38, -22, 10], fill: '#f2697c', alpha: 0.45 },
    { circle: [38, -22, 10], fill: '#f2697c', alpha: 0.45 },
    { line: points('-14,-26 -7.700000000000001,-31.88 0,-34.12 7.700000000000001,-31.88 14,-26'), stroke: '#4a3426', width: 6 },
    { line: points('104,-110 104,80'), stroke: '#4a3426', width: 8 },
    { circle: [99, -62, 17], fill: '#ffd2be', stroke: '#6b5142', width: 5 },
    { line: points('-230,60 -240,30'), stroke: '#ffffff', width: 6 },
    { line: points('-200,-40 -210,-70'), stroke: '#ffffff', width: 6 },
    { line: points('230,20 220,-10'), stroke: '#ffffff', width: 6 },
    { line: points('200,-90 190,-120'), stroke: '#ffffff', width: 6 },
    { circle: [0, -100, 7], fill: '#4a3426' },
    { circle: [0, -140, 7], fill: '#4a3426' },
  ],
  scene: {
    back: place('rain-street'),
    friend: person('yuanyuan', { pose: 'cold' }, 210, -335, 200, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('我爱黄雨衣', 9, -300, { tail: 'right' }),
  },
  hint: '雨衣要让司机一眼看见。雨伞比天空深。',
  answer: '吸出颜色（最多三种），滴进该去的地方：雨天青蓝、雨衣黄、脸肉色、雨伞深蓝。',
  caption: '又有雨衣又有伞，雨很没面子。',
})
