import { bubble, person, place, points } from '../kit/index.ts'
import { twoBalls } from '../kit/puzzles/twoBalls.ts'

export default twoBalls(1408, {
  title: '物理题-使两个小球相撞！',
  balls: [
    ['soccer-ball', -200, 60, 100],
    ['basketball', 200, 60, 100],
  ],
  banned: [[0, 20, 120, 260]],
  line: points('-320,-60 -200,-200 0,-260 200,-200 320,-60'),
  scene: {
    ground: place('gym'),
    friend: person('qiang', { pose: 'think' }, 265, -350, 170, { frames: [{ pose: 'hips', face: 'laugh' }] }),
    says: bubble('它们还不认识', 50, -385, { tail: 'right', size: 30, wrong: '谁也不理谁' }),
  },
  hint: '球会往下掉，给它们画一条滑梯吧。',
  answer: '从左边的球下面画到右边的球下面，画成一个大碗，球就滚到一起了。',
  caption: '足球和篮球，不打不相识。',
})
