import { bubble, person, place } from '../kit/index.ts'
import { fridge } from '../kit/puzzles/fridge.ts'

export default fridge(10, {
  title: '把长颈鹿放进冰箱。',
  guest: 'giraffe',
  lodger: 'elephant',
  thanks: '脖子有点挤……',
  scene: {
    kitchen: place('kitchen', { ground: -200 }),
    friend: person('xiaoming', { pose: 'hips', face: 'smirk' }, -140, -85, 250, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('这题我会！', -140, 90),
  },
  hint: '先开门看看，里面是不是已经有人了？',
  answer: '点冰箱开门，先把大象拖出来，再把长颈鹿拖进去，最后关上门。',
  caption: '大象：我交的可是整年的房租！',
})
