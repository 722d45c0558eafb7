import { bubble, person, place } from '../kit/index.ts'
import { search } from '../kit/puzzles/search.ts'

export default search(-34, {
  title: '找出她藏的东西！',
  who: 'xiaomai',
  look: { pose: 'shrug', clothes: 'ninja', wear: 'ninjaHood' },
  weapons: [
    ['glowing-star', -88, -138, 80],
    ['banana', 90, -138, 80, -20],
    ['smoke-puff', 6, 88, 80],
  ],
  scene: {
    back: place('castle'),
    watcher: person('tiedan', { pose: 'hips', face: 'think' }, -255, -125, 250, { frames: [{ face: 'stars' }] }),
    says: bubble('我路过的！', 215, 190, { tail: -1 }),
  },
  hint: '忍者的头巾里，藏着一声“噗”。',
  answer: '拖动透视镜，对准左边、右边和头巾，每处都停一停。',
  caption: '香蕉是备用武器，饿了还能吃。',
})
