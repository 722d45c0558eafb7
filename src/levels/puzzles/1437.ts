import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1437, {
  title: '左右相连组成汉字！',
  rows: ['纟+合=给', '景+彡=影', '石+更=硬'],
  pictures: ['wrapped-gift', 'film-projector', 'stone'],
  scene: {
    room: place('blackboard'),
    friend: person('meizi', { pose: 'point' }, -205, -348, 165, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('送你三个字', 20, -318, { tail: -1, wrong: '送不出手！' }),
  },
  hint: '比石头更……什么？',
  answer: '纟连合是“给”，景连彡是“影”，石连更是“硬”。',
  caption: '比石头更硬的，是爸爸的胡子。',
})
