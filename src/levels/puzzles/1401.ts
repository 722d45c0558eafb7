import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1401, {
  title: '语文试卷：连接成汉字',
  rows: ['木+对=树', '沽+月=湖', '者+四=署'],
  pictures: ['deciduous-tree', 'water-wave', 'writing-hand-light'],
  scene: {
    room: place('paper'),
    friend: person('lin', { pose: 'write' }, -205, -348, 165, { frames: [{ pose: 'rejoice' }] }),
    says: bubble('这题送分', 20, -318, { tail: -1, wrong: '送都不要' }),
  },
  hint: '三滴水的跟月亮站一起。',
  answer: '木连对是“树”，沽连月是“湖”，者连四（写得扁扁的）是“署”。',
  caption: '署名的“署”：没有它，考卷就没有主人。',
})
