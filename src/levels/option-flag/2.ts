import { bubble, level, OptionFlag, person, pic, place, tile, v, wordsOf } from '../kit/index.ts'

const answer = (words: string, x: number, y: number, code: string) => tile(words, x, y, [130, 110], { button: ['onBtn', code] })

export default level(
  2,
  OptionFlag,
  {
    title: '手指指向哪个方向？',
    nodes: {
      road: place('crossing'),
      guide: person('kid', { pose: 'stand', face: 'happy' }, -200, -55, 240, { frames: [{ pose: 'shrug', face: 'shy' }] }),
      says: bubble('往左走！', -170, 130),
      '#finger': pic('backhand-index-pointing-right-light', 90, 0, 250),
      btn1: answer('上', -240, -310, '1'),
      btn2: answer('右', -80, -310, '4'),
      btn3: answer('左', 80, -310, '2'),
      btn4: answer('下', 240, -310, '3'),
    },
    hint: '问的是手指，不是嘴巴。',
    answer: '嘴上说左，大手指却指着右边：点“右”。',
    caption: '左右不分的人，千万别让他指路。',
    solve: (f, n) => f.tap(n.btn2),
    fail: (f, n) => f.tap(n.btn3),
  },
  (l, n) => {
    l.rightCode = 4
    l.onRight = () => {
      n.guide.frame(1)
      wordsOf(n.says).text = '啊，说反了'
      l.playRightAction(l.root, v(255, -150))
    }
  },
)
