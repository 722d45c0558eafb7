import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1520, {
  title: '看图拼出它的名字！',
  word: '过山车',
  spare: '火水汽路公出遇',
  picture: { 'roller-coaster': pic('roller-coaster', 140, -10, 205) },
  scene: {
    back: place('beach'),
    friend: person('lele', { pose: 'hug', face: 'shock' }, -240, 45, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('妈妈！', -41, 165, { tail: -1, width: 184, wrong: '又一圈！' }),
  },
  hint: '它从一个又一个“山”上冲过去。',
  answer: '依次点“过”“山”“车”。',
  caption: '排队两小时，尖叫两分钟。',
})
