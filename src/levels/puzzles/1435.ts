import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1435, {
  title: '左右相连组成汉字！',
  rows: ['犭+句=狗', '艹+早=草', '亦+弓=弯'],
  pictures: ['dog-face', 'herb', 'rainbow'],
  scene: {
    room: place('blackboard'),
    friend: person('doudou', { pose: 'point' }, -205, -348, 165, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('我来牵线！', 30, -345, { tail: 'left', wrong: '有人牵错手' }),
  },
  hint: '把左边和右边拼在一起念一念，像不像一个字？',
  answer: '犭连句是“狗”，艹连早是“草”，亦连弓是“弯”。',
  caption: '狗在草地上跑，跑着跑着路就弯了。',
})
