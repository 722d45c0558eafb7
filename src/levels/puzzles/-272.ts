import { bubble, person, place, points, rounded } from '../kit/index.ts'
import { painting } from '../kit/puzzles/painting.ts'

export default painting(-272, {
  colours: ['#8EC3CF', '#6C3431', '#E6B286', '#CD7A32'],
  order: [2, 3, 1, 0],
  layers: [0, 3, 1, 2],
  areas: [
    [{ box: [-290, -180, 580, 360] }],
    [
      { outline: rounded('-80,110 -135,105 -165,30 -150,-60 -112,-70 -96,10') },
      { outline: rounded('80,110 135,105 165,30 150,-60 112,-70 96,10') },
    ],
    [{ outline: rounded('0,30 60,0 66,-60 0,-96 -66,-60 -60,0') }],
    [{ outline: rounded('0,130 90,110 118,20 100,-80 0,-126 -100,-80 -118,20 -90,110') }],
  ],
  details: [
    { oval: [0, 4, 26, 18], fill: '#4a3426' },
    { circle: [-48, 58, 11], fill: '#4a3426' },
    { circle: [48, 58, 11], fill: '#4a3426' },
    { circle: [-51.3, 61.85, 3.3], fill: '#ffffff' },
    { circle: [44.7, 61.85, 3.3], fill: '#ffffff' },
    { line: points('0,-12 0,-36'), stroke: '#4a3426', width: 5 },
    { line: points('-40,-36 -31,-44.4 -20,-47.6 -9,-44.4 0,-36'), stroke: '#4a3426', width: 6 },
    { line: points('0,-36 9,-44.4 20,-47.6 31,-44.4 40,-36'), stroke: '#4a3426', width: 6 },
    { outline: rounded('-14,-50 14,-50 12,-82 0,-90 -12,-82'), fill: '#f2697c' },
  ],
  scene: {
    back: place('park'),
    friend: person('lele', { pose: 'shrug' }, 210, -335, 200, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('耳朵不掉色', 9, -300, { tail: 'right' }),
  },
  hint: '耳朵最深，嘴巴最浅。',
  answer: '吸出颜色（最多三种），滴进该去的地方：背景蓝绿、耳朵深棕、嘴巴米色、脸橙棕。',
  caption: '旺财：你画的是狗，不是鹦鹉。',
})
