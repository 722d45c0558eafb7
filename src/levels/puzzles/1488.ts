import { bubble, person, place, points } from '../kit/index.ts'
import { twoBalls } from '../kit/puzzles/twoBalls.ts'

export default twoBalls(1488, {
  title: '使两球相撞！',
  balls: [
    ['yellow-circle', -120, -263, 100],
    ['blue-circle', -110, 80, 100],
  ],
  becomes: 'green-circle',
  platforms: [
    [-120, -324, 260, 22],
    [-70, -40, 240, 30, 18],
  ],
  line: points('310,-130 220,-250 60,-312 20,-318'),
  scene: {
    ground: place('paper'),
    friend: person('yuanyuan', { pose: 'think' }, 268, -364, 148, { frames: [{ pose: 'hips', face: 'laugh' }] }),
    says: bubble('蓝加黄等于？', 70, -388, { tail: 'right', size: 30, wrong: '等于零分？' }),
  },
  hint: '蓝球会从右边掉下来，再把它送回左边。',
  answer: '在右边画一条往左下弯的滑梯，一直接到黄球的台子。',
  caption: '蓝加黄变绿，美术老师诚不我欺。',
})
