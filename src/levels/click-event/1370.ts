import { bubble, person, place } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1370, {
  title: '组成汉字！',
  character: '吃',
  guided: true,
  scene: {
    room: place('meadow'),
    friend: person('pangpang', { pose: 'hold', hold: 'fork-and-knife', face: 'tongue' }, -254, -35, 205, {
      frames: [{ pose: 'eat', hold: 'hamburger', face: 'full' }],
    }),
    cook: person('chef', { pose: 'hips', face: 'happy' }, 262, -39, 212),
    says: bubble('饿！', -256, 135, { tail: 0, wrong: '字没熟！', width: 176, size: 32 }),
  },
  hint: '胖胖张着口，他想做什么？',
  answer: '把“口”拖到左边，“乞”拖到右边，再点“写好了”。',
  caption: '先写对，再开饭。',
})
