import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1439, {
  title: '左右相连组成汉字！',
  rows: ['人+云=会', '亻+门=们', '一+止=正'],
  pictures: ['handshake', 'busts-in-silhouette', 'check-mark-button'],
  scene: {
    room: place('blackboard'),
    friend: person('lin', { pose: 'raise' }, -205, -348, 165, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('人呢？', 37, -318, { tail: -1, width: 184, wrong: '逃课啦？' }),
  },
  hint: '两个“人”，一个站着，一个躲在上头。',
  answer: '人连云是“会”，亻连门是“们”，一连止是“正”。',
  caption: '人在云上开会，人在门口罚站。',
})
