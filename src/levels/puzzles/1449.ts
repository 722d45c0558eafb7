import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1449, {
  title: '左右相连组成汉字！',
  rows: ['夕+夕=多', '亻+亭=停', '艹+平=苹'],
  pictures: ['cherries', 'stop-sign', 'green-apple'],
  scene: {
    room: place('blackboard'),
    friend: person('police', { pose: 'raise' }, -205, -348, 165, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('停！', 37, -318, { tail: -1, width: 150, wrong: '扣分！' }),
  },
  hint: '两个傍晚叠在一起，就是很……',
  answer: '夕连夕是“多”，亻连亭是“停”，艹连平是“苹”。',
  caption: '苹果再多，也得停下来消化。',
})
