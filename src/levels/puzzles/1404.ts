import { bubble, drawing, person, pic, place, points, type Shape } from '../kit/index.ts'
import { cutting } from '../kit/puzzles/cutting.ts'

const hotDog: Shape[] = [
  { box: [-245, -85, 490, 170], round: 85, fill: '#e8a95c' },
  { box: [-245, -72, 490, 157], round: 78, fill: '#f6c57e' },
  { box: [-225, -36, 450, 72], round: 36, fill: '#d8553c' },
  {
    line: points('-180,-10 -140,14 -100,-10 -60,14 -20,-10 20,14 60,-10 100,14 140,-10 180,14'),
    stroke: '#ffd75e',
    width: 13,
  },
]
const right = '160,-85 193,-78 220,-60 238,-33 245,0 238,33 220,60 193,78 160,85'
const left = '-160,85 -193,78 -220,60 -238,33 -245,0 -238,-33 -220,-60 -193,-78 -160,-85'

export default cutting(1404, {
  title: '将热狗切成四等份。',
  picture: { '#hotDog': drawing(hotDog, 0, 0, [490, 170]) },
  outline: points(`${right} ${left}`),
  at: [0, 0],
  winRange: [0.18, 0.32],
  cuts: [points('0,130 0,-130'), points('-300,0 300,0')],
  wrongCuts: [points('-60,130 -60,-130'), points('60,130 60,-130')],
  scene: {
    ground: place('plain-green'),
    dog: pic('poodle', -190, -325, 170, { scaleX: -1 }),
    plea: bubble('别切我！', 10, -265, { by: 'dog', tail: -2 }),
    says: bubble('只许切两刀', 205, -152, { size: 28 }),
    friends: [person('pangpang', { pose: 'shrug' }, 230, -325, 220, { frames: [{ pose: 'hips', face: 'laugh' }] })],
  },
  wrong: '狗都怕你了！',
  hint: '两刀都竖着切，只能分三份。换个方向呢？',
  answer: '竖着从正中切一刀，再横着从正中切一刀，像画十字。',
  caption: '放心，热狗里没有狗。',
})
