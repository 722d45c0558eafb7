import { bubble, person, place, points } from '../kit/index.ts'
import { twoBalls } from '../kit/puzzles/twoBalls.ts'

export default twoBalls(1483, {
  title: '使两球相撞！',
  balls: [
    ['egg', -230, -148, 100],
    ['tomato', 200, 40, 100],
  ],
  becomes: 'shallow-pan-of-food',
  platforms: [[-230, -215, 200, 34]],
  line: points('320,-40 -110,-180'),
  scene: {
    ground: place('kitchen'),
    friend: person('chef', { pose: 'think' }, -35, -350, 170, { frames: [{ pose: 'hips', face: 'laugh' }] }),
    says: bubble('先放哪个呢？', -225, -385, { tail: 'right', size: 30, wrong: '锅都等急了！' }),
  },
  hint: '鸡蛋在架子上等着，给西红柿搭一条滑梯。',
  answer: '从西红柿的右下方，斜着往左画到鸡蛋的架子边。',
  caption: '西红柿炒鸡蛋，全程不用动手。',
})
