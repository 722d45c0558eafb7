import { bubble, person, place } from '../kit/index.ts'
import { oddOne } from '../kit/puzzles/oddOne.ts'

export default oddOne(1411, {
  usual: '日',
  odd: '目',
  columns: 5,
  rows: 4,
  at: 4,
  middle: [0, -50],
  scene: {
    back: place('blackboard'),
    friend: person('doudou', { pose: 'think' }, 215, -357, 152, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('眼睛看花了', 0, -365, { tail: 'right', wrong: '眼镜也花了' }),
  },
  hint: '太阳里只有一横，眼睛里有两横。',
  answer: '第一行第五个是“目”，点它。',
  caption: '目不转睛地看，才找得到“目”。',
})
