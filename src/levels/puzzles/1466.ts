import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1466, {
  title: '看图拼出英文单词！',
  word: 'corn',
  picture: { corn: pic('ear-of-corn', 140, -10, 190) },
  scene: {
    back: place('shop'),
    friend: person('shopkeeper', { pose: 'hold', hold: 'ear-of-corn' }, -250, 45, 225, {
      frames: [{ pose: 'cheer', face: 'laugh' }],
    }),
    says: bubble('包甜！', -48, 165, { tail: -1, width: 184, wrong: '不包拼！' }),
  },
  hint: '一嘴黄牙，名字只有四个字母。',
  answer: '依次点字母 c、o、r、n。',
  caption: '满口黄牙，牙医见了直摇头。',
})
