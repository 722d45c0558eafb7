import { bubble, person, place } from '../kit/index.ts'
import { pickCards } from '../kit/puzzles/pickCards.ts'

export default pickCards(721, {
  title: '找出中国四大名著！',
  ground: 'classic-book',
  cards: [
    ['watermelon', '暑假作业'],
    ['monkey-face', '西游记'],
    ['rose', '红楼梦'],
    ['crossed-swords', '三国演义'],
    ['fox', '聊斋志异'],
    ['tiger-face', '水浒传'],
  ],
  wrong: ['暑假作业', '聊斋志异'],
  scene: {
    room: place('library'),
    friend: person('xiaohong', { pose: 'read' }, -232, -300, 230, { frames: [{ pose: 'hug', face: 'laugh' }] }),
    says: bubble('哪四本最有名？', -18, -290, { tail: 'left', size: 28, wrong: '书都笑掉页啦' }),
  },
  hint: '猴子、花园、好汉和军师，各有一本。',
  answer: '点选西游记、红楼梦、三国演义和水浒传，再点“确定”。',
  caption: '《暑假作业》：读者最多，读完最少。',
})
