import { bubble, person, place } from '../kit/index.ts'
import { oddOne } from '../kit/puzzles/oddOne.ts'

export default oddOne(1414, {
  usual: '未',
  odd: '末',
  columns: 5,
  rows: 4,
  at: 13,
  middle: [0, -50],
  scene: {
    back: place('bedroom'),
    friend: person('xiaoming', { pose: 'lie' }, 215, -357, 152, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('到周末没？', 0, -365, { tail: 'right', wrong: '还要上学？' }),
  },
  hint: '第一横更长的那个，才能睡懒觉。',
  answer: '第三行第四个是“末”，点它。',
  caption: '“周未”是错别字，周末是好日子。',
})
