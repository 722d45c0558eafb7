import { box, bubble, person, pic, place, text } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1510, {
  title: '看图拼出它的名字！',
  word: '电脑',
  spare: '雷胸头申恼话视机',
  picture: {
    'high-voltage': pic('high-voltage', -70, 0, 150),
    plus: text('+', 50, 0, 64),
    brain: pic('brain', 170, 0, 150),
  },
  reveal: { laptop: pic('laptop', 50, 0, 210) },
  scene: {
    back: place('computer-room'),
    // No window behind the question.
    '#wall': box(3, 205, 210, 130, { fill: '#e6eaf8' }),
    friend: person('tiedan', { pose: 'hips', face: 'think' }, -250, 28, 190, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('想不通！', -250, 178, { tail: 0, size: 28, wrong: '短路了！' }),
  },
  hint: '噼里啪啦的那个，加上考试时想换掉的那个。',
  answer: '左边是电，右边是脑：依次点“电”“脑”。',
  caption: '它的脑子通了电，你的脑子断了电。',
})
