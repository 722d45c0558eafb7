import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1467, {
  title: '看图拼出英文单词！',
  word: 'bird',
  picture: { bird: pic('bird', 140, -10, 190) },
  scene: {
    back: place('classroom'),
    friend: person('xueer', { pose: 'sleep' }, -232, 45, 215, { frames: [{ pose: 'rejoice' }] }),
    says: bubble('再睡五分钟', -65, 165, { tail: -1, wrong: '再睡十分钟' }),
  },
  hint: '早起的它有虫吃，四个字母。',
  answer: '依次点字母 b、i、r、d。',
  caption: '早起的鸟有虫吃，早起的虫呢？',
})
