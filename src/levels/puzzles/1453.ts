import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1453, {
  title: '看图拼出英文单词！',
  word: 'dog',
  without: 'aceimnsuwxy',
  picture: { dog: pic('dog', 140, -10, 200) },
  scene: {
    back: place('mountain'),
    friend: person('xiaohong', { pose: 'wave' }, -236, 45, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('它叫旺财！', -65, 165, { tail: -1, wrong: '旺财不答应' }),
  },
  hint: '旺财是小名，这里要拼大名。',
  answer: '依次点字母 d、o、g。',
  caption: '旺财：我居然还有英文名？',
})
