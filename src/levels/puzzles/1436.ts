import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1436, {
  title: '左右相连组成汉字！',
  rows: ['宀+豕=家', '辶+不=还', '田+力=男'],
  pictures: ['house', 'counterclockwise-arrows-button', 'flexed-biceps'],
  scene: {
    room: place('blackboard'),
    friend: person('farmer', { pose: 'raise' }, -205, -348, 165, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('田里出力！', 20, -318, { tail: -1, wrong: '白干一天！' }),
  },
  hint: '在田里出力的是谁？屋顶下养着小猪的是哪里？',
  answer: '宀连豕是“家”，辶连不是“还”，田连力是“男”。',
  caption: '屋里有猪才叫家，妈妈说那就是你的房间。',
})
