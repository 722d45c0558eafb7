import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1452, {
  title: '看图拼出英文单词！',
  word: 'cat',
  without: 'bfijlmnoprsy',
  picture: { cat: pic('cat', 150, -10, 210) },
  scene: {
    room: place('classroom'),
    friend: person('xiaoming', { pose: 'raise', flip: true }, -212, 50, 230, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('miao？', -49, 165, { tail: -2, width: 184, wrong: '它挠我！' }),
  },
  hint: '别听小明的，它的英文名只有三个字母。',
  answer: '依次点字母 c、a、t。',
  caption: '把猫拼成 miao 的同学，猫都替你着急。',
})
