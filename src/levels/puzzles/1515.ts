import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1515, {
  title: '看图拼出它的名字！',
  word: '向日葵',
  spare: '月太草阳日同蔡',
  picture: { sunflower: pic('sunflower', 140, -10, 205) },
  scene: {
    back: place('meadow'),
    friend: person('yuanyuan', { pose: 'point' }, -255, 45, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('谁在看谁？', -65, 165, { tail: -1, wrong: '它不理我！' }),
  },
  hint: '它天天追着太阳转头，第一个字是“向”。',
  answer: '依次点“向”“日”“葵”。',
  caption: '一到晚上，它的脖子终于可以歇一歇。',
})
