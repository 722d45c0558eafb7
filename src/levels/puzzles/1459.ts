import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1459, {
  title: '看图拼出英文单词！',
  word: 'cake',
  picture: { cake: pic('birthday-cake', 140, -10, 200) },
  scene: {
    back: place('party'),
    friend: person('pangpang', { pose: 'hug', face: 'stars' }, -236, 45, 225, {
      frames: [{ pose: 'hold', hold: 'shortcake', face: 'full' }],
    }),
    says: bubble('拼对就吃！', -65, 165, { tail: -1, wrong: '口水白流了' }),
  },
  hint: '先许愿，再拼四个字母。',
  answer: '依次点字母 c、a、k、e。',
  caption: '蜡烛还没吹，胖胖已经吃完了。',
})
