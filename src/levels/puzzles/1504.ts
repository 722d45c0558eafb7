import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1504, {
  title: '看图拼出它的名字！',
  word: '雪人',
  spare: '入冰火雨八山大木',
  picture: { snowman: pic('snowman', 0, 0, 220) },
  scene: {
    snow: place('winter'),
    friend: person('pangpang', { pose: 'cold', clothes: 'downJacket' }, -222, 40, 220, {
      frames: [{ pose: 'cheer', face: 'laugh' }],
    }),
    says: bubble('别化呀！', -190, 195, { tail: 0, wrong: '我冻傻了' }),
  },
  hint: '第二个字小心，有个长得很像的在捣乱。',
  answer: '先点“雪”，再点“人”，不是“入”。',
  caption: '雪人：谢谢，没把我写成雪入。',
})
