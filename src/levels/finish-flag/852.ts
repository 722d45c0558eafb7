import {
  bubble,
  call,
  FinishFlag,
  fadeIn,
  fadeOut,
  forever,
  level,
  moveBy,
  moveTo,
  person,
  pic,
  place,
  pushButton,
  sineOut,
  v,
  wait,
  wantsPull,
  wearOff,
  wiped,
} from '../kit/index.ts'

export default level(
  852,
  FinishFlag,
  {
    title: '阻止美人鱼撞冰山！',
    nodes: {
      sea: place('sea'),
      words: bubble('我刹不住尾巴！', -185, 65, { size: 32, wrong: '别管我，看前面！' }),
      penguin: pic('penguin', 185, 78, 125),
      iceberg: pic('iceberg', 185, -80, 300),
      drop: pic('droplet', 135, -65, 46),
      buoy: pic('ring-buoy', 185, -150, 145, { hidden: true, scaleY: 0.45 }),
      protest: bubble('撞坏要赔的！', 160, 178, { tail: 0, size: 28, by: 'penguin', hidden: true }),
      thanks: bubble('慢点游！', 180, 50, { hidden: true }),
      mermaid: person('mermaid', { pose: 'swim' }, -215, -90, 290, {
        frames: [{ face: 'dizzy' }],
        children: { bump: pic('collision', 140, 0, 150, { hidden: true }) },
      }),
      startButton: pushButton('开始', 0, -365, 240),
    },
    hint: '先别开始！冰山怕热，手指搓一搓就热了。',
    answer: '用手指在冰山上来回擦，擦到它化掉，再按“开始”。',
    caption: '企鹅：我家呢？',
    solve(f, n) {
      if (n.iceberg.active) f.rub(n.iceberg, 40)
      f.wait(0.3)
      f.tap(n.startButton)
    },
    fail: (f, n) => f.tap(n.startButton),
  },
  (l, n) => {
    const { mermaid, iceberg, penguin, bump } = n
    let isRunning = false
    n.drop.run(forever(moveBy(-25, -100, 0.9), fadeOut(0.15), wait(0.5), moveBy(25, 100, 0), fadeIn(0.2)))

    wantsPull(l, iceberg)
    wiped(l, iceberg, () => iceberg.active && melt())
    l.drag(mermaid, {
      moves: false,
      drop({ tapped }) {
        if (!tapped) return
        if (l.isFinsh) start()
        else l.wrongOn(mermaid)
      },
    })
    l.tap(n.startButton, start)
    l.init = () => {
      isRunning = false
      bump.active = false
      n.words.active = true
      iceberg.opacity = 255
      mermaid.frame(0)
      mermaid.pos = l.home(mermaid)
    }
    l.onRight = () => {
      l.say(n.thanks)
      l.playRightAction(l.root, v(-150, -90))
    }

    function start() {
      if (isRunning || l.isEnd) return
      isRunning = true
      l.clickMusic()
      n.words.active = false
      if (l.isFinsh) letPass()
      mermaid.run(
        moveBy(l.isFinsh ? 1000 : 250, 0, 0.5),
        call(() => {
          if (l.isFinsh) return l.solve()
          bump.active = true
          mermaid.frame(1)
          l.say(n.protest, 1.8)
          l.playWrongAction(l.root, v(mermaid.x, -250), l.init)
        }),
      )
    }

    /** The penguin jumps out of her way, ring and all. */
    function letPass() {
      l.sound('jump')
      for (const node of [penguin, n.buoy]) node.run(moveBy(0, 160, 0.15, sineOut), wait(0.1), moveBy(0, -160, 0.2))
      l.after(0.4, () => l.sound('water'))
    }

    function melt() {
      if (!wearOff(iceberg, 8)) return
      l.isFinsh = true
      iceberg.active = false
      n.drop.active = false
      l.sound('water')
      n.buoy.active = true
      penguin.run(moveTo(penguin.x, -105, 0.2))
    }
  },
)
