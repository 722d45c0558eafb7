import {
  box,
  bubble,
  FinishFlag,
  fadeTo,
  forever,
  level,
  moveBy,
  par,
  person,
  pic,
  place,
  sayAside,
  scaleTo,
  turnTo,
  v,
  wantsTap,
  wordsOf,
} from '../kit/index.ts'

const fried = {
  kind: 'shapes',
  shapes: [
    { path: 'M-69 20q-14-18 16-25 16-25 50-14 38-14 52 11 29 2 23 23-7 20-45 18-50 11-95-14Z', fill: '#fffdf5' },
    { circle: [3, -9, 20], fill: '#ffb52e' },
  ],
} as const

export default level(
  647,
  FinishFlag,
  {
    title: '蛋煎糊了怎么办？',
    nodes: {
      kitchen: place('kitchen', { ground: -190 }),
      womanSprite: person('mother', { pose: 'hug', face: 'shock' }, -205, -50, 300, {
        button: ['clickMusic'],
        frames: [{ pose: 'cheer', face: 'laugh' }],
      }),
      says: bubble('只糊了一面！', -110, 165, { tail: -1, wrong: '加啥都没用！' }),
      '#stove': box(100, -365, 250, 80, {
        fill: '#b9c5dc',
        line: '#8e9dbf',
        lineWidth: 5,
        round: 14,
        children: { '#knobs': [-70, 0, 70].map(x => box(x, 0, 30, 30, { fill: '#5a557f', round: 15 })) },
      }),
      fireArray: [pic('fire', 30, -290, 70), pic('fire', 100, -290, 80), pic('fire', 170, -290, 70)],
      pan: pic('frying-pan', 130, -205, 330, {}),
      eggSprite: pic('egg-burnt', 75, -190, 150, { frames: [fried] }),
      fume: pic('smoke-puff', 90, -70, 150),
      salt: pic('salt', -230, -370, 110, { button: ['onBtn', '1'] }),
      oil: pic('olive', -80, -370, 100, { button: ['onBtn', '1'] }),
    },
    hint: '糊的只有一面。锅往上一颠，会怎么样？',
    answer: '按住锅里的蛋，往上一划，给它翻个面。',
    caption: '翻过来就是好蛋，人生也是。',
    checks: { alsoSolves: n => [n.pan] },
    solve: (f, n) => f.swipe(n.eggSprite, 0, 60),
    fail: (f, n) => f.tap(n.salt),
  },
  (l, n) => {
    const { eggSprite: egg, fume } = n
    fume.run(forever(par(moveBy(0, 90, 2), fadeTo(0, 2)), par(moveBy(0, -90, 0), fadeTo(250, 0))))
    for (const flame of n.fireArray) flame.run(forever(scaleTo(0.9, 0.2), scaleTo(1, 0.2)))
    // The egg can also be turned by moving the pan.
    l.drag([egg, n.pan], {
      moves: false,
      // Checked while moving, since a tossed pan comes down again.
      move({ x, y, startX, startY }) {
        if (y - startY >= 20 || startX - x >= 20) l.isFinsh = true
      },
      drop() {
        l.clickMusic()
        if (l.isFinsh) l.solve()
        else egg.run(turnTo(-14, 0.1), turnTo(0, 0.15))
      },
    })
    for (const spice of [n.salt, n.oil]) wantsTap(l, spice, () => sayAside(l, n.says, '糊味盖不住！', 2.5))
    l.onRight = () => {
      l.sound('sizzle')
      egg.run(l.hop(1, { seconds: 0.5, height: 150, silent: true }))
      egg.run(turnTo(360, 0.5))
      l.after(0.25, () => egg.frame(1))
      fume.active = false
      l.after(0.6, () => {
        n.womanSprite.frame(1)
        wordsOf(n.says).text = '完美！'
        l.playRightAction(l.root, v(140, 20))
      })
    }
  },
)
