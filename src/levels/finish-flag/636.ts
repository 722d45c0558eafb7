import { bubble, FinishFlag, level, type Node, person, pic, place, thingsUnder, v, wordsOf } from '../kit/index.ts'

/** Ranks of stone (1), paper (2) and scissors (3): each beats the rank below it, and stone beats scissors. */
const ranks = [1, 1, 2, 2, 3]

export default level(
  636,
  FinishFlag,
  {
    title: '让剪刀胜出。',
    nodes: {
      room: place('plain-blue'),
      bagArray: [
        pic('raised-fist-medium-light', -220, 80, 130),
        pic('raised-fist-medium-light', 220, 80, 130),
        pic('raised-hand-medium-light', -130, -100, 135),
        pic('raised-hand-medium-light', 130, -100, 135),
        pic('victory-hand-medium-light', 0, 80, 140),
      ],
      boy: person('lele', { pose: 'think' }, -235, -320, 220, { frames: [{ pose: 'cheer' }] }),
      says: bubble('剪刀怕石头……', 20, -330, { tail: 'left', size: 30, wrong: '剪刀砸弯了！' }),
    },
    hint: '石头谁来对付？先让别人上。',
    answer: '先用两块“布”吃掉两个“石头”，再用“剪刀”吃掉“布”。',
    caption: '剪刀：我从不出手，只收尾。',
    solve(f, n) {
      const [a, b, c, d, e] = n.bagArray
      f.wait(0.8)
      const papers = () => [c, d].filter(node => node.active)
      for (const stone of [a, b]) if (stone.active && papers().length) f.drag(papers()[0]!, stone)
      for (const paper of papers()) f.drag(e, paper)
      // If stones are left but no paper, the scissors have to lose: then the level starts again with all pieces.
      for (const stone of [a, b]) if (stone.active && e.active) f.drag(e, stone)
    },
    fail: (f, n) => f.drag(n.bagArray[4], n.bagArray[0]),
  },
  (l, n) => {
    const hands: readonly Node[] = n.bagArray
    const scissors = n.bagArray[4]
    const rankOf = (hand: Node) => ranks[hands.indexOf(hand)]!
    l.init = () => {
      for (const hand of hands) {
        hand.active = true
        hand.pos = l.home(hand)
      }
    }
    for (const hand of hands) {
      l.drag(hand, {
        top: true,
        drop() {
          l.clickMusic()
          const [other] = thingsUnder(hand, hands)
          if (other) fight(hand, other)
        },
      })
    }
    l.onRight = () => {
      scissors.run(l.hop(3, { seconds: 0.24, height: 40, silent: true }))
      n.boy.frame(1)
      wordsOf(n.says).text = '剪刀赢了！'
      l.playRightAction(l.root, v(scissors.x > 150 ? scissors.x - 150 : scissors.x + 150, scissors.y))
    }

    function fight(hand: Node, other: Node) {
      const lead = rankOf(hand) - rankOf(other)
      if (lead === 0) return l.goHome(hand, 0.2)
      const wins = lead === 1 || lead === -2
      const loser = wins ? other : hand
      loser.active = false
      l.sound('pop')
      if (!scissors.active) return l.wrongOn(scissors)
      if (hands.filter(({ active }) => active).length === 1) l.solve()
    }
  },
)
