import { box, bubble, jumpTo, moveBy, person, pic, place, points, seq } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(797, {
  title: '一笔装好篮球架！',
  path: points('51,18 -33,18 -33,156 243,156 243,18 159,18 51,18 69,-108 141,-108 159,18'),
  scene: {
    back: place('gym'),
    sheet: box(105, 0, 440, 400, { fill: '#d3e6f5', line: '#efcfa6', round: 20 }),
  },
  before: {
    // Behind the one in her hands: from there it comes up to be thrown.
    '#ball': pic('basketball', -235, -300, 50),
    '#waiting': person('anan', { pose: 'hold', hold: 'basketball', face: 'sad' }, -235, -255, 280),
    '#wish': bubble('往哪儿投？', -225, -35, { tail: 0, wrong: '那投窗户？' }),
  },
  after: {
    '#drawn': pic('basketball-hoop', 105, 0, 300),
    '#ball': pic('basketball', -150, -100, 80),
    '#happy': person('anan', { pose: 'throw', face: 'laugh' }, -235, -255, 280),
  },
  sound: 'ball',
  moves: { '#ball': seq(jumpTo(105, -45, 0.4, { height: 130 }), moveBy(0, -60, 0.12), jumpTo(235, -345, 0.35, { height: 20 })) },
  hint: '篮网挂在哪儿，就从哪儿下笔。',
  answer: '从篮网左上角下笔，绕篮板一圈回来，再画篮网。',
  caption: '篮筐画歪了，投不进可以怪它。',
})
