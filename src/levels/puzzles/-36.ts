import { bubble, person, place } from '../kit/index.ts'
import { search } from '../kit/puzzles/search.ts'

export default search(-36, {
  title: '找出她藏的东西！',
  who: 'heroine',
  look: { pose: 'hips', face: 'smile' },
  weapons: [
    ['sword', 0, -150, 205],
    ['shield', -84, -56, 88],
    ['star', 2, 90, 80],
  ],
  glasses: 2,
  scene: {
    back: place('temple'),
    watcher: person('monk', { pose: 'point' }, -255, -125, 250, { frames: [{ pose: 'pray', face: 'laugh' }] }),
    says: bubble('我来拜师的', 215, 190, { tail: -1 }),
  },
  hint: '一面镜子照不全的，用两面。',
  answer: '先把两面透视镜上下拼在身前，找到长剑；再对准盾牌和头上的飞星。',
  caption: '大师：练功先放下，尤其是手里的。',
})
