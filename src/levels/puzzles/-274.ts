import { bubble, person, place, points, rounded } from '../kit/index.ts'
import { painting } from '../kit/puzzles/painting.ts'

export default painting(-274, {
  colours: ['#466496', '#FFDCC8', '#D2E1FF', '#E1323C'],
  order: [1, 0, 3, 2],
  layers: [0, 3, 1, 2],
  areas: [
    [{ box: [-290, -180, 580, 360] }],
    [{ circle: [0, 0, 84] }],
    [
      { box: [-108, 44, 216, 40], round: 20 },
      { circle: [128, 100, 24] },
      { outline: rounded('-92,10 -100,-60 -60,-130 0,-160 60,-130 100,-60 92,10 50,-18 0,-8 -50,-18') },
    ],
    [{ outline: rounded('-96,60 -70,120 0,165 80,160 140,100 118,92 96,60') }],
  ],
  details: [
    { circle: [-34, 20, 8], fill: '#4a3426' },
    { circle: [34, 20, 8], fill: '#4a3426' },
    { circle: [-36.4, 22.8, 2.4], fill: '#ffffff' },
    { circle: [31.6, 22.8, 2.4], fill: '#ffffff' },
    { circle: [0, 2, 13], fill: '#f2697c' },
    { circle: [-56, 2, 13], fill: '#f2697c', alpha: 0.45 },
    { circle: [56, 2, 13], fill: '#f2697c', alpha: 0.45 },
    { line: points('-20,-40 -11,-48.4 0,-51.6 11,-48.4 20,-40'), stroke: '#4a3426', width: 6 },
  ],
  scene: {
    back: place('winter'),
    friend: person('winterman', { pose: 'shrug' }, 210, -335, 200, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('谁染的？', 26, -300, { tail: 'right' }),
  },
  hint: '胡子和帽边是一个颜色。',
  answer: '吸出颜色（最多三种），滴进该去的地方：夜空蓝、脸肉色、胡子和帽边白、帽子红。',
  caption: '胡子染红了，孩子们以为他吃了草莓酱。',
})
