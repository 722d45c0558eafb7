import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1431, {
  title: '左右相连组成汉字！',
  rows: ['氵+又=汉', '宀+子=字'],
  pictures: ['scroll', 'writing-hand'],
  scene: {
    room: place('blackboard'),
    friend: person('doudou', { pose: 'raise' }, -205, -348, 165, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('我会写！', 20, -318, { tail: -1, wrong: '没学过！' }),
  },
  hint: '一个有水，一个有屋顶。',
  answer: '氵连又是“汉”，宀连子是“字”。',
  caption: '汉字汉字，一水一屋顶。',
})
