import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1441, {
  title: '左右相连组成汉字！',
  rows: ['父+巴=爸', '力+口=加', '一+卜=下'],
  pictures: ['necktie', 'plus', 'down-arrow'],
  scene: {
    room: place('blackboard'),
    friend: person('father', { pose: 'hips' }, -205, -348, 165, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('找我的那个！', 20, -318, { tail: -1, wrong: '零花钱减半！' }),
  },
  hint: '第一个字，你每天都叫。',
  answer: '父连巴是“爸”，力连口是“加”，一连卜是“下”。',
  caption: '爸爸说：零花钱可以加，成绩不许下。',
})
