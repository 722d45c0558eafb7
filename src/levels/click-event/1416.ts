import { bubble, person, pic, picture, place } from '../kit/index.ts'
import { oddOne } from '../kit/puzzles/oddOne.ts'

export default oddOne(1416, {
  usual: '免',
  odd: '兔',
  columns: 5,
  rows: 4,
  at: 8,
  middle: [0, -50],
  scene: {
    back: place('stage'),
    '#magician': person('magician', { pose: 'shrug', face: 'surprised', wear: 'nothing' }, -265, -358, 150, {
      frames: [{ pose: 'cheer', face: 'laugh' }],
    }),
    friend: pic('magic-hat', 235, -365, 130, { frames: [picture('magic-hat-rabbit', 130)] }),
    says: bubble('我的兔子变没了！', -10, -365, { tail: 'left', wrong: '这个不会蹦！' }),
  },
  hint: '兔子有一条短短的小尾巴。',
  answer: '第二行第四个是“兔”，点它。',
  caption: '尾巴没藏好，魔术就穿帮了。',
})
