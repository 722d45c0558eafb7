import { bubble, person, place, points } from '../kit/index.ts'
import { twoBalls } from '../kit/puzzles/twoBalls.ts'

export default twoBalls(1487, {
  title: '使两球相撞！',
  balls: [
    ['gold-coin', -180, 50, 95],
    ['gold-coin', 180, 50, 95],
  ],
  becomes: 'money-bag',
  platforms: [[0, -290, 34, 260]],
  line: points('-290,-10 -150,-90 0,-130 150,-90 290,-10'),
  scene: {
    ground: place('shop'),
    friend: person('merchant', { pose: 'hips' }, -235, -335, 190, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('接住！', -102, -265, { size: 26, z: 20, tail: 'left', width: 152, wrong: '没听见响' }),
  },
  hint: '中间有堵墙，别让它们落到墙的两边。',
  answer: '在墙顶上面画一个大碗，把两枚金币都接住。',
  caption: '钱找钱，比人找钱快多了。',
})
