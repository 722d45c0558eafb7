import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1521, {
  title: '看图拼出它的名字！',
  word: '牛仔裤',
  spare: '羊毛裙子库午衣',
  picture: { jeans: pic('jeans', 140, -10, 205) },
  scene: {
    back: place('meadow'),
    friend: person('tiedan', { pose: 'hips', face: 'think' }, -255, 45, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('哪头牛的？', -65, 165, { tail: -1, wrong: '拉链卡住了' }),
  },
  hint: '第一个字会哞哞叫，但它不是牛皮做的。',
  answer: '依次点“牛”“仔”“裤”。',
  caption: '牛从来不穿它。',
})
