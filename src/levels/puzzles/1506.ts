import { box, bubble, person, pic, place, text } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1506, {
  title: '看图拼出它的名字！',
  word: '火箭',
  spare: '灭剑弓炎人大刀前',
  picture: {
    fire: pic('fire', -70, 0, 150),
    plus: text('+', 50, 0, 64),
    'bow-and-arrow': pic('bow-and-arrow', 170, 0, 150),
  },
  reveal: { rocket: pic('rocket', 50, 0, 210) },
  scene: {
    back: place('space'),
    // Bare sky in place of the planets, over which the question would lie.
    '#sky': [-230, 230].map(x => box(x, 280, 242, 132, { fill: '#475092' })),
    friend: person('astronaut', { pose: 'point', face: 'sad' }, -250, 28, 190, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('想回家！', -250, 178, { tail: 0, size: 28, wrong: '回不去了' }),
  },
  hint: '红红的会烫手，弯弯的能射靶。',
  answer: '左边是火，右边是箭：依次点“火”“箭”。',
  caption: '点着了再射出去，古人差一点就上了月球。',
})
