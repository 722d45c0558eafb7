import { bubble, level, minds, OptionFlag, person, pic, place, tile, v, wordsOf } from '../kit/index.ts'

const answer = (words: string, x: number, y: number, code: string) => tile(words, x, y, [130, 110], { button: ['onBtn', code] })

export default level(
  2,
  OptionFlag,
  {
    title: '手指指向哪个方向？',
    nodes: {
      road: place('crossing'),
      guide: person('kid', { pose: 'stand', face: 'happy' }, -200, -55, 240, { frames: [{ pose: 'cheer' }] }),
      says: bubble('往我的左边走！', -170, 130),
      '#finger': pic('backhand-index-pointing-right-light', 90, 0, 250),
      btn1: answer('上', -240, -310, '1'),
      btn2: answer('右', -80, -310, '4'),
      btn3: answer('左', 80, -310, '2'),
      btn4: answer('下', 240, -310, '3'),
    },
    hint: '问的是手指，不是嘴巴。',
    answer: '大手指指着右边：点“右”。他面对着你，他的左边就是你的右边。',
    caption: '问路的时候，先站到他旁边去。',
    solve: (f, n) => f.tap(n.btn2),
    fail: (f, n) => f.tap(n.btn3),
  },
  (l, n) => {
    l.rightCode = 4
    minds(l, n.guide, '那边是厕所！')
    l.onRight = () => {
      n.guide.frame(1)
      wordsOf(n.says).text = '就是你的右边！'
      l.sound('thanks')
      l.playRightAction(l.root, v(-80, -200))
    }
  },
)
