import { area, box, bubble, FinishFlag, level, person, pic, place, v, wantsPull, wordsOf } from '../kit/index.ts'

const [TOP, LOW] = [130, -85]

export default level(
  478,
  FinishFlag,
  {
    title: '大鹅落枕了，帮帮它！',
    nodes: {
      farm: place('farm'),
      neck: box(70, -190, 54, 330, { fill: '#ffffff', round: 26, anchor: [0.5, 0] }),
      body: pic('goose-body', 0, -255, 340, { button: ['onBtn', '1'] }),
      // Lets the goose's neck be gripped where a transparent part of the body's picture covers it.
      grip: area(70, -130, 54, 110),
      head: pic('goose-head', 92, TOP, 150),
      farmer: person('farmer', { pose: 'hug', face: 'worried' }, -246, -290, 205, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      says: bubble('脖子缩不回去了', -150, 130, { by: 'head', tail: 'right', size: 30, wrong: '嘎！别戳我！' }),
    },
    hint: '脖子缩不回去？请它低个头。',
    answer: '按住大鹅的头往下拖，拖到最低再松手。',
    caption: '大鹅：昨晚枕头太高，高得离谱。',
    checks: { alsoSolves: n => [n.body] },
    solve: (f, n) => f.drag(n.head, [92, LOW - 40]),
    fail: (f, n) => f.tap(n.body),
  },
  (l, n) => {
    const { head, neck } = n
    l.rightPause = 1.5
    wantsPull(l, head)
    const follow = () => {
      neck.scaleY = (head.y - neck.y + 10) / neck.height
    }
    follow()
    l.drag([head, neck, n.grip], {
      moves: false,
      move({ dy }) {
        head.y = Math.min(TOP, Math.max(LOW, head.y + dy))
        follow()
      },
      drop: () => head.y - LOW < 30 && l.solve(),
    })
    l.onRight = () => {
      l.sound('duck')
      head.run(l.hop(2, { seconds: 0.24, height: 20, silent: true }))
      n.farmer.frame(1)
      wordsOf(n.says).text = '嘎！舒服多了！'
      l.playRightAction(l.root, v(255, -150))
    }
  },
)
