import { bubble, person, pic, place, text } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1406, {
  title: '美术题：看图猜人名',
  riddle: true,
  word: '孙悟空',
  spare: '猪八戒沙和尚唐三藏',
  picture: {
    'monkey-face': pic('monkey-face', -100, 0, 140),
    plus: text('+', -10, 0, 56),
    fire: pic('fire', 80, 0, 140),
    plus2: text('+', 155, 0, 56),
    cloud: pic('cloud', 250, 0, 140),
  },
  scene: {
    wall: place('plain-blue'),
    friend: person('monk', { pose: 'think' }, -255, 70, 205, { frames: [{ pose: 'raise', face: 'laugh' }] }),
    '#calls': bubble('徒弟，快来！', -80, -28, { tail: 'left', size: 28, wrong: '他没答应！' }),
  },
  hint: '这只猴子会火眼金睛，还会翻筋斗云。',
  answer: '会火眼、会驾云的猴子：孙悟空。',
  caption: '师父，别念了，我把名字写对了。',
})
