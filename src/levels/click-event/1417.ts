import { bubble, person, place } from '../kit/index.ts'
import { oddOne } from '../kit/puzzles/oddOne.ts'

export default oddOne(1417, {
  usual: '鸟',
  odd: '乌',
  columns: 5,
  rows: 4,
  at: 19,
  middle: [0, -50],
  scene: {
    back: place('forest'),
    friend: person('hunter', { pose: 'shrug' }, 95, -371, 124, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('谁没长眼？', -115, -365, { tail: 'right', wrong: '它瞪我了！' }),
  },
  hint: '有一只，黑得看不见眼睛。',
  answer: '第四行第五个是“乌”，点它。',
  caption: '乌鸦：我有眼睛，只是跟我一个颜色。',
})
