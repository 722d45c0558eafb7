import { bubble, call, moveTo, par, person, pic, place, points, scaleTo, seq, wait } from '../kit/index.ts'
import { oneStroke } from '../kit/puzzles/oneStroke.ts'

export default oneStroke(810, {
  title: '一笔画出哑铃，\n开始健身！',
  path: points('33,0 33,102 -51,102 -51,-102 33,-102 33,0 177,0 177,102 261,102 261,-102 177,-102 177,0'),
  scene: { back: place('gym') },
  before: {
    '#waiting': person('bigman', { pose: 'hips', face: 'bored' }, -235, -245, 300),
    '#wish': bubble('练什么呢', -225, -35, { tail: 0, wrong: '举铅笔吗？', width: 218 }),
  },
  after: {
    '#drawn': pic('dumbbell', 105, 0, 300),
    '#happy': person('bigman', { pose: 'hips', face: 'happy' }, -226, -245, 300, { frames: [{ pose: 'lift', face: 'pain' }] }),
  },
  sound: 'metal',
  moves: {
    '#drawn': par(moveTo(-226, -72, 0.25), scaleTo(0.8, 0.25)),
    '#happy': seq(
      wait(0.2),
      call(man => man.frame(1)),
    ),
  },
  hint: '从横杠的一头下笔。',
  answer: '从横杠左端下笔，绕左边一圈，沿横杠到右端，再绕右边一圈。',
  caption: '画得越大，举得越累。',
})
