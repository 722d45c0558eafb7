import {
  bubble,
  counterPanel,
  enterCount,
  FinishFlag,
  fadeOut,
  level,
  onAnyGesture,
  person,
  pic,
  picture,
  place,
  scaleTo,
  table,
  v,
  wordsOf,
} from '../kit/index.ts'

const spots = [v(-60, -60), v(0, -62), v(60, -58), v(-30, -8), v(32, -6), v(0, 44), v(118, -60)]

export default level(
  385,
  FinishFlag,
  {
    title: '你猜我有几枚金币？',
    nodes: {
      room: place('bedroom', { ground: -130 }),
      girl: person('guoguo', { pose: 'hips', face: 'smirk' }, -230, -20, 260, { frames: [{ pose: 'hug', face: 'shock' }] }),
      says: bubble('猜不到吧！', -100, 165, { tail: -2, wrong: '罚你一枚！' }),
      '#table': table(110, -92, 330, 110),
      coin: spots.map(({ x, y }) => pic('gold-coin', 110 + x, y, 66, { scale: 0 })),
      pigSprite: pic('piggy-bank', 110, 0, 270, { frames: [picture('piggy-bank-broken', 270)] }),
      panel: counterPanel(),
    },
    hint: '隔着肚皮数不清。敲一敲？',
    answer: '点三下小猪存钱罐，数一数：7枚。按到7，再点“确定”。',
    caption: '存了三年，碎了三下。',
    solve(f, n) {
      if (n.pigSprite.active) f.tap(n.pigSprite, 3)
      f.wait(0.4)
      enterCount(f, n, 7)
    },
    fail: (f, n) => enterCount(f, n, 3),
  },
  (l, n) => {
    let taps = 3
    l.counter(n.resultLabel, 7)
    l.rightPause = 0.8
    const { onRight } = l
    const smash = () => {
      taps = 0
      l.sound('smash')
      n.pigSprite.frame(1)
      n.pigSprite.run(fadeOut(0.3))
      n.girl.frame(1)
      wordsOf(n.says).text = '我的小猪！'
      for (const node of n.coin) node.run(scaleTo(1, 0.3))
      l.after(0.3, () => {
        n.pigSprite.active = false
      })
    }
    l.onRight = answerBox => {
      // Whoever guessed the number sees the coins, too.
      if (taps > 0) smash()
      l.sound('gold_collectcoin')
      wordsOf(n.says).text = '真是七枚！'
      for (const node of n.coin) node.run(l.hop(2, { height: 20, silent: true }))
      onRight(answerBox)
    }
    onAnyGesture(l, n.pigSprite, () => {
      l.clickMusic()
      n.pigSprite.run(l.shake(2, { distance: 6, seconds: 0.1 }))
      if (--taps === 0) smash()
    })
  },
)
