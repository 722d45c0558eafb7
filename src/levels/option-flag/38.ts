import { box, bubble, level, OptionFlag, onAnyGesture, person, pic, picture, place, scaleTo, v, wordsOf } from '../kit/index.ts'

export default level(
  38,
  OptionFlag,
  {
    title: '电脑卡住了，请关闭电脑。',
    nodes: {
      room: place('office'),
      // Covers the backdrop's window, where the switch hangs.
      '#wall': box(0, 90, 226, 176, { fill: '#eef3e6' }),
      btn1: pic('light-switch-on', -10, 50, 110, {
        button: ['onBtn'],
        frames: [picture('light-switch-off', 110)],
        offstage: true,
      }),
      '#mouse': pic('computer-mouse', -150, -350, 100),
      computer: pic('computer-off', -10, 0, 330, {
        children: {
          screen: pic('computer-game', 0, 0, 330, { mask: { shapes: [{ box: [-134, -41, 268, 163] }] } }),
          '#wait': pic('hourglass-not-done', 0, 55, 84),
        },
      }),
      worker: person('xiaoming', { pose: 'push', face: 'angry', flip: true }, 225, -290, 240, {
        frames: [{ pose: 'hug', face: 'shock' }],
      }),
      says: bubble('鼠标都按坏了！', 212, -125, { tail: 0, size: 30 }),
    },
    hint: '电脑后面有一样东西，专门管电。',
    answer: '把电脑拖开，点后面墙上的开关。',
    caption: '重启能解决大部分问题，作业除外。',
    solve(f, n) {
      f.drag(n.computer, [-120, -260])
      f.tap(n.btn1)
    },
    fail: 'none',
  },
  (l, n) => {
    l.rightPause = 1
    l.drag(n.computer)
    onAnyGesture(l, n.btn1)
    l.onRight = () => {
      l.sound('switch')
      n.btn1.frame(1)
      n.computer.part('#wait').active = false
      n.screen.run(scaleTo(0, 0.2))
      n.worker.frame(1)
      // Also where the computer was put down on him or his words.
      for (const node of [n.worker, n.says]) node.z = 1
      wordsOf(n.says).text = '我还没存盘……'
      l.playRightAction(l.root, v(115, 50))
    }
  },
)
