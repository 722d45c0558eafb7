import { bubble, person, pic, place } from '../kit/index.ts'
import { surgery } from '../kit/puzzles/surgery.ts'

export default surgery(1060, {
  title: '茄子妈妈要生宝宝了，\n快来帮帮她！',
  patient: 'eggplant-patient',
  flesh: '#f7efd2',
  things: [pic('eggplant-baby', 0, -8, 130)],
  tool: 'big-ladle',
  bed: 'cradle',
  thanks: '欢迎小茄子！',
  scene: {
    room: place('hospital'),
    friend: person('nurse', { pose: 'hips', face: 'worried' }, -226, -240, 250, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('宝宝在踢我！', 222, 172, { by: 'face', tail: -1, size: 28 }),
  },
  hint: '先剪开，把宝宝抱到小床上，最后拉上拉链。',
  answer: '剪刀沿虚线往下剪，用勺子把小茄子舀进摇篮，再把拉链往上拉到头。',
  caption: '六斤八两，紫得发亮。',
})
