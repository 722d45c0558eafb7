import { bubble, person, pic, place } from '../kit/index.ts'
import { speller } from '../kit/puzzles/speller.ts'

export default speller(1464, {
  title: '看图拼出英文单词！',
  word: 'star',
  picture: { star: pic('star', 140, -10, 190) },
  scene: {
    back: place('stage'),
    friend: person('moli', { pose: 'sing' }, -238, 45, 225, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
    says: bubble('一闪一闪……', -65, 165, { tail: -1, wrong: '咦，跑调了！' }),
  },
  hint: '儿歌里唱的那个，第一个字母像条小蛇。',
  answer: '依次点字母 s、t、a、r。',
  caption: '愿望是：下次的单词再短一点。',
})
