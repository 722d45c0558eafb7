import { bubble, overCard, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1518, {
  title: '看图拼出它的名字！',
  word: '猫头鹰',
  spare: '狗鸟应夜眼睛鸡',
  picture: { owl: pic('owl', 140, -10, 205) },
  scene: {
    back: place('forest'),
    // Night without its own moon, over which the question would lie: it shines farther left.
    '#night': overCard('#33458f', { opacity: 153 }),
    '#moon': pic('crescent-moon', -285, 278, 84),
    friend: person('detective', { pose: 'listen' }, -255, 45, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('谁在咕咕？', -65, 165, { tail: -1, wrong: '它翻白眼了' }),
  },
  hint: '它有猫一样的脑袋，却会飞。',
  answer: '依次点“猫”“头”“鹰”。',
  caption: '全校唯一熬夜还不长黑眼圈的。',
})
