import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1440, {
  title: '左右相连组成汉字！',
  rows: ['亦+心=恋', '辶+元=远', '口+马=吗'],
  pictures: ['red-heart', 'telescope', 'question-card'],
  scene: {
    room: place('blackboard'),
    friend: person('lele', { pose: 'shrug' }, -205, -348, 165, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('是吗？', 37, -318, { tail: -1, width: 184, wrong: '鬼才信！' }),
  },
  hint: '一张嘴加一匹马，变成一句问话。',
  answer: '亦连心是“恋”，辶连元是“远”，口连马是“吗”。',
  caption: '马一张口，就问你：是吗？',
})
