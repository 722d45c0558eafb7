import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1433, {
  title: '左右相连组成汉字！',
  rows: ['走+召=超', '火+尧=烧', '日+月=明'],
  pictures: ['person/champion/fly/happy', 'fire', 'light-bulb'],
  scene: {
    room: place('blackboard'),
    friend: person('moli', { pose: 'think' }, -205, -348, 165, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('谁最亮？', -25, -330, { tail: 'left', wrong: '眼前一黑！' }),
  },
  hint: '太阳和月亮站在一起，最亮。',
  answer: '走连召是“超”，火连尧是“烧”，日连月是“明”。',
  caption: '白天黑夜一起上班，当然亮。',
})
