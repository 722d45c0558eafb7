import {
  bubble,
  type Drop,
  FinishFlag,
  hide,
  level,
  moveTo,
  type Node,
  person,
  pic,
  place,
  quips,
  v,
  wantsTap,
  wordsOf,
} from '../kit/index.ts'

export default level(
  606,
  FinishFlag,
  {
    title: '拿到冰激凌。',
    nodes: {
      street: place('street'),
      bagArray: [
        person('kid', { pose: 'raise', face: 'stars' }, -200, -240, 230, { frames: [{ pose: 'cheer' }] }),
        pic('coin', -60, -380, 90),
        person('chef', { pose: 'point', face: 'smirk' }, 110, -70, 330, { frames: [{ pose: 'hips', face: 'shock' }] }),
        pic('soft-ice-cream', 275, 5, 120),
      ],
      says: bubble('自己来拿呀！', -60, 160, { tail: 2, size: 30, wrong: '嘿，没抓着！' }),
    },
    hint: '等他递过来？等不到的。自己扑上去！别碰到老板。',
    answer: '把小朋友直接拖到冰激凌上，动作要快准稳。',
    caption: '老板的手速，是跟三万个小朋友练出来的。',
    checks: { alsoSolves: n => [n.bagArray[1]] },
    solve: (f, n) => f.drag(n.bagArray[0], [230, 5]),
    fail: (f, n) => f.drag(n.bagArray[0], [30, -90]),
  },
  (l, n) => {
    const [kid, coin, seller, ice] = n.bagArray
    // The child or the coin only has to touch the ice cream, even if it touches the seller as well.
    const finish = (node: Node, _: unknown, { nudged }: Drop) => !nudged && (node === kid || node === coin) && node.meets(ice)
    quips(l, coin, seller, '给钱也不递！')
    l.items({ moves: [kid, coin], fixed: [seller, ice], right: [kid, coin], finish })

    wantsTap(l, ice)
    l.onRight = payer => {
      // The coin goes into the seller's pocket.
      if (payer === coin) coin.run(moveTo(seller.x, seller.y - 60, 0.2), hide)
      kid.frame(1)
      kid.order = seller.order
      seller.frame(1)
      kid.run(moveTo(222, -160, 0.2))
      ice.run(moveTo(306, -25, 0.2))
      l.sound('yummy')
      wordsOf(n.says).text = '好快的手！'
      l.playRightAction(l.root, v(-150, -200))
    }
  },
)
