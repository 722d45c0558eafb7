import { bubble, level, minds, moveTo, OptionFlag, par, person, pic, place, v, wiggle, wordsOf } from '../kit/index.ts'

export default level(
  17,
  OptionFlag,
  {
    title: '找到可以吃的食物。',
    nodes: {
      table: place('table-top'),
      eater: person('pangpang', { pose: 'peek', face: 'stars' }, -200, 150, 220, { frames: [{ face: 'laugh' }] }),
      says: bubble('怎么缺一层？', 30, 150, { tail: -1 }),
      btn1: pic('soap-bar', -240, -80, 140, { button: ['onBtn', '1'] }),
      btn3: pic('drawn-pie', 240, -80, 150, { button: ['onBtn', '3'] }),
      btn4: pic('candle', -240, -300, 130, { button: ['onBtn', '4'] }),
      btn5: pic('sponge', 240, -330, 140, { button: ['onBtn', '5'] }),
      piece: pic('cake-bottom', -60, -370, 200),
      gap: pic('cake-bottom', 0, -194, 200, { opacity: 70 }),
      whole: pic('cake-upper', 0, -110, 200),
    },
    hint: '蛋糕飘在半空，下面少了点什么。',
    answer: '把最下面的巧克力蛋糕底拖到上半块蛋糕的正下方，拼成一整块。',
    caption: '蛋糕要吃整块的，作业要写一半的。',
    checks: { alsoSolves: n => [n.whole] },
    solve: (f, n) => f.drag(n.piece, [n.whole.x, n.whole.y - 105]),
    fail: (f, n) => f.tap(n.btn3),
  },
  (l, n) => {
    const { whole, piece, gap } = n
    minds(l, n.eater, '舌头想退货！')
    // The cake's bottom joins the upper part when dropped right below that part, even with a small gap.
    const joins = () => Math.abs(piece.x - whole.x) <= 60 && Math.abs(piece.y - (whole.y - 115)) <= 62
    l.drag(piece, {
      drop: ({ tapped }) => tapped && wiggle(piece),
    })
    // The cake's upper part can also be put on the bottom.
    l.drag(whole, {
      bounds: { x: -250, y: -290, width: 500, height: 440 },
      move: () => gap.at(whole.x, whole.y - 84),
      drop: ({ tapped }) => tapped && wiggle(whole),
    })
    l.root.every(0.1, () => {
      if (l.isEnd || !joins()) return
      l.isEnd = true
      gap.active = false
      piece.run(moveTo(whole.x, whole.y - 84, 0.5))
      l.after(0.5, () => {
        l.sound('yummy')
        for (const node of [whole, piece]) node.run(par(l.pulse(1.12, { times: 2 })))
        n.eater.frame(1)
        wordsOf(n.says).text = '是蛋糕！'
        l.playRightAction(l.root, v(125, -260))
      })
    })
  },
)
