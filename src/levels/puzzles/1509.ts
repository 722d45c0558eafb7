import { bubble, person, pic, place, text } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1509, {
  title: '看图拼出它的名字！',
  word: '火鸡',
  spare: '灭鸭鸟灰汤秋吃鸣',
  picture: {
    fire: pic('fire', -70, 0, 150),
    plus: text('+', 50, 0, 64),
    rooster: pic('rooster', 170, 0, 150),
  },
  reveal: { turkey: pic('turkey', 50, 0, 210) },
  scene: {
    back: place('farm'),
    friend: person('chef', { pose: 'hips', face: 'think' }, -240, -5, 180, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('今晚做啥？', -238, 178, { tail: 0, size: 28, wrong: '我不会做！' }),
  },
  hint: '左边会烫手，右边会打鸣。',
  answer: '左边是火，右边是鸡：依次点“火”“鸡”。',
  caption: '火鸡：名字里带火，我冬天也怕冷。',
})
