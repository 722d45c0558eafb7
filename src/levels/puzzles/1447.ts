import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1447, {
  title: '左右相连组成汉字！',
  rows: ['人+王=全', '艹+监=蓝', '方+攵=放'],
  pictures: ['hundred-points', 'blue-circle', 'kite'],
  scene: {
    room: place('blackboard'),
    friend: person('king', { pose: 'point' }, -205, -348, 165, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('再戴一顶帽子', 20, -318, { tail: -1, wrong: '拖出去重写！' }),
  },
  hint: '国王头上加个人，就圆满了。',
  answer: '人连王是“全”，艹连监是“蓝”，方连攵是“放”。',
  caption: '蓝天下放风筝，国王也想逃学。',
})
