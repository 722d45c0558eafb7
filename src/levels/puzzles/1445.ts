import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1445, {
  title: '左右相连组成汉字！',
  rows: ['宀+子=字', '采+彡=彩', '口+禾=和'],
  pictures: ['writing-hand', 'rainbow', 'handshake'],
  scene: {
    room: place('blackboard'),
    friend: person('xiaohong', { pose: 'wave' }, -205, -348, 165, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('三撇是颜色', 48, -318, { tail: -1, wrong: '颜料洒了！' }),
  },
  hint: '嘴里有粮食，大家就不吵架。',
  answer: '宀连子是“字”，采连彡是“彩”，口连禾是“和”。',
  caption: '有饭吃就和气，食堂门口除外。',
})
