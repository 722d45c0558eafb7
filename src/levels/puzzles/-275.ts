import { bubble, person, place, points, rounded } from '../kit/index.ts'
import { painting } from '../kit/puzzles/painting.ts'

export default painting(-275, {
  colours: ['#64D2FA', '#8C281E', '#AAFFFF', '#32965A'],
  order: [3, 2, 0, 1],
  alike: [0, 2],
  layers: [0, 3, 1, 2],
  areas: [
    [{ box: [-290, -180, 580, 360] }],
    [{ outline: points('-130,-120 -130,20 -165,20 0,140 165,20 130,20 130,-120') }],
    [{ box: [-100, -40, 62, 56], round: 6 }, { box: [38, -40, 62, 56], round: 6 }, { circle: [0, 70, 24] }],
    [{ outline: rounded('-300,-80 -150,-60 0,-85 150,-62 300,-82 300,-190 -300,-190') }],
  ],
  details: [
    { box: [-30, -120, 60, 84], round: 8, fill: '#ffffff' },
    { circle: [16, -80, 5], fill: '#4a3426' },
    { line: points('-69,-40 -69,16'), stroke: '#4a3426', width: 5 },
    { line: points('-100,-12 -38,-12'), stroke: '#4a3426', width: 5 },
    { line: points('69,-40 69,16'), stroke: '#4a3426', width: 5 },
    { line: points('38,-12 100,-12'), stroke: '#4a3426', width: 5 },
    { line: points('-165,20 165,20'), stroke: '#4a3426', width: 5 },
  ],
  scene: {
    back: place('street'),
    friend: person('worker', { pose: 'shrug' }, 210, -335, 200, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('刷错漆了！', 9, -300, { tail: 'right' }),
  },
  hint: '玻璃最浅，房子最深。',
  answer: '吸出颜色（最多三种），滴进该去的地方：天空蓝、房子砖红、玻璃浅青、草地绿。',
  caption: '房子刷成蓝的，邮递员找了三天。',
})
