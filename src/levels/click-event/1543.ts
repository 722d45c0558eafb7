import { box, bubble, person, pic, place } from '../kit/index.ts'
import { composing } from '../kit/puzzles/composing.ts'

export default composing(1543, {
  title: '拼写正确的汉字！',
  character: '哪',
  scene: {
    back: place('mountain'),
    friend: person('sister', { pose: 'shrug' }, -254, -35, 205, { frames: [{ pose: 'hug', face: 'laugh' }] }),
    '#post': box(262, -88, 16, 98, { fill: '#a9714b' }),
    '#map': pic('world-map', 262, 0, 150),
    says: bubble('去＿儿？', -256, 135, { tail: 0, size: 28, wrong: '我迷路了' }),
  },
  hint: '问路要先张嘴，三块从左排到右。',
  answer: '把“口”放左边，中间放“那”的左半边，右边放右耳旁，再点“写好了”。',
  caption: '去哪儿都行，别去补习班就行。',
})
