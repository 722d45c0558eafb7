import { box, bubble, FinishFlag, level, liesOn, moveTo, person, pic, place, text, v, wantsPull, wordsOf } from '../kit/index.ts'

const frame = (x: number, width: number, height: number, words: string) =>
  box(x, 60, width, height, {
    fill: '#fffdf4',
    line: '#c98a4b',
    lineWidth: 10,
    round: 14,
    children: { '#for': text(words, 0, height / 2 - 34, 32, { outlineWidth: 0 }) },
  })

export default level(
  663,
  FinishFlag,
  {
    title: '给彩色的图形找个框。',
    nodes: {
      room: place('museum'),
      '#wall': box(0, 80, 702, 320, { fill: '#f3eee6' }),
      bagArray: [
        pic('red-circle', -190, -350, 110, { z: 1 }),
        pic('pentagon', 0, -350, 110, { z: 1 }),
        pic('diamond-square', 190, -350, 110, { z: 1 }),
        frame(-180, 300, 260, '彩色'),
        frame(80, 170, 190, '黑白'),
        frame(260, 150, 190, '透明'),
      ],
      girl: person('meizi', { pose: 'think' }, 60, -175, 200, { frames: [{ pose: 'cheer' }] }),
      says: bubble('一个框住一个？', -170, -175, { tail: 'right', size: 30, wrong: '馆长皱眉了！' }),
    },
    hint: '不按形状分，看看框上写着什么。',
    answer: '三个图形都是彩色的，全部拖进左边写着“彩色”的大框里。',
    caption: '写着“透明”的框，其实早就装满了。',
    solve(f, n) {
      for (const node of n.bagArray.slice(0, 3)) {
        f.drag(node, n.bagArray[3])
        f.wait(0.6)
      }
    },
    fail: (f, n) => f.drag(n.bagArray[0], n.bagArray[4]),
  },
  (l, n) => {
    const frames = n.bagArray.slice(3)
    const spots = [v(-261, 72), v(-180, 0), v(-99, 72)]
    const placed = [false, false, false]
    l.tapWrong(...frames.slice(1))
    wantsPull(l, ...n.bagArray.slice(0, 3))
    n.bagArray.slice(0, 3).forEach((node, i) => {
      l.drag(node, {
        top: true,
        drop({ travelled }) {
          l.clickMusic()
          const hit = frames.find(other => liesOn(node, other))
          if (hit === frames[0]) {
            placed[i] = true
            node.run(moveTo(spots[i]!.x, spots[i]!.y, 0.2))
            if (placed.every(Boolean)) l.solve()
            return
          }
          placed[i] = false
          if (hit) l.wrongOn(node)
          l.after(hit && travelled > 1 ? 0.5 : 0, () => l.goHome(node, 0.2))
        },
      })
    })
    for (const node of n.bagArray.slice(0, 3)) l.bothWays(node, frames[0]!)
    l.onRight = () => {
      n.girl.frame(1)
      wordsOf(n.says).text = '真好看！'
      l.sound('wow')
      l.playRightAction(l.root, v(200, -200))
    }
  },
)
