import { bubble, person, place } from '../kit/index.ts'
import { matching } from '../kit/puzzles/matching.ts'

export default matching(1434, {
  title: '左右相连组成汉字！',
  rows: ['辶+斤=近', '目+垂=睡', '爪+巴=爬'],
  pictures: ['eyes', 'sleeping-face', 'snail'],
  scene: {
    room: place('blackboard'),
    friend: person('xiaoming', { pose: 'sleep' }, -205, -348, 165, { frames: [{ pose: 'rejoice' }] }),
    says: bubble('眼皮好重……', 42, -318, { tail: -1, wrong: '梦里写对了！' }),
  },
  hint: '眼皮垂下来，就是小明现在这样。',
  answer: '辶连斤是“近”，目连垂是“睡”，爪连巴是“爬”。',
  caption: '写字别抓瓜：“爬”左边是爪子的“爪”。',
})
