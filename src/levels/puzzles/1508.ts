import { bubble, person, pic, place, text } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1508, {
  title: '看图拼出它的名字！',
  word: '雪糕',
  spare: '雨馒包高米饼水蛋',
  picture: {
    snowflake: pic('snowflake', -70, 0, 150),
    plus: text('+', 50, 0, 64),
    'birthday-cake': pic('birthday-cake', 170, 0, 150),
  },
  reveal: { lolly: pic('ice-lolly', 50, 0, 220) },
  scene: {
    back: place('beach'),
    friend: person('kid', { pose: 'point', face: 'dizzy' }, -250, 28, 190, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('好热呀！', -250, 178, { tail: 0, size: 28, wrong: '我要化了' }),
  },
  hint: '天上飘的，加上生日吃的。',
  answer: '左边是雪，右边是蛋糕的糕：依次点“雪”“糕”。',
  caption: '夏天最快消失的两样东西：雪糕和暑假。',
})
