import { box, bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1469, {
  title: '看图拼出英文单词！',
  word: 'robot',
  picture: { robot: pic('robot', 140, -10, 200) },
  scene: {
    back: place('computer-room'),
    // No window behind the question.
    '#wall': box(3, 205, 210, 130, { fill: '#e6eaf8' }),
    friend: person('detective', { pose: 'point' }, -250, 45, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('会写作业吗？', -65, 165, { tail: -1, wrong: '它死机了！' }),
  },
  hint: '倒着数第二个和正着数第二个，字母一样。',
  answer: '依次点字母 r、o、b、o、t。',
  caption: '作业我不会写，我只负责没电。',
})
