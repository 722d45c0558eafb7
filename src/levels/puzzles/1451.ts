import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1451, {
  title: '左右相连组成汉字！',
  rows: ['艹+牙=芽', '门+口=问', '今+贝=贪'],
  pictures: ['seedling', 'raised-hand', 'money-bag'],
  scene: {
    room: place('blackboard'),
    friend: person('merchant', { pose: 'hips' }, -205, -348, 165, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('都是我的！', 20, -318, { tail: -1, wrong: '亏大啦！' }),
  },
  hint: '站在门口张嘴，是要干什么？',
  answer: '艹连牙是“芽”，门连口是“问”，今连贝是“贪”。',
  caption: '今天的钱今天都要，这就叫贪。',
})
