import { box, bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1461, {
  title: '看图拼出英文单词！',
  word: 'key',
  picture: { key: pic('key', 140, -10, 190) },
  scene: {
    back: place('classroom-back'),
    // No pinboard behind the question.
    '#wall': box(-140, 237, 340, 214, { fill: '#fff3da' }),
    friend: person('anan', { pose: 'shrug' }, -250, 45, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('门锁上了……', -65, 165, { tail: -1, wrong: '门没听懂！' }),
  },
  hint: '没有它，今晚只能睡走廊。',
  answer: '依次点字母 k、e、y。',
  caption: '带了作业带了饭，就是忘了它。',
})
