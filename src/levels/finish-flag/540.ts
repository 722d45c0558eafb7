import { box, bubble, FinishFlag, level, person, place, v, wantsPull, wordsOf } from '../kit/index.ts'

const charges = [3, 1, 2, 1, 3, 1]
const spot = (i: number) => [(i % 3) * 190 - 190, i < 3 ? 70 : -130] as const
const colours = ['', '#f4454f', '#ffc93c', '#6cc75f']

export default level(
  540,
  FinishFlag,
  {
    title: '让六节电池的电量一样。',
    nodes: {
      desk: place('plain-blue'),
      batteries: charges.map((_, i) => {
        const [x, y] = spot(i)
        return box(x, y, 96, 160, {
          fill: '#ffffff',
          line: '#4b5170',
          lineWidth: 9,
          round: 18,
          children: { '#cap': box(0, 92, 42, 18, { fill: '#4b5170', round: 6 }) },
        })
      }),
      pieces: charges.map((charge, i) => {
        const [x, y] = spot(i)
        return box(x, y - 68 + charge * 22, 74, charge * 44, { fill: colours[charge]!, round: 10, z: 1, angle: i === 1 ? 9 : 0 })
      }),
      boy: person('doudou', { pose: 'think' }, -225, -345, 180, { frames: [{ pose: 'cheer' }] }),
      says: bubble('充不满，也分不匀', 10, -340, { tail: 'left', size: 28 }),
    },
    hint: '充不满，也分不匀，那就都倒掉！',
    answer: '把每节电池里的电都拖到外面，六节都是0，就一样了。',
    caption: '公平，就是一起没电。',
    solve(f, n) {
      for (const [i, piece] of n.pieces.entries()) if (piece.active) f.drag(piece, [spot(i)[0], -330])
    },
    fail: 'none',
  },
  (l, n) => {
    wantsPull(l, ...n.pieces)
    n.pieces.forEach((piece, i) => {
      const battery = n.batteries[i]!
      const pour = () => {
        piece.active = false
        if (!n.pieces.some(node => node.active)) l.solve()
      }
      l.drag(piece, {
        top: true,
        drop({ nudged }) {
          l.clickMusic()
          // The charge is poured out once more than half of it was pulled out of the battery, in any direction.
          if (nudged || battery.contains(piece.toWorld())) l.goHome(piece, 0.2)
          else pour()
        },
      })
      // The charge can also be pulled out with a finger on the empty part of the battery.
      l.drag(battery, {
        moves: false,
        gate: () => piece.active,
        drop({ nudged, to }) {
          if (nudged || battery.contains(to)) return
          l.clickMusic()
          pour()
        },
      })
    })
    l.onRight = () => {
      n.boy.frame(1)
      wordsOf(n.says).text = '全是零！'
      l.sound('xiao')
      l.playRightAction(l.root, v(220, -340))
    }
  },
)
