import { bubble, person, pic, place, text } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1514, {
  title: '看图拼出它的名字！',
  word: '花生',
  spare: '草菜米牛升笔先瓶',
  picture: {
    blossom: pic('cherry-blossom', -70, 0, 150),
    plus: text('+', 50, 0, 64),
    pupil: person('xiaoming', { pose: 'hold', hold: 'green-book' }, 165, 0, 170),
  },
  reveal: { peanuts: pic('peanuts', 50, 0, 210) },
  scene: {
    back: place('classroom'),
    friend: person('lele', { pose: 'hips', face: 'closed' }, -250, 28, 190, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('好香呀！', -250, 178, { tail: 0, size: 28, wrong: '鼻子堵了' }),
  },
  hint: '左边香香的，右边是三班的学……什么？',
  answer: '左边是花，右边是学生的生：依次点“花”“生”。',
  caption: '同学们都是祖国的花……生。',
})
