import { bubble, person, place, points } from '../kit/index.ts'
import { twoBalls } from '../kit/puzzles/twoBalls.ts'

export default twoBalls(1489, {
  title: '使两球相撞！',
  balls: [
    ['glowing-star', -75, 80, 90],
    ['glowing-star', 75, 80, 90],
  ],
  becomes: 'firework',
  platforms: [[0, -60, 70, 70, 45]],
  banned: [[0, -190, 120, 120]],
  line: points('-300,-140 -230,-300 0,-370 230,-300 300,-140'),
  scene: {
    ground: place('night', { ground: -45 }),
    friend: person('xueer', { pose: 'pray' }, 295, -362, 155, { frames: [{ pose: 'pray', face: 'laugh' }] }),
    says: bubble('快许愿！', 130, -405, { tail: 'right', size: 30, z: 20, wrong: '愿望飞了' }),
  },
  ink: '#fff1c2',
  hint: '中间有个尖尖的东西把它们分开了。',
  answer: '绕过红框，在下面画一个又宽又深的大碗。',
  caption: '两颗流星撞了，愿望算谁的？',
})
