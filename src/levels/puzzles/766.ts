import { bubble, person, pic, place, points } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(766, {
  title: '老板，来个汉堡！\n一笔画给胖胖！',
  path: points('-39,0 -3,102 105,138 213,102 249,0 -39,0 -15,-108 225,-108 249,0'),
  guided: true,
  scene: { back: place('restaurant') },
  before: {
    '#waiting': person('pangpang', { pose: 'sit', face: 'sad' }, -235, -255, 280),
    '#wish': bubble('好饿……', -225, -35, { tail: 0, wrong: '咬到纸了！', width: 218 }),
  },
  after: {
    '#drawn': pic('hamburger', 105, 0, 300),
    '#happy': person('pangpang', { pose: 'eat', face: 'laugh' }, -235, -255, 280),
  },
  sound: 'eat',
  hint: '从中间那条线的一头下笔。',
  answer: '从中间那条线的左端下笔：画上面的面包，沿中线回来，再画下面的面包。',
  caption: '胖胖：能再画一杯可乐吗？',
})
