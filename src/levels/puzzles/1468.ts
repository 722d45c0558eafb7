import { bubble, drawing, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1468, {
  title: '看图拼出英文单词！',
  word: 'book',
  picture: { book: pic('green-book', 140, -10, 190) },
  scene: {
    back: place('library'),
    // The shelves end below the question.
    '#wall': drawing([{ box: [-351, 2, 702, 116], fill: '#fbeed8' }], 0, 230, [0, 0]),
    friend: person('xiaoming', { pose: 'sleep' }, -232, 45, 215, { frames: [{ pose: 'rejoice' }] }),
    says: bubble('好枕头……', -65, 165, { tail: -1, wrong: '做噩梦了！' }),
  },
  hint: '中间两个字母，像两只睡着的眼睛。',
  answer: '依次点字母 b、o、o、k。',
  caption: '枕着它睡，知识也不会自己爬进来。',
})
