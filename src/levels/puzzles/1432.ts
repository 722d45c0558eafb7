import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1432, {
  title: '左右相连组成汉字！',
  rows: ['二+人=夫', '扌+巴=把', '氵+舌=活'],
  pictures: ['head/father/smile', 'wrench', 'fish'],
  scene: {
    room: place('blackboard'),
    friend: person('tiedan', { pose: 'think' }, -205, -348, 165, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('是天还是夫？', 20, -318, { tail: -1, wrong: '黑板气绿了！' }),
  },
  hint: '“人”的头，要从“二”里穿出来。',
  answer: '二连人是“夫”，扌连巴是“把”，氵连舌是“活”。',
  caption: '舌头沾点水，人就活过来了。',
})
