import { bubble, headArt, person, pic, place } from '../kit/index.ts'
import { search } from '../kit/puzzles/search.ts'

export default search(-49, {
  title: '找出她藏的东西！',
  who: 'lady',
  look: { pose: 'shrug', face: 'smile' },
  weapons: [
    ['scissors', -64, -165, 84],
    ['crayon', 62, -172, 80],
    ['paintbrush', 8, 50, 86, 20],
  ],
  scene: {
    back: place('museum'),
    '#portrait': pic(headArt('princess', 'smile'), -222, 72, 96),
    '#landscape': pic('sunrise-over-mountains', 222, 45, 130),
    watcher: person('guard', { pose: 'hips', face: 'angry' }, -255, -125, 250, { frames: [{ pose: 'salute', face: 'smirk' }] }),
    says: bubble('我只看看', 215, 190, { tail: -1 }),
  },
  hint: '头发里那根，是用来添两笔的。',
  answer: '拖动透视镜，分别对准两只口袋和头顶，再松手。',
  caption: '她说那幅画少了两撇胡子。',
})
