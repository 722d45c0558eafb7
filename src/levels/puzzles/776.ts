import { bubble, person, pic, place, points } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(776, {
  title: '一笔画出双头怪兽！',
  path: points('-3,12 -15,156 75,150 105,12 135,150 225,156 213,12 105,12 -3,12 -3,-156 213,-156 213,12'),
  scene: { back: place('meadow') },
  before: {
    '#waiting': person('hunter', { pose: 'point', face: 'surprised' }, -235, -255, 280),
    '#wish': bubble('有两个头！', -225, -12, { tail: 0, wrong: '俩头吵架了' }),
  },
  after: {
    '#drawn': pic('monster-two-heads', 105, 0, 300),
    '#happy': person('hunter', { pose: 'hug', face: 'shock' }, -235, -255, 280),
  },
  sound: 'scream',
  hint: '从左边脖子根下笔，在右边脖子根收笔。',
  answer: '从左脖子根下笔，画左头、右头，沿肩膀回来，再绕身体一圈。',
  caption: '两个头，四只耳朵，作业还是没人听。',
})
