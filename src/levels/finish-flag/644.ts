import {
  box,
  bubble,
  drawing,
  FinishFlag,
  fadeOut,
  leadsTo,
  level,
  moveBy,
  moveTo,
  onAnyGesture,
  pic,
  picture,
  place,
  points,
  pushButton,
  scaleTo,
  text,
  turns,
  v,
  wait,
  wordsOf,
} from '../kit/index.ts'

const TIME = 3

const crack = (path: string) => drawing([{ line: points(path), stroke: '#fff6dc', width: 6 }], 0, 0, [0, 0], { hidden: true })

export default level(
  644,
  FinishFlag,
  {
    title: '在倒计时结束前到达终点！',
    nodes: {
      field: place('football-field'),
      '#lane': box(0, -200, 702, 90, { fill: '#f2b48f' }),
      '#flag': pic('chequered-flag', 288, -110, 120, { button: ['clickMusic'] }),
      hitBtn: box(0, 70, 300, 130, { fill: '#3d3a5c', line: '#ffc93c', lineWidth: 8, round: 26 }),
      clockSprite: pic('alarm-clock', -215, 70, 130, { frames: [picture('collision', 150)] }),
      bomb: pic('bomb', 225, 70, 120),
      minLabel: text('03', -60, 70, 84, { colour: '#ff8a7a', outlineWidth: 0 }),
      '#colon': text(':', 0, 74, 70, { colour: '#ff8a7a', outlineWidth: 0 }),
      secendLabel: text('00', 62, 70, 84, { colour: '#ff8a7a', outlineWidth: 0 }),
      cracks: [crack('-118,134 -108,110 -134,92 -114,68 -142,44 -128,10'), crack('116,134 110,108 136,90 116,62 144,40 130,8')],
      snail: pic('snail', -290, -175, 110, { scaleX: -1 }),
      says: bubble('三秒？我要三年！', -150, -60, { by: 'snail', tail: -2, size: 30, wrong: '表跑得比我快！' }),
      startBtn: pushButton('开始', 0, -360, 230, { button: ['clickBtn'] }),
    },
    hint: '开始以后，让时间停下来！大钟不太结实，敲一下试试？',
    answer: '点“开始”，再飞快地点三下倒计时的大钟，把它点坏。',
    caption: '时间就是金钱，所以敲坏要赔。',
    checks: { alsoSolves: n => [n.clockSprite] },
    solve(f, n) {
      if (n.startBtn.active) f.tap(n.startBtn)
      f.tap(n.hitBtn, 3)
    },
    fail(f, n) {
      f.tap(n.startBtn)
      f.wait(4)
    },
  },
  (l, n) => {
    const { snail, startBtn: startButton } = n
    let left = TIME
    let isRunning = false
    let hits = 0
    const show = () => {
      const [whole, part] = Math.max(0, left).toFixed(2).split('.')
      n.minLabel.text = whole!.padStart(2, '0')
      n.secendLabel.text = part!
    }
    l.init = () => {
      left = TIME
      hits = 0
      for (const node of n.cracks) node.active = false
      show()
      snail.stop()
      snail.pos = l.home(snail)
      startButton.active = true
      l.isPlaying = false
    }
    l.each(seconds => {
      if (!isRunning || l.isEnd) return
      left -= seconds
      show()
      if (left > 0) return
      isRunning = false
      l.isPlaying = true
      l.wrongOn(snail)
    })
    for (const node of [n.hitBtn, n.clockSprite]) {
      onAnyGesture(l, node, hit)
      turns(node, () => l.ignoresTouches || hit())
    }
    leadsTo(l, [snail, n.bomb], n.clockSprite)
    function hit() {
      if (hits >= 3) return
      l.sound('knock')
      for (const node of [n.hitBtn, n.clockSprite]) node.run(l.shake(2, { distance: 6, seconds: 0.08 }))
      const seen = n.cracks[hits++]
      if (seen) seen.active = true
      if (hits < 3) return
      isRunning = false
      l.isEnd = true
      l.sound('smash')
      n.clockSprite.frame(1)
      n.clockSprite.run(wait(0.5), fadeOut(0.3))
      n.bomb.run(scaleTo(0.9, 0.2), fadeOut(0.1))
      startButton.active = false
      snail.stop()
      snail.run(moveTo(285, snail.y, left))
      wordsOf(n.says).text = '不急不急～'
      // Below the lane, it leaves the flag to be seen.
      n.says.y = -290
      l.after(left + 0.1, () => {
        l.sound('cheer')
        l.playRightAction(l.root, v(-60, -340))
      })
    }
    return {
      clickBtn() {
        if (isRunning || l.ignoresTouches) return
        startButton.active = false
        isRunning = true
        l.clickMusic()
        snail.run(moveBy(200, 0, TIME))
      },
    }
  },
)
