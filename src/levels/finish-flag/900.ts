import { card } from '../../art/ui/panels.ts'
import { call, FinishFlag, jumpBy, level, liesOn, moveTo, person, place, text, v } from '../kit/index.ts'

const choice = (x: number, words: string) => card(x, -300, 176, 120, { '#words': text(words, 0, 0, 46) })

export default level(
  900,
  FinishFlag,
  {
    title: '选哪一个\n才能成为人生赢家！',
    nodes: {
      ground: place('sky'),
      man: person('youngman', { pose: 'think', face: 'think' }, 0, -40, 320, { frames: [{ pose: 'cheer', face: 'stars' }] }),
      bagArray: [choice(-215, '美女'), choice(0, '财富'), choice(215, '事业')],
      winner: card(0, -300, 290, 130, { '#words': text('迎娶白富美', 0, 0, 48) }, { hidden: true }),
    },
    hint: '小孩子才做选择。',
    answer: '把三张卡片拖到一起合成一张，再点它。',
    caption: '我全都要！',
    solve(f, n) {
      const open = () => !n.winner.active
      const cards = [...n.bagArray].sort((a, b) => b.order - a.order)
      for (const [i, one] of cards.entries()) if (open()) f.drag(one, [(i - 1) * 215, -340])
      for (const one of cards) if (open()) f.drag(one, [0, -200])
      f.wait(0.4)
      f.tap(n.winner)
    },
    fail: (f, n) => f.tap(n.bagArray[0]),
  },
  (l, n) => {
    const cards = n.bagArray
    const [first, second, last] = cards
    cards.forEach((one, i) => {
      l.drag(one, {
        ...{ top: true, grow: true },
        drop({ tapped }) {
          l.clickMusic()
          const hits = cards.filter(other => other !== one && other.active && liesOn(one, other))
          if (hits.length === 2) merge()
          else if (tapped || l.isFinsh) l.onBtn({ target: one }, i)
        },
      })
    })
    function merge() {
      first.active = false
      second.active = false
      last.active = false
      n.winner.active = true
      n.winner.pos = last.pos
      const { x, y } = l.home(second)
      n.winner.run(
        moveTo(x, y, 0.2),
        call(() => {
          l.isFinsh = true
        }),
      )
    }
    n.winner.on('up', () => l.isFinsh && l.onBtn({ target: n.winner }, 2))
    l.onRight = () => {
      n.man.frame(1)
      n.man.run(
        jumpBy(0, 0, 50, 3, 1),
        call(() => l.playRightAction(l.root, v(n.winner.x + 215, n.winner.y + 60))),
      )
      for (const moment of [0.15, 0.3, 0.45]) l.after(moment, () => l.clickMusic())
    }
  },
)
