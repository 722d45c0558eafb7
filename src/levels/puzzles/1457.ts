import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1457, {
  title: '看图拼出英文单词！',
  word: 'bee',
  without: 'g',
  picture: { honeybee: pic('honeybee', 140, -10, 190) },
  scene: {
    back: place('meadow'),
    friend: person('kid', { pose: 'run', face: 'shock', flip: true }, -222, 45, 215, {
      frames: [{ pose: 'cheer', face: 'laugh' }],
    }),
    says: bubble('别追我！', -65, 165, { tail: -1, wrong: '被叮啦！' }),
  },
  hint: '嗡嗡嗡，后面两个字母一模一样。',
  answer: '依次点字母 b、e、e。',
  caption: '它忙着采蜜，你忙着拼它。',
})
