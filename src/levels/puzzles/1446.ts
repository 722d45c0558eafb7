import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1446, {
  title: '左右相连组成汉字！',
  rows: ['讠+井=讲', '氵+去=法', '扌+圭=挂'],
  pictures: ['megaphone', 'balance-scale', 'hook'],
  scene: {
    room: place('blackboard'),
    friend: person('judge', { pose: 'point' }, -205, -348, 165, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('肃静！', 20, -318, { tail: -1, wrong: '驳回！' }),
  },
  hint: '水去了哪里？去了法庭。',
  answer: '讠连井是“讲”，氵连去是“法”，扌连圭是“挂”。',
  caption: '站在井边讲话，回声替你鼓掌。',
})
