import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1402, {
  title: '语文试卷：连接成汉字',
  rows: ['九+日=旭', '月+半=胖', '一+米=来', '手+丁=打'],
  pictures: ['sunrise', 'panda', 'running-shoe', 'boxing-glove'],
  scene: {
    room: place('paper'),
    friend: person('pangpang', { pose: 'think' }, -205, -368, 130, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('月饼好圆！', 20, -355, { tail: -1, wrong: '饿花眼了！' }),
  },
  hint: '半个月亮，拼出来是哪个字？',
  answer: '九连日是“旭”，月连半是“胖”，一连米是“来”，手连丁是“打”。',
  caption: '月半就是胖，所以月饼都是圆的。',
})
