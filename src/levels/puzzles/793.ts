import { bubble, person, pic, place, points } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(793, {
  title: '该洗澡啦！\n一笔画出澡盆！',
  path: points('15,132 -63,132 -63,0 273,0 231,-126 -21,-126 -63,0'),
  // The sheet hides the tub that is drawn there.
  scene: { back: place('bathroom', { ground: -165 }) },
  before: {
    '#waiting': person('doudou', { pose: 'hug', face: 'sad', wear: 'dirt' }, -211, -255, 280),
    '#wish': bubble('一身泥', -225, -35, { tail: 0, wrong: '泥都干了！', width: 218 }),
  },
  after: {
    '#drawn': pic('bathtub', 105, 0, 300, { scaleX: -1 }),
    '#happy': person('doudou', { pose: 'cheer', face: 'laugh' }, -211, -255, 280),
  },
  sound: 'bubble',
  hint: '从水龙头的嘴下笔。',
  answer: '从水龙头的嘴下笔，往左、往下，再绕浴缸一圈。',
  caption: '洗完才看出来，原来是豆豆。',
})
