import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1455, {
  title: '看图拼出英文单词！',
  word: 'egg',
  picture: { egg: pic('egg', 140, -10, 180) },
  scene: {
    back: place('kitchen'),
    friend: person('pangpang', { pose: 'hips', face: 'think' }, -250, 45, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('先有鸡吗？', -65, 165, { tail: -1, wrong: '孵不出来！' }),
  },
  hint: '先有谁不重要，后面两个字母是双胞胎。',
  answer: '依次点字母 e、g、g。',
  caption: '先有鸡还是先有蛋？先有作业。',
})
