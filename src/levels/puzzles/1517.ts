import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1517, {
  title: '看图拼出它的名字！',
  word: '热气球',
  spare: '冷足汽空篮飞机',
  picture: { 'hot-air-balloon': pic('hot-air-balloon', 140, -10, 205) },
  scene: {
    back: place('sky'),
    friend: person('xiaomei', { pose: 'wave' }, -255, 45, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('带我走！', -65, 165, { tail: -1, wrong: '没带我！' }),
  },
  hint: '里面那股东西不冷，外形圆滚滚。',
  answer: '依次点“热”“气”“球”。',
  caption: '吹牛要是能装进去，小明早就上天了。',
})
