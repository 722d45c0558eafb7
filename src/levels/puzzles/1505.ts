import { bubble, person, pic, place, text } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1505, {
  title: '看图拼出它的名字！',
  word: '海马',
  spare: '悔牛虎羊每水鸟鱼',
  picture: {
    'water-wave': pic('water-wave', -70, 0, 150),
    plus: text('+', 50, 0, 64),
    'horse-face': pic('horse-face', 170, 0, 150),
  },
  reveal: { seahorse: pic('seahorse', 50, 0, 210) },
  scene: {
    back: place('underwater'),
    friend: person('diver', { pose: 'point' }, -250, 28, 190, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('咕噜噜！', -250, 178, { tail: 0, size: 28, wrong: '听不清！' }),
  },
  hint: '左边一大片水，右边一匹长脸。',
  answer: '左边是海，右边是马：依次点“海”“马”。',
  caption: '海马：我不会跑，你们别骑我。',
})
