import { bubble, group, person, pic, place, points } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(790, {
  title: '一笔画个窝，\n让蛋宝宝住进去！',
  path: points('33,0 -57,0 -3,-114 213,-114 267,0 177,0 33,0 57,108 153,108 177,0'),
  scene: { back: place('forest') },
  before: {
    '#waiting': person('xueer', { pose: 'think', face: 'worried' }, -211, -255, 280),
    '#wish': bubble('别滚下去！', -225, -35, { tail: 0, wrong: '蛋黄摇匀了' }),
    '#eggs': group(-85, -365, {
      children: {
        '#three': pic('white-egg', 28, 16, 72, { tint: '#1fa2e0' }),
        '#one': pic('white-egg', 0, 0, 72, { tint: '#4fc8f7', angle: -14 }),
        '#two': pic('white-egg', 56, -2, 72, { tint: '#4fc8f7', angle: 12 }),
      },
    }),
  },
  after: {
    '#drawn': pic('nest-with-eggs', 105, 0, 300),
    '#happy': person('xueer', { pose: 'pray', face: 'laugh' }, -211, -255, 280),
  },
  sound: 'bird',
  hint: '从蛋和窝相接的地方下笔。',
  answer: '从蛋的左下角下笔，绕鸟窝一圈回来，最后画蛋。',
  caption: '房子有了，鸟妈妈不用还贷款。',
})
