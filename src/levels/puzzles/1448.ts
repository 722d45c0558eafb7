import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1448, {
  title: '左右相连组成汉字！',
  rows: ['女+口=如', '田+木=果', '衤+末=袜'],
  pictures: ['thinking-face', 'red-apple', 'socks'],
  scene: {
    room: place('blackboard'),
    friend: person('pangpang', { pose: 'shrug' }, -205, -348, 165, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('我的袜子呢？', 20, -318, { tail: -1, wrong: '臭晕了！' }),
  },
  hint: '田里一棵树，结出来的是什么？',
  answer: '女连口是“如”，田连木是“果”，衤连末是“袜”。',
  caption: '如果袜子会自己配对，早上就不会迟到。',
})
