import { bubble, person, pic, place, text } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1511, {
  title: '看图拼出它的名字！',
  word: '冰山',
  spare: '水出川石雷火锋凉',
  picture: {
    ice: pic('ice', -70, 0, 150),
    plus: text('+', 50, 0, 64),
    mountain: pic('mountain', 170, 0, 150),
  },
  reveal: { iceberg: pic('iceberg', 50, 0, 210) },
  scene: {
    back: place('beach'),
    friend: person('pirate', { pose: 'point' }, -250, 28, 190, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('开船啦！', -250, 178, { tail: 0, size: 28, wrong: '撞上了！' }),
  },
  hint: '一块透心凉，一座爬不动。',
  answer: '左边是冰，右边是山：依次点“冰”“山”。',
  caption: '你看到的只是冰山一角，作业也是。',
})
