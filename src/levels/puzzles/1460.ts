import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1460, {
  title: '看图拼出英文单词！',
  word: 'duck',
  without: 'efrs',
  picture: { duck: pic('duck', 140, -10, 200) },
  scene: {
    back: place('river'),
    friend: person('lele', { pose: 'listen' }, -250, 45, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('嘎？', -45, 165, { tail: -1, width: 184, wrong: '翻译错了！' }),
  },
  hint: '“嘎”是它说的话，不是它的名字。',
  answer: '依次点字母 d、u、c、k。',
  caption: '嘎嘎嘎，翻译过来是：拼得不错。',
})
