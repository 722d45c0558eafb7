import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1471, {
  title: '看图拼出英文单词！',
  word: 'tree',
  picture: { tree: pic('deciduous-tree', 140, -10, 220) },
  scene: {
    back: place('meadow'),
    friend: person('tiantian', { pose: 'hug' }, -236, 45, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('抱抱它！', -65, 165, { tail: -1, wrong: '它不让抱' }),
  },
  hint: '小鸟住在上面，最后两个字母一样。',
  answer: '依次点字母 t、r、e、e。',
  caption: '它站了一百年，从来没喊过累。',
})
