import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1523, {
  title: '看图拼出它的名字！',
  word: '不倒翁',
  spare: '歪到公老木人爷',
  picture: { 'tumbler-toy': pic('tumbler-toy', 140, -10, 205) },
  scene: {
    back: place('toy-room'),
    friend: person('baby', { pose: 'push' }, -255, 45, 175, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('快躺下！', -95, 150, { tail: -1, wrong: '晃晕了！' }),
  },
  hint: '怎么推都站得起来的老爷爷。',
  answer: '依次点“不”“倒”“翁”。',
  caption: '考砸了就学学它：晃一晃，又站起来。',
})
