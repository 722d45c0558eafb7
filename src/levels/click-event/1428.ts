import { bubble, person, place } from '../kit/index.ts'
import { oddOne } from '../kit/puzzles/oddOne.ts'

export default oddOne(1428, {
  usual: '崇',
  odd: '祟',
  columns: 6,
  rows: 4,
  at: 10,
  middle: [0, -50],
  scene: {
    back: place('plain-purple'),
    friend: person('thief', { pose: 'walk' }, 215, -357, 152, { frames: [{ pose: 'lift', face: 'shock' }] }),
    says: bubble('别看我……', 0, -365, { tail: 'right', wrong: '抓错人啦！' }),
  },
  hint: '有一个，“山”和“出”搞混了。',
  answer: '第二行第五个是“祟”，点它。',
  caption: '鬼鬼祟祟的那个，果然藏在中间。',
})
