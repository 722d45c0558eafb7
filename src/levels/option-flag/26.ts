import {
  bubble,
  drawing,
  fadeTo,
  faintHands,
  level,
  OptionFlag,
  person,
  pic,
  place,
  points,
  together,
  v,
  wordsOf,
} from '../kit/index.ts'

const wire = (d: string) => drawing([{ path: d, stroke: '#3d3a5c', width: 12 }], 0, 0, [0, 0])

export default level(
  26,
  OptionFlag,
  {
    title: '天黑了，室友要看书，\n请点亮灯泡。',
    nodes: {
      room: place('bedroom-night'),
      bright: place('bedroom', { hidden: true }),
      friend: person('doudou', { pose: 'read', face: 'worried' }, 225, -270, 270, { frames: [{ pose: 'read', face: 'happy' }] }),
      lightOnNode: pic('lamp-light', -30, 95, 330, { hidden: true }),
      line1: wire('M-60 -40C-60 60-260 0-240 130'),
      line2: wire('M0 -40C0 70 70 40 60 130'),
      light1: pic('bulb-off', -30, 95, 190, { frames: [] }),
      light2: pic('bulb-on', -30, 95, 190, { hidden: true }),
      says: bubble('一个字也看不见', 205, -85, { tail: 1, size: 30 }),
      btn1: pic('plug', -240, -170, 110, { angle: 90, area: [200, 130] }),
      btn2: pic('plug', 60, -170, 110, { angle: 90, area: [200, 130] }),
      current: drawing(
        [{ line: points('-230,-222 -175,-255 -140,-225 -95,-258 -50,-226 -10,-255 50,-222'), stroke: '#ffd75e', width: 9 }],
        0,
        0,
        [0, 0],
        { hidden: true },
      ),
      '#hands': faintHands(-90, -205, 300),
    },
    hint: '人也能导电？一根线不够，两根一起来。',
    answer: '用两根手指同时按住两个线头，灯泡就亮了。',
    caption: '这是游戏里的电，家里的线头千万别碰！',
    solve(f, n) {
      const lift = f.press(n.btn1)
      f.other().hold(n.btn2, 0.3)
      lift()
    },
    fail: 'none',
  },
  (l, n) => {
    const shine = () => {
      l.sound('lampOn')
      n.lightOnNode.active = true
      n.bright.active = true
      l.swap(n.light1, n.light2)
      n.current.active = true
      n.friend.frame(1)
      wordsOf(n.says).text = '看见啦，谢谢！'
      l.playRightAction(l.root, v(95, 100))
    }
    for (const end of [n.btn1, n.btn2]) {
      end.on('start', () => {
        if (l.isEnd) return
        l.sound('lampOn')
        n.light1.run(fadeTo(150, 0.06), fadeTo(255, 0.06), fadeTo(170, 0.06), fadeTo(255, 0.06))
      })
    }
    together(l, [n.btn1, n.btn2], { done: shine })
    l.createResult(shine, 'together')
  },
)
