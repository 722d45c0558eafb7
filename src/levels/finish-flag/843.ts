import {
  area,
  bubble,
  FinishFlag,
  fadeOut,
  forever,
  leadsTo,
  level,
  minds,
  person,
  pic,
  place,
  quips,
  sayAside,
  scaleTo,
  v,
  wordsOf,
} from '../kit/index.ts'

const EDGE = -351

export default level(
  843,
  FinishFlag,
  {
    title: '帮助美人鱼摆脱危险！',
    nodes: {
      sea: place('underwater'),
      words: bubble('前面有饭！', -150, 120),
      anchor: pic('anchor', -250, -360, 120),
      shell: pic('spiral-shell', -85, -360, 120),
      crab: pic('crab', 85, -360, 130, { children: { videoIcon: pic('video-mark', 48, 48, 46) } }),
      octopus: pic('octopus', 250, -360, 125, { children: { alarm: pic('red-exclamation-mark', 0, 84, 44) } }),
      shark: area(-165, -50, 270, 270, { children: { '#look': pic('shark', 0, 0, 270, { scaleX: -1 }) } }),
      mermaid: person('mermaid', { pose: 'cold', face: 'shock', floats: true }, 190, -95, 290, {
        frames: [{ pose: 'cheer', face: 'laugh' }],
      }),
    },
    hint: '鲨鱼只会往前游。让它掉个头？',
    answer: '先点鲨鱼让它转身，再把它拖出画面左边。',
    caption: '鲨鱼一转身，晚饭就游走了。',
    solve(f, n) {
      const { shark } = n
      if (shark.scaleX > 0) f.tap(shark)
      f.wait(0.5)
      f.drag(shark, [-300, -50])
    },
    fail: (f, n) => f.tap(n.anchor),
  },
  (l, n) => {
    const { shark, mermaid } = n
    const moves = [n.anchor, n.shell, n.crab, n.octopus]
    const turned = () => moves.includes(shark)
    l.tapFree(shark)
    leadsTo(l, mermaid, shark)
    n.alarm.run(forever(scaleTo(0.9, 0.3), scaleTo(1, 0.3)))
    l.items({
      moves,
      fixed: [shark, mermaid],
      top: false,
      right: shark,
      video: { item: n.crab },
      finish(node, _, drop) {
        if (node !== shark) return false
        if (turned()) return !drop.nudged && (shark.x - shark.width / 2 < EDGE || shark.y > 200)
        // The first touch only turns the shark round, even if it is a tap.
        drop.tapped = false
        moves.push(shark)
        shark.run(scaleTo({ x: -1, y: 1 }, 0.1))
        // Until a wrong answer turns it back.
        sayAside(l, n.words, '咦，饭呢？', Number.POSITIVE_INFINITY)
        return false
      },
    })
    minds(l, shark, '我只吃正餐！')
    quips(l, n.octopus, shark, '八条腿？太塞牙！')
    l.init = () => {
      for (const node of [...moves, shark]) node.pos = l.home(node)
      moves.length = 4
      shark.stop()
      shark.scale = 1
      wordsOf(n.words).text = '前面有饭！'
    }
    l.onRight = () => {
      l.sound('fish')
      n.words.active = false
      n.alarm.active = false
      shark.run(fadeOut(0.2))
      l.after(0.2, () => {
        mermaid.frame(1)
        mermaid.run(l.hop(3, { seconds: 0.3, height: 40, silent: true }))
        l.playRightAction(l.root, v(-100, -50))
      })
    }
  },
)
