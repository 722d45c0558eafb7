import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1519, {
  title: '看图拼出它的名字！',
  word: '西红柿',
  spare: '东鸡蛋市黄茄南',
  picture: { tomato: pic('tomato', 140, -10, 205) },
  scene: {
    back: place('kitchen'),
    friend: person('chef', { pose: 'point' }, -255, 45, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('炒蛋用的', -65, 165, { tail: -1, wrong: '炒糊了！' }),
  },
  hint: '先报一个方向，再报一个颜色。',
  answer: '依次点“西”“红”“柿”。',
  caption: '没有它，鸡蛋只能自己炒自己。',
})
