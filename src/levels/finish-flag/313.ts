import {
  bubble,
  FinishFlag,
  fadeIn,
  fadeOut,
  level,
  type Node,
  person,
  pic,
  place,
  TAP_SLOP,
  v,
  wantsTap,
  wiggle,
  wiped,
  wordsOf,
} from '../kit/index.ts'

const FAINT = 14

export default level(
  313,
  FinishFlag,
  {
    title: '哪个杯子更大？',
    nodes: {
      beach: place('beach'),
      boy: person('xiaoming', { pose: 'hips', face: 'smirk' }, -175, -55, 260, { frames: [{ pose: 'cry', face: 'cry' }] }),
      girl: person('xiaohong', { pose: 'hips', face: 'smirk' }, 160, -55, 260, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      claims: [bubble('一样大！', -205, 140), bubble('才不一样！', 165, 140, { wrong: '考试也靠蒙？' })],
      item1: pic('cup-upper', -175, -190, 190, {
        button: ['onBtn', '1'],
        children: {
          chest1: pic('cup-lower-short', -19, -76, 140, { opacity: FAINT }),
          heap1: pic('sand-heap', -12, -62, 230),
        },
      }),
      item2: pic('cup-upper', 160, -190, 190, {
        button: ['onBtn', '2'],
        children: {
          chest2: pic('cup-lower-tall', -19, -140, 170, { opacity: FAINT }),
          heap2: pic('sand-heap', -12, -62, 230),
        },
      }),
    },
    hint: '露出来的一样大，那埋在沙子里的呢？',
    answer: '在右边杯子下面往下扒沙子，露出长长的一截，再点右边的杯子。',
    caption: '做杯子要低调，埋得越深越厉害。',
    solve(f, n) {
      f.swipe(n.chest2, 0, -60)
      f.wait(0.3)
      f.tap(n.item2)
    },
    fail: (f, n) => f.tap(n.item1),
  },
  (l, n) => {
    l.tap(n.girl, () => (l.isFinsh ? l.solve() : wiggle(n.girl)))
    l.tap(n.boy, () => wiggle(n.boy))
    layer(n.chest1, n.heap1, n.item1)
    layer(n.chest2, n.heap2, n.item2)
    l.onRight = () => {
      n.girl.frame(1)
      n.item2.run(l.pulse(1.1))
      l.sound('yeah')
      n.boy.frame(1)
      wordsOf(n.claims[0]).text = '这么深！'
      l.playRightAction(l.root, v(-5, -330))
    }

    function layer(chest: Node, heap: Node, cup: Node) {
      let isDug = false
      const dig = () => {
        if (isDug) return
        isDug = true
        l.sound('scrub')
        chest.run(fadeIn(0.2))
        heap.run(fadeOut(0.2))
        if (cup === n.item2) l.isFinsh = true
      }
      // Pulling at the cup loosens the sand as well.
      wantsTap(l, cup, dig)
      l.tap(cup, () => wiggle(heap))
      // The buried part keeps its touches from its parent, the cup: that part is an answer only once it is dug out.
      chest.on('start', touch => touch.stop())
      l.tap(chest, () => {
        if (!isDug) wiggle(heap)
        else if (cup === n.item2) l.solve()
        else l.wrongOn(cup)
      })
      wiped(l, [chest, heap], (_from, _to, { maxDistance }) => maxDistance > TAP_SLOP && dig())
    }
  },
)
