import {
  area,
  bubble,
  ClickEvent,
  drawing,
  fadeOut,
  knocks,
  leadsTo,
  level,
  moveTo,
  par,
  person,
  pic,
  place,
  points,
  quips,
  quipsAtTouch,
  type Shape,
  table,
  turnTo,
  v,
  wiggle,
  wiped,
  wordsOf,
} from '../kit/index.ts'

const CHOPS = 10
/** How much flatter the meat gets with each chop. */
const FLATTER = 0.035

const grains = points('-22,4 -9,-12 -4,13 8,0 15,-16 21,10').map(([x, y]): Shape => ({ circle: [x, y, 4.5], fill: '#4a3a36' }))

export default level(
  1322,
  ClickEvent,
  {
    title: '制作饺子馅儿！',
    nodes: {
      kitchen: place('kitchen', { ground: -250 }),
      '#table': table(80, -245, 500, 110),
      board: pic('plank', 70, -230, 420),
      pork1: pic('cut-of-meat', 70, -150, 210),
      pork2: pic('minced-pork', 70, -170, 230, { hidden: true }),
      specks: [-60, 0, 60].map(x => drawing(grains, 70 + x, -165 - Math.abs(x) / 4, [56, 56], { hidden: true })),
      over: area(70, -80, 240, 240),
      flavour1: pic('pepper-shaker', -190, -385, 115, { z: 2 }),
      rollingPin: pic('rolling-pin', 200, -390, 130),
      granny: person('granny', { pose: 'point' }, -225, -130, 260, { frames: [{ pose: 'lift', face: 'laugh' }] }),
      dialog: bubble('剁，使劲剁！', -170, 60, { size: 28, wrong: '整块包进去？' }),
    },
    hint: '肉要先剁碎，剁多少下？手别停。',
    answer: '点那块肉十下，把它剁成肉馅，再把调料拖上去。',
    caption: '奶奶：楼下邻居说，我家在装修？',
    solve(f, n) {
      for (let i = 0; i < CHOPS && n.pork1.active; i++) f.tap(n.pork1)
      f.drag(n.flavour1, n.pork2)
    },
    fail: (f, n) => f.drag(n.flavour1, n.pork2),
  },
  (l, n) => {
    const { pork1, pork2, flavour1 } = n
    const minced = () => {
      l.swap(pork1, pork2)
      wordsOf(n.dialog).text = '还差点味道'
      // Whoever still chops has time to see that it is done.
      l.after(1.5, () => l.tapCounts(pork2))
    }
    const each = (count: number) => {
      l.sound('knock')
      pork1.run(l.shake(1, { distance: 8, seconds: 0.06 }))
      pork1.scaleY -= FLATTER
      pork1.y -= (FLATTER * pork1.height) / 2
      if (count === 3) wordsOf(n.dialog).text = '别停，接着剁！'
    }
    const chop = knocks(l, pork1, { times: CHOPS, each, done: minced })
    // A stroke from above that passes over the meat chops it, too.
    let isOn = false
    wiped(l, [pork1, n.over], (_, to, { target }) => {
      const wasOn = isOn
      isOn = pork1.contains(to)
      if (isOn && !wasOn && pork1.active && target !== pork1) chop()
    })
    // Further chops make the missing ingredient wiggle.
    leadsTo(l, pork2, flavour1)
    quipsAtTouch(l, pork2, n.granny, '再剁就成糊了！')
    l.tapWrong(pork2)
    l.prop(n.rollingPin)
    quipsAtTouch(l, n.rollingPin, n.granny, '那是擀皮的！')
    quips(l, flavour1, n.granny, '别腌我呀！')
    l.prop(flavour1, {
      onto: [pork2, n.over],
      when: () => pork2.active,
      grabSound: true,
      early() {
        l.miss(flavour1)
        wiggle(pork1)
      },
      done() {
        l.isEnd = true
        l.clickMusic()
        flavour1.run(par(moveTo(70, -10, 0.2), turnTo(150, 0.2)), l.shake(4, { distance: 12, seconds: 0.16 }), fadeOut(0.2))
        l.at({
          0.6() {
            for (const node of n.specks) l.pop(node)
          },
          1.2() {
            n.granny.frame(1)
            wordsOf(n.dialog).text = '真香！'
            l.sound('yummy')
            l.playRightAction(l.root, v(0, -385))
          },
        })
      },
    })
  },
)
