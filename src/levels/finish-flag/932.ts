import {
  box,
  bubble,
  call,
  FinishFlag,
  fadeOut,
  level,
  minds,
  moveBy,
  par,
  person,
  pic,
  picture,
  place,
  turnBy,
  v,
  weighingScale,
  wordsOf,
} from '../kit/index.ts'

const [REST, FULL] = [-30, 60]

export default level(
  932,
  FinishFlag,
  {
    title: '伐木叔想比熊重！',
    nodes: {
      wood: place('forest'),
      bear: pic('bear-standing', 215, -130, 280, { frames: [picture('bear-crying', 280)] }),
      '#stand': box(215, -278, 210, 40, { fill: '#8a5a2c', round: 12 }),
      bearSays: bubble('我两百斤！', 230, 60, { by: 'bear', size: 26 }),
      man: person('woodcutter', { pose: 'hips', face: 'worried' }, -120, -95, 280, {
        frames: [{ pose: 'cheer', face: 'laugh' }],
      }),
      scale: weighingScale(-120, -290, 220, REST),
      leaf: pic('fallen-leaf', -205, 150, 60, { hidden: true }),
      bagArray: [pic('hamburger', -60, -395, 85), pic('feather', 80, -395, 85)],
    },
    hint: '吃来不及了。要是有人帮他往下压呢？',
    answer: '按住体重秤不松手，指针就会一直往上走。',
    caption: '熊：你的手指，占了他一半体重。',
    solve: (f, n) => f.hold(n.scale, 2),
    fail: (f, n) => f.drag(n.bagArray[0], n.scale),
  },
  (l, n) => {
    const { scale, point, man } = n
    minds(l, man, '还没熊头重！')
    let isHeld = false
    let angle = REST
    l.items({ moves: n.bagArray, fixed: [n.bear], onto: [scale, man, n.bear] })
    for (const node of [scale, man]) {
      node.on('start', () => {
        isHeld = true
        // Even a short tap moves the needle of the scales.
        angle = Math.max(angle, REST + 20)
      })
      node.on('up', () => {
        isHeld = false
      })
    }
    l.root.every(4, () => {
      if (l.isEnd || isHeld) return
      n.leaf.active = true
      n.leaf.at(-205, 150)
      n.leaf.run(
        par(moveBy(0, -380, 1.2), turnBy(200, 1.2)),
        call(() => {
          angle = Math.max(angle, REST + 30)
        }),
        fadeOut(0.4),
      )
      n.leaf.opacity = 255
    })
    l.each(seconds => {
      if (l.isEnd) return
      angle = Math.max(REST, angle + (isHeld ? 60 : -180) * seconds)
      point.angle = Math.min(angle, FULL)
      if (angle >= FULL) l.solve()
    })
    l.onRight = () => {
      man.frame(1)
      n.bear.frame(1)
      wordsOf(n.bearSays).text = '不可能！'
      l.sound('surprise')
      l.playRightAction(l.root, v(50, 110))
    }
  },
)
