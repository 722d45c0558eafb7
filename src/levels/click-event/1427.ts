import { box, bubble, person, place } from '../kit/index.ts'
import { oddOne } from '../kit/puzzles/oddOne.ts'

export default oddOne(1427, {
  usual: '候',
  odd: '侯',
  columns: 6,
  rows: 4,
  at: 15,
  middle: [0, -50],
  scene: {
    back: place('bus-stop'),
    // She waits on the pavement, not on the road.
    pavement: box(0, -617, 702, 667, { fill: '#efe6da' }),
    friend: person('meizi', { pose: 'think' }, 215, -357, 152, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('等车时候……', 0, -365, { tail: 'right', wrong: '车开走啦！' }),
  },
  hint: '时候的中间，有一根小竖棍。',
  answer: '第三行第四个是“侯”，点它。',
  caption: '等候等候，等到小竖棍都走了。',
})
