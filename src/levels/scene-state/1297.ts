import { common } from '../../framework/common.ts'
import {
  bubble,
  denies,
  level,
  moveDevice,
  person,
  pic,
  place,
  replies,
  rightMark,
  SceneState,
  trembles,
  wantsTap,
} from '../kit/index.ts'

export default level(
  1297,
  SceneState,
  {
    title: '谁刚刚偷喝了汽水？',
    nodes: {
      room: place('classroom'),
      girl: person('yuanyuan', { pose: 'hips' }, -230, -200, 270, {
        button: ['onBtn', '3'],
        frames: [{ pose: 'point', face: 'laugh' }],
      }),
      man1: person('pangpang', { pose: 'shrug', face: 'neutral' }, 0, -200, 280),
      man3: person('pangpang', { pose: 'stand', face: 'surprised' }, 0, -200, 280, { hidden: true }),
      boy: person('tiedan', { pose: 'hips' }, 230, -200, 270, { button: ['onBtn', '3'] }),
      can: pic('soda-can', -115, -365, 90, { angle: 80 }),
      dialogueNode: bubble('嗝～', 95, 20, { hidden: true, tail: -1, size: 50 }),
      tugged: bubble('衣服要拽大了！', 0, 15, { hidden: true, by: 'man1', size: 28 }),
      rightNode: rightMark(-130, 70),
    },
    hint: '喝下去的气泡，摇一摇会怎样？',
    answer: '拿起手机用力摇一摇，偷喝的人就会打嗝。',
    caption: '嘴可以说谎，肚子里的气泡不会。',
    solve: f => {
      f.wait(0.3)
      f.moveDevice()
    },
    fail: (f, n) => f.tap(n.boy),
  },
  (l, n) => {
    l.pulsed = [0.1, 0.1, 0.1]
    denies(l, n.man1, '我没喝！')
    replies(l, n.girl, '我只喝牛奶！')
    replies(l, n.boy, '我还渴着呢！')
    wantsTap(l, n.man1, () => l.say(n.tugged, 1))
    trembles(l, n.can)
    moveDevice(l, 'SHAKE', 0.2, () => {
      l.isEnd = true
      common.addVibrate()
      l.swap(n.man1, n.man3)
      n.girl.frame(1)
      l.say(n.dialogueNode)
      l.sound('burp')
      l.after(1, () => l.playRightAction())
    })
  },
)
