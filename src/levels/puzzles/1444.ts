import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1444, {
  title: '左右相连组成汉字！',
  rows: ['牙+鸟=鸦', '娄+攵=数', '日+十=早'],
  pictures: ['crow', 'input-numbers', 'rooster'],
  scene: {
    room: place('blackboard'),
    friend: person('xiaomai', { pose: 'listen' }, -205, -348, 165, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('呱？', 54, -318, { tail: -1, width: 184, wrong: '吓飞了！' }),
  },
  hint: '早上有十个太阳那么亮。',
  answer: '牙连鸟是“鸦”，娄连攵是“数”，日连十是“早”。',
  caption: '乌鸦有牙，只在字典里。',
})
