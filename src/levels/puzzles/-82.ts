import { bubble, person, place } from '../kit/index.ts'
import { search } from '../kit/puzzles/search.ts'

export default search(-82, {
  title: '找出她藏的东西！',
  who: 'queen',
  look: { pose: 'hips', face: 'smirk' },
  weapons: [
    ['sceptre', 0, -150, 205],
    ['mirror', -84, -60, 84],
    ['red-apple', 4, 52, 80],
  ],
  glasses: 2,
  scene: {
    back: place('palace'),
    watcher: person('dwarf', { pose: 'point', face: 'angry' }, -255, -150, 190, { frames: [{ pose: 'hips', face: 'laugh' }] }),
    says: bubble('我最善良！', 215, 190, { tail: -1 }),
  },
  hint: '长的那件，两面镜子上下拼起来照。',
  answer: '先把两面透视镜上下拼在身前，找到权杖；再对准镜子和苹果。',
  caption: '童话里的苹果，一律先洗再查。',
})
