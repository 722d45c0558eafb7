import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1466, {
  title: '看图拼出英文单词！',
  word: 'pear',
  picture: { pear: pic('pear', 140, -10, 190) },
  scene: {
    back: place('shop'),
    friend: person('shopkeeper', { pose: 'hold', hold: 'pear' }, -250, 45, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('包甜！', -65, 165, { tail: -1 }),
  },
  hint: '比苹果多个脖子，少个字母。',
  answer: '依次点字母 p、e、a、r。',
  caption: '别分着吃，名字里可没有“离”。',
})
