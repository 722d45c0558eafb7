import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1456, {
  title: '看图拼出英文单词！',
  word: 'sun',
  picture: { sun: pic('sun-with-face', 140, -10, 200) },
  scene: {
    back: place('beach'),
    friend: person('doudou', { pose: 'stand', face: 'happy', wear: 'sunglasses' }, -250, 45, 225, {
      frames: [{ pose: 'cheer', face: 'laugh' }],
    }),
    says: bubble('太晒了！', -65, 165, { tail: -1, wrong: '晒糊涂了' }),
  },
  hint: '晚上它就下班了，三个字母。',
  answer: '依次点字母 s、u、n。',
  caption: '它每天准时上班，从不请假。',
})
