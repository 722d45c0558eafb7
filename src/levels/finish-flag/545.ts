import {
  box,
  bubble,
  FinishFlag,
  leadsTo,
  level,
  liesOn,
  minds,
  moveTo,
  person,
  pic,
  place,
  quipsAtTouch,
  text,
  v,
  wantsPull,
  wordsOf,
} from '../kit/index.ts'

const sign = (words: string, x: number) =>
  box(x, -390, 200, 92, {
    fill: '#c94b3c',
    line: '#ffc93c',
    lineWidth: 8,
    round: 12,
    z: 2,
    children: { '#words': text(words, 0, 0, 42, { colour: '#ffe066', outlineWidth: 0 }) },
  })

export default level(
  545,
  FinishFlag,
  {
    title: '老房子要拆了，\n快让它更值钱！',
    nodes: {
      town: place('old-town'),
      house: pic('derelict-house', 80, -110, 370),
      demolish: pic('demolish-sign', 60, -150, 120),
      sunNode: sign('文物保护', 228),
      others: [sign('吉屋出租', -228), sign('小心台阶', 0)],
      granny: person('granny', { pose: 'cry' }, -220, -160, 260, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      says: bubble('住了一百年了', -205, 50, { size: 28 }),
    },
    hint: '一百年的房子，该叫什么？',
    answer: '把“文物保护”的牌子拖到“拆”字上，盖住它。',
    caption: '门票五十，老人半价。',
    solve: (f, n) => f.drag(n.sunNode, n.demolish),
    fail: (f, n) => f.tap(n.house),
  },
  (l, n) => {
    const { sunNode: heritage, demolish, house } = n
    l.drag(heritage, {
      top: true,
      move: () => liesOn(heritage, demolish) && l.solve(),
    })
    for (const [i, words] of ['拆了租给谁？', '台阶也要拆！'].entries()) {
      const other = n.others[i]!
      l.drag(other, { top: true, drop: () => l.goHome(other, 0.2) })
      quipsAtTouch(l, other, n.granny, words)
    }
    wantsPull(l, heritage)
    minds(l, n.granny, '别敲，会塌的！')
    for (const goal of [demolish, house]) l.bothWays(heritage, goal, () => l.solve())
    leadsTo(l, demolish, heritage)
    l.tapWrong(house, demolish)
    l.tapCounts(demolish, house)
    l.onRight = () => {
      heritage.run(moveTo(demolish.x, demolish.y, 0.2))
      l.after(0.3, () => {
        l.sound('stamp')
        demolish.active = false
        n.granny.frame(1)
        wordsOf(n.says).text = '这下拆不了！'
        l.playRightAction(l.root, v(235, -375))
      })
    }
  },
)
