import {
  bubble,
  denies,
  flash,
  level,
  liesOn,
  minds,
  person,
  pic,
  pickUp,
  place,
  rightMark,
  rubbing,
  SceneState,
  TAP_SLOP,
  wordsOf,
} from '../kit/index.ts'

/** How much rubbing with the feather makes the false hero laugh (see `rubbing`), and how many laughs expose him. */
const STROKES = 20
const LAUGHS = 2

export default level(
  873,
  SceneState,
  {
    title: '哪个英雄是真的？\n让冒牌货现原形！',
    nodes: {
      ground: place('park'),
      peel: pic('banana-peel', -300, -265, 80),
      realNode: person('champion', { pose: 'point', face: 'angry', flip: true }, 180, -140, 290, {
        frames: [{ pose: 'hips', face: 'laugh' }],
      }),
      championNode1: person('champion', { pose: 'point', face: 'angry' }, -180, -140, 290, {
        frames: [{ pose: 'hug', face: 'laugh' }],
      }),
      orangutanNode: pic('orangutan', -180, -165, 240, { hidden: true }),
      smokeNode: pic('smoke-puff', -180, -140, 340, { hidden: true }),
      words1: bubble('他是假的！', -180, 75, { by: '', size: 32 }),
      words2: bubble('他才是假的！', 180, 75, { size: 32 }),
      featherNode: pic('feather', 0, -375, 125, { z: 1 }),
      magicwandNode: pic('magic-wand', -230, -380, 115, { children: { videoIcon: pic('video-mark', -36, 36, 46) } }),
      combNode: pic('comb', 230, -380, 125),
      rightNode: rightMark(0, -40),
    },
    hint: '地上的香蕉皮是谁扔的？挠挠他的痒痒。',
    answer: '按住羽毛，在左边的英雄身上来回擦，让他笑两次。',
    caption: '装得再像，也怕挠痒痒。',
    solve: (f, n) => f.drag(n.featherNode, ...Array.from({ length: 24 }, (_, i) => [-180, i % 2 ? -20 : -270] as const)),
    fail: (f, n) => f.tap(n.magicwandNode),
  },
  (l, n) => {
    const { championNode1: fake, featherNode: feather, smokeNode: smoke } = n
    let count = 0
    let laughs = 0
    minds(l, n.realNode, '它只会冒星星！')
    denies(l, n.realNode, '我是真的！')
    denies(l, fake, '我才是真的！')
    l.setTouch(n.combNode)
    l.setTouch(n.magicwandNode, [], { after: l.video(n.magicwandNode) })
    pickUp(l, feather, fake)
    l.drag(feather, {
      move(touch) {
        if (!liesOn(feather, fake) || touch.maxDistance <= TAP_SLOP) return
        count += rubbing(touch)
        if (count < STROKES) return
        count = 0
        laugh()
      },
    })

    function laugh() {
      l.sound('laughBoys')
      fake.frame(1)
      fake.run(l.pulse(1.15, { seconds: 0.2 }))
      wordsOf(n.words1).text = '哈哈，别挠！'
      if (++laughs === LAUGHS) unmask()
      else
        l.after(0.6, () => {
          if (!l.isEnd) fake.frame(0)
        })
    }
    function unmask() {
      l.isEnd = true
      feather.active = false
      l.at({
        1() {
          l.sound('magic')
          fake.active = false
          flash(smoke)
          l.appear(n.orangutanNode)
        },
        1.4() {
          l.sound('monkey')
          n.realNode.frame(1)
          wordsOf(n.words1).text = '吱？'
          n.words1.y = 20
          wordsOf(n.words2).text = '露馅了吧！'
        },
        2: () => l.playRightAction(),
      })
    }
  },
)
