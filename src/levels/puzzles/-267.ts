import { bubble, person, place, rounded } from '../kit/index.ts'
import { painting } from '../kit/puzzles/painting.ts'

export default painting(-267, {
  colours: ['#55A0E1', '#8E3414', '#FAB4A0'],
  order: [1, 2, 0],
  layers: [0, 2, 1],
  areas: [
    [{ box: [-290, -180, 580, 360] }],
    [{ outline: rounded('-300,-60 -200,-40 -90,-70 20,-50 130,-75 230,-45 300,-65 300,-190 -300,-190') }],
    [{ outline: rounded('-120,-90 -130,10 -105,70 -110,125 -62,96 0,108 62,96 110,125 105,70 130,10 120,-90') }],
  ],
  details: [
    { oval: [0, 0, 44, 32], fill: '#4a3426', alpha: 0.18 },
    { oval: [-15, 0, 7, 11], fill: '#4a3426' },
    { oval: [15, 0, 7, 11], fill: '#4a3426' },
    { circle: [-52, 52, 8], fill: '#4a3426' },
    { circle: [52, 52, 8], fill: '#4a3426' },
    { circle: [-54.4, 54.8, 2.4], fill: '#ffffff' },
    { circle: [49.6, 54.8, 2.4], fill: '#ffffff' },
    { circle: [-84, 14, 13], fill: '#f2697c', alpha: 0.45 },
    { circle: [84, 14, 13], fill: '#f2697c', alpha: 0.45 },
  ],
  scene: {
    back: place('field'),
    friend: person('farmer', { pose: 'shrug' }, 210, -335, 200, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('猪不会飞呀', 9, -300, { tail: 'right' }),
  },
  hint: '天在上面，泥在下面，中间的那位是粉红的。',
  answer: '把颜色吸出来，滴进该去的地方：天空蓝、泥巴褐、小猪粉。',
  caption: '猪：泥巴浴，一百八一次。',
})
