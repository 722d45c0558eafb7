import { bubble, person, pic, place, text } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1512, {
  title: '看图拼出它的名字！',
  word: '马桶',
  spare: '牛通水木盆桌羊驴',
  picture: {
    horse: pic('horse', -70, 0, 150),
    plus: text('+', 50, 0, 64),
    bucket: pic('bucket', 170, 0, 150),
  },
  reveal: { toilet: pic('toilet', 50, 0, 210) },
  scene: {
    back: place('bathroom'),
    friend: person('pangpang', { pose: 'hips', face: 'worried' }, -222, 45, 220, {
      frames: [{ pose: 'cheer', face: 'laugh' }],
    }),
    says: bubble('好急！', -255, 198, { tail: 0, size: 32, width: 176, wrong: '憋不住了' }),
  },
  hint: '一匹能跑的，一个能装水的。',
  answer: '左边是马，右边是桶：依次点“马”“桶”。',
  caption: '它不是马，也跑不了，可是人人急着找它。',
})
