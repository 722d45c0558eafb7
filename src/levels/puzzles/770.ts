import { bubble, person, pic, place, points } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(770, {
  title: '一笔修好自行车，\n一起去郊游！',
  path: points('-3,0 -63,-66 -3,-132 57,-66 -3,0 87,90 213,0 153,-66 213,-132 273,-66 213,0 183,120 111,144'),
  scene: { back: place('park') },
  before: {
    '#waiting': person('lele', { pose: 'shrug', face: 'sad' }, -229, -275, 240),
    '#wish': bubble('轮子呢？', -229, -75, { tail: 0, wrong: '骑空气呀？', width: 218 }),
  },
  after: {
    '#drawn': pic('bicycle', 105, 0, 300, { scaleX: -1 }),
    '#happy': person('lele', { pose: 'cheer', face: 'laugh' }, -229, -275, 240),
  },
  sound: 'bikeBell',
  hint: '从后轮最上面下笔，最后画车把。',
  answer: '从左边轮子的最上面下笔，绕它一圈，沿车架画到右轮，绕一圈，最后画车把。',
  caption: '后座有点硬，是因为画的时候没画垫子。',
})
