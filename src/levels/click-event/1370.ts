import { composing } from '../kit/compose.ts'
import { bubble, person, place } from '../kit/index.ts'

export default composing(1370, {
  title: '组成汉字',
  character: '好',
  parts: [
    [0, 0, 0.5, 1],
    [0.5, 0, 0.5, 1],
  ],
  guided: true,
  scene: {
    room: place('classroom'),
    boy: person('lele', { pose: 'hold' }, -262, -30, 210),
    girl: person('moli', { pose: 'cheer' }, 262, -30, 210),
    says: bubble('?', 262, 150, { tail: 0 }),
  },
  hint: '一个女孩，一个孩子，站在一起会怎样？',
  answer: '把“女”拖进左边，“子”拖进右边，再点“写好了”。',
  caption: '你好，我好，大家好！',
})
