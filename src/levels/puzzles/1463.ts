import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1463, {
  title: '看图拼出英文单词！',
  word: 'apple',
  picture: { apple: pic('red-apple', 140, -10, 180) },
  scene: {
    back: place('farm'),
    friend: person('xiaoming', { pose: 'sit', face: 'dizzy', wear: 'bump' }, -250, 45, 225, {
      frames: [{ pose: 'cheer', face: 'laugh' }],
    }),
    says: bubble('谁砸我？', -65, 165, { tail: -1, wrong: '又砸我！' }),
  },
  hint: '从树上掉下来的，中间两个字母一样。',
  answer: '依次点字母 a、p、p、l、e。',
  caption: '被它砸到的，有人发现了引力，有人起了个包。',
})
