import { counterPanel, counting, expoOut, level, minds, moveTo, OptionFlag, person, place, text, v } from '../kit/index.ts'

export default level(
  1279,
  OptionFlag,
  {
    title: '数数一共多少个学生！',
    nodes: {
      yard: place('playground', { ground: -130 }),
      candle4: person('guoguo', { face: 'smirk' }, 120, -72, 184, { offstage: true }),
      candle5: person('tiedan', { face: 'tongue' }, -116, -72, 184, { offstage: true }),
      candle0: person('xiaoming', {}, -228, -95, 184),
      candle1: person('pangpang', { face: 'laugh' }, -76, -95, 188),
      candle2: person('xueer', {}, 76, -95, 184),
      candle3: person('doudou', { face: 'think' }, 228, -95, 184),
      numNode: ['1', '2', '3', '4', '5', '6'].map((number, i) => text(number, i * 112 - 280, 64, 60, { hidden: true })),
      panel: counterPanel(),
    },
    hint: '前排数完了？后面还有人露出了头发，一个也别漏！',
    answer: '把同学们拖开，后面还躲着两个。一共6个：按到6，再点“确定”。',
    caption: '点名不到，是因为没点到背后。',
    finale: true,
    ...counting(6, 4),
  },
  (l, n) => {
    const candleNode = [n.candle0, n.candle1, n.candle2, n.candle3, n.candle4, n.candle5]
    l.counter(n.resultLabel, 6)
    // The counter's buttons are off while the mark of a wrong number shows.
    l.onWrong(() => {
      l.isPlaying = true
      l.after(0.6, () => (l.isPlaying = false))
      // Who was not counted giggles.
      for (const hidden of [n.candle4, n.candle5]) hidden.run(l.hop(2, { height: 14, silent: true }))
    })
    minds(l, n.candle3, '数学是体育\n老师教的？')
    l.drag(candleNode, {})
    l.rightPause = 2.1
    l.onRight = () => {
      l.playRightAction(l.root, v(50, -340))
      candleNode.forEach((student, i) => {
        l.after(0.4 + i * 0.1, () => {
          const { x, y } = n.numNode[i]!
          l.clickMusic()
          n.numNode[i]!.active = true
          student.run(moveTo(x, y - 152, 0.1, expoOut))
        })
        l.after(0.9 + i * 0.1, () => student.run(l.hop(3, { height: 10, silent: true })))
      })
      l.after(1.6, () => l.sound('laughGirls'))
    }
  },
)
