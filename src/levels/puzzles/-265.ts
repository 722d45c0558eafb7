import { bubble, person, place, points, rounded } from '../kit/index.ts'
import { painting } from '../kit/puzzles/painting.ts'

export default painting(-265, {
  colours: ['#3BD7B8', '#FFB468', '#3C321E', '#B45A32', '#8AD7E3'],
  order: [3, 0, 1, 4, 2],
  alike: [0, 4],
  layers: [4, 0, 1, 2, 3],
  areas: [
    [{ outline: rounded('-140,-190 -120,-100 -60,-75 60,-75 120,-100 140,-190') }],
    [{ circle: [0, 10, 88] }],
    [{ outline: rounded('-98,20 -100,80 -50,122 20,128 80,104 100,60 94,14 72,52 10,66 -50,48 -80,40') }],
    [{ box: [-290, -180, 580, 62] }],
    [{ box: [-290, -180, 580, 360] }],
  ],
  details: [
    { circle: [-32, 5, 8], fill: '#4a3426' },
    { circle: [32, 5, 8], fill: '#4a3426' },
    { circle: [-34.4, 7.8, 2.4], fill: '#ffffff' },
    { circle: [29.6, 7.8, 2.4], fill: '#ffffff' },
    { circle: [-52, -24, 13], fill: '#f2697c', alpha: 0.45 },
    { circle: [52, -24, 13], fill: '#f2697c', alpha: 0.45 },
    { line: points('-24,-30 -13.200000000000001,-40.08 0,-43.92 13.200000000000001,-40.08 24,-30'), stroke: '#4a3426', width: 6 },
    { box: [-70, -130, 140, 26], round: 6, fill: '#ffffff' },
    { line: points('0,-130 0,-104'), stroke: '#b9b4ac', width: 4 },
  ],
  scene: {
    back: place('classroom'),
    friend: person('kid', { pose: 'shrug' }, 210, -335, 200, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('这是我？', 26, -300, { tail: 'right' }),
  },
  hint: '课桌是木头的，头发最黑，后面的墙最浅。',
  answer: '吸出颜色（最多三种），滴进该去的地方：上衣青绿、脸橙黄、头发深褐、课桌棕红、背景浅蓝。',
  caption: '要是绿着脸交上去，老师会问：这是哪个星球的同学？',
})
