import { bubble, person, place, rounded } from '../kit/index.ts'
import { painting } from '../kit/puzzles/painting.ts'

export default painting(-271, {
  colours: ['#AAAAAA', '#516170', '#75BADD', '#52C057'],
  order: [1, 3, 0, 2],
  layers: [2, 1, 3, 0],
  areas: [
    [
      {
        outline: rounded(
          '-40,-150 -60,-40 -130,-70 -175,-140 -205,-130 -195,-60 -165,0 -150,70 -90,110 -20,90 60,100 130,70 150,0 145,-150 95,-150 90,-70 20,-70 10,-150',
        ),
      },
    ],
    [{ outline: rounded('-300,-60 -220,60 -160,140 -100,60 -30,20 60,110 140,160 210,60 300,-40 300,-100 -300,-100') }],
    [{ box: [-290, -180, 580, 360] }],
    [{ outline: rounded('-300,-90 -150,-70 0,-95 150,-72 300,-92 300,-190 -300,-190') }],
  ],
  details: [
    { outline: rounded('-95,85 -40,78 -34,10 -74,-8 -104,30'), fill: '#4a3426', alpha: 0.18 },
    { circle: [-128, 48, 7], fill: '#4a3426' },
    { outline: rounded('-168,-14 -140,-22 -176,-62'), fill: '#ffffff' },
  ],
  scene: {
    back: place('meadow'),
    friend: person('hunter', { pose: 'shrug' }, 210, -335, 200, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('大象晒不黑', 9, -300, { tail: 'right' }),
  },
  hint: '大象和后面的山，一个浅灰，一个深灰。',
  answer: '吸出颜色（最多三种），滴进该去的地方：大象浅灰、石山深灰、天空蓝、草地绿。',
  caption: '大象：我是灰的，不是灰心的。',
})
