import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1516, {
  title: '看图拼出它的名字！',
  word: '长颈鹿',
  spare: '短膊马头张路高',
  picture: { giraffe: pic('giraffe', 140, -10, 205) },
  scene: {
    back: place('forest'),
    friend: person('kid', { pose: 'hips', face: 'think' }, -255, 45, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('借我看看', -65, 165, { tail: -1, wrong: '它没听见' }),
  },
  hint: '先说脖子长不长，再说它是什么动物。',
  answer: '依次点“长”“颈”“鹿”。',
  caption: '它感冒的时候，嗓子要疼两米。',
})
