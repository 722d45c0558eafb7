import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1454, {
  title: '看图拼出英文单词！',
  word: 'fish',
  without: 'bcdegjmnptuy',
  picture: { fish: pic('tropical-fish', 140, -10, 200) },
  scene: {
    back: place('river'),
    friend: person('fisherman', { pose: 'pull', hold: 'fishing-pole' }, -222, 45, 225, {
      frames: [{ pose: 'wave', face: 'laugh' }],
    }),
    says: bubble('上钩了！', -65, 165, { tail: -1, wrong: '差点脱钩！' }),
  },
  hint: '四个字母，第一个像条小鱼钩。',
  answer: '依次点字母 f、i、s、h。',
  caption: '愿者上钩，会拼的带走。',
})
