import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1465, {
  title: '看图拼出英文单词！',
  word: 'frog',
  without: 't',
  picture: { frog: pic('frog', 140, -10, 190) },
  scene: {
    back: place('meadow'),
    friend: person('princess', { pose: 'hips', face: 'think' }, -250, 45, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('先拼再亲？', -65, 165, { tail: -1, wrong: '亲不下去！' }),
  },
  hint: '它不是王子，名字只有四个字母。',
  answer: '依次点字母 f、r、o、g。',
  caption: '拼对了它也还是青蛙，王子请假了。',
})
