import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1450, {
  title: '左右相连组成汉字！',
  rows: ['穴+牙=穿', '亻+十=什', '王+元=玩'],
  pictures: ['coat', 'red-question-mark', 'yo-yo'],
  scene: {
    room: place('blackboard'),
    friend: person('tiantian', { pose: 'think' }, -205, -348, 165, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('穿什么去玩？', 20, -318, { tail: -1, wrong: '鞋都穿反了！' }),
  },
  hint: '要拼的三个字，都在她说的话里。',
  answer: '穴连牙是“穿”，亻连十是“什”，王连元是“玩”。',
  caption: '穿什么去玩？穿校服。',
})
