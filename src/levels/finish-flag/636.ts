import { bubble, FinishFlag, level, liesOn, person, pic, place, v, wordsOf } from '../kit/index.ts'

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
      says: bubble('剪刀怕石头……', 20, -330, { tail: 'left', size: 30 }),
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
    const items = n.bagArray
    const last = items[4]
    l.init = () => {
      for (const node of items) {
        node.active = true
        node.pos = l.home(node)
      }
    }
    items.forEach((node, i) => {
      l.drag(node, {
        top: true,
        drop() {
          l.clickMusic()
          const j = items.findIndex(other => other !== node && other.active && liesOn(node, other))
          if (j < 0) return
          const [a, b] = [ranks[i]!, ranks[j]!]
          if (a === b) return l.goHome(node, 0.2)
          const wins = a - b === 1 || a - b === -2
          const loser = wins ? items[j]! : node
          loser.active = false
          l.sound('pop')
          if (!last.active) l.wrongOn(last)
          else if (items.filter(other => other.active).length === 1) l.solve()
        },
      })
    })
    l.onRight = () => {
      last.run(l.hop(3, { seconds: 0.24, height: 40, silent: true }))
      n.boy.frame(1)
      wordsOf(n.says).text = '剪刀赢了！'
      l.playRightAction(l.root, v(last.x > 150 ? last.x - 150 : last.x + 150, last.y))
    }
  },
)
