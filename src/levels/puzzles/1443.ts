import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1443, {
  title: '左右相连组成汉字！',
  rows: ['氵+同=洞', '彳+艮=很', '日+免=晚'],
  pictures: ['hole', 'hundred-points', 'crescent-moon'],
  scene: {
    room: place('blackboard'),
    friend: person('anan', { pose: 'point' }, -205, -348, 165, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('天黑了……', 20, -318, { tail: -1, wrong: '星星都笑了' }),
  },
  hint: '太阳免了，就是什么时候？',
  answer: '氵连同是“洞”，彳连艮是“很”，日连免是“晚”。',
  caption: '太阳下班了，作业没有。',
})
