import { bubble, person, place } from '../kit/index.ts'
import { pickCards } from '../kit/puzzles/pickCards.ts'

export default pickCards(720, {
  title: '找出中国四大发明！',
  cards: [
    ['compass', '指南针'],
    ['bubble-tea', '奶茶'],
    ['firecracker', '火药'],
    ['scroll', '造纸术'],
    ['abacus', '算盘'],
    ['newspaper', '印刷术'],
  ],
  wrong: ['奶茶', '算盘'],
  scene: {
    town: place('old-town'),
    friend: person('scholar', { pose: 'think' }, -245, -300, 230, {
      frames: [{ pose: 'hold', hold: 'bubble-tea', face: 'love' }],
    }),
    says: bubble('奶茶不算吗？', -40, -290, { tail: 'left', size: 30, wrong: '越想越渴……' }),
  },
  hint: '四大发明都上千岁啦，而且不能喝。',
  answer: '点选指南针、火药、造纸术和印刷术，再点“确定”。',
  caption: '第五大发明：半糖少冰。',
})
