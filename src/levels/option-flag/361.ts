import {
  bubble,
  drawing,
  isPutOn,
  leadsTo,
  level,
  moveTo,
  OptionFlag,
  person,
  pic,
  place,
  type Shape,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

const deck: Shape[] = [
  { box: [-360, -960, 720, 700], fill: '#d9a066' },
  ...[-300, -350, -400, -455, -505, -555, -605, -655, -705, -755].map(
    (y): Shape => ({ box: [-360, y, 720, 5], fill: '#b97f45' }),
  ),
  { box: [-360, -266, 720, 16], fill: '#8f5a2c' },
]

export default level(
  361,
  OptionFlag,
  {
    title: '你看到海盗的钩子手了吗？\n请帮他装好。',
    nodes: {
      sea: place('sea'),
      '#deck': drawing(deck, 0, 0, [0, 0]),
      pirate: person('pirate', { pose: 'throw', face: 'sad' }, -70, -120, 420, { frames: [{ face: 'laugh' }] }),
      hook2: pic('pirate-hook', 78, 140, 120, { hidden: true }),
      sleeve: pic('empty-sleeve', 55, 24, 158, { angle: 9 }),
      says: bubble('我的手呢？', -235, 165, { by: 'pirate', size: 32, wrong: '别挠痒痒！' }),
      '#barrel': pic('barrel', -260, -330, 160),
      '#rack': pic('rope-coil', 245, -360, 150),
      pole: pic('fishing-pole', 245, -130, 170),
      hook1: pic('pirate-hook', 196, -205, 76, { angle: 150 }),
    },
    hint: '那根鱼竿的钩子，是不是大了点？',
    answer: '把鱼竿下面挂着的大钩子拖到海盗空空的袖口上。',
    caption: '海盗钓了一天鱼，把自己的手钓上来了。',
    solve: (f, n) => f.drag(n.hook1, n.hook2),
    fail: (f, n) => f.tap(n.pirate),
  },
  (l, n) => {
    const { hook1, hook2, pirate } = n
    l.rightPause = 1.5
    l.staysCalm(pirate)
    l.tapWrong(pirate, n.sleeve)
    leadsTo(l, n.pole, hook1)
    l.drag(hook1, {
      top: true,
      drop({ tapped, touch }) {
        if (tapped) return wiggle(hook1)
        const isNear = Math.hypot(hook1.x - hook2.x, hook1.y - hook2.y) < 130
        if (!isNear && ![n.sleeve, pirate].some(node => isPutOn(hook1, node, touch))) return l.goHome(hook1)
        fix()
      },
    })
    for (const node of [n.sleeve, pirate]) {
      l.bothWays(hook1, node, fix)
      // The hook wiggles at a tap on the pole, too: both mean the same.
      l.belongsTo(n.pole, node)
    }
    l.tapCounts(pirate, n.sleeve)

    function fix() {
      l.isEnd = true
      hook1.run(moveTo(hook2.x, hook2.y, 0.1))
      l.after(0.1, () => {
        l.sound('metal')
        l.swap(hook1, hook2)
        pirate.frame(1)
        wordsOf(n.says).text = '装好啦！'
      })
      l.after(0.6, () => l.playRightAction(l.root, v(130, -280)))
    }
  },
)
