import { bubble, person, pic, place, text } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1507, {
  title: '看图拼出它的名字！',
  word: '熊猫',
  spare: '能狗虎描黑白兔苗',
  picture: {
    bear: pic('bear', -70, 12, 126),
    plus: text('+', 40, 12, 64),
    'cat-face': pic('cat-face', 150, 12, 126),
  },
  reveal: { panda: pic('panda', 50, 0, 210) },
  scene: {
    back: place('forest'),
    friend: person('farmer', { pose: 'hips', face: 'think' }, -255, 45, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('怎么有两只？', -80, -32, { tail: 'left', size: 28, wrong: '还是两只！' }),
  },
  hint: '一大一小两只，念在一起就是国宝。',
  answer: '左边是熊，右边是猫：依次点“熊”“猫”。',
  caption: '又是熊又是猫，其实谁也不像，只像没睡好。',
})
