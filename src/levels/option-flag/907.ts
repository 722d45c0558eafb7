import {
  bubble,
  level,
  minds,
  moveBy,
  moveTo,
  OptionFlag,
  person,
  pic,
  place,
  quips,
  repeat,
  TAP_SLOP,
  v,
  WIDTH,
  wordsOf,
} from '../kit/index.ts'

export default level(
  907,
  OptionFlag,
  {
    title: '如何让女神倒追你？',
    nodes: {
      street: place('street'),
      boy1: person('xiaoming', { pose: 'hold', hold: 'bouquet', face: 'shy' }, -170, -150, 290),
      boy2: person('xiaoming', { pose: 'run', hold: 'cat', face: 'laugh', flip: true }, -170, -150, 290, {
        hidden: true,
        frames: [{ pose: 'shrug', face: 'laugh', hold: 'nothing' }],
      }),
      girl1: person('xiaomei', { pose: 'hips', face: 'bored' }, 150, -150, 290),
      girl2: person('xiaomei', { pose: 'run', face: 'stars', flip: true }, 150, -150, 290, {
        hidden: true,
        frames: [{ pose: 'hold', face: 'laugh', hold: 'cat' }],
      }),
      says: bubble('我只喜欢小猫', 170, 60, { tail: 0 }),
      chase: bubble('小猫等等我！', 150, 60, { by: 'girl2', hidden: true }),
      diamond: pic('gem-stone', -250, -380, 110),
      money: pic('money-bag', -90, -380, 115),
      redCar: pic('racing-car', 80, -380, 140),
      redBag: pic('cat', 250, -380, 100),
    },
    hint: '她不追人，也不追车。什么会让她追着跑？',
    answer: '把小猫拖给小明。他抱着小猫一跑，她就追上来了。',
    caption: '小猫：其实她追的是我。',
    solve: (f, n) => f.drag(n.redBag, n.boy1),
    fail: (f, n) => f.drag(n.diamond, n.boy1),
  },
  (l, n) => {
    l.tapFree(n.redBag)
    minds(l, n.girl1, '我才不追呢！')
    const { redBag, boy1: xiaoming, boy2: xiaomingRun, girl1: xiaomei, girl2: xiaomeiRun } = n
    l.rightPause = 1.5
    l.tapWrong(xiaoming, xiaomei)
    // If the player pulls the girl about, or the boy to her, she has not run after him: that is wrong.
    for (const who of [xiaoming, xiaomei]) {
      who.on('up', touch => {
        const isPulled = touch.maxDistance > TAP_SLOP && !l.startedOnGround(touch)
        // The boy's way to the cat leads past her feet.
        const isHers = who === xiaomei || (xiaomei.draws(touch) && l.root.fromWorld(touch).y > -230)
        if (isPulled && isHers && !l.ignoresTouches) l.wrongOn(who)
      })
    }
    quips(l, redBag, xiaomei, '它一下就跑了！')
    for (const prop of [redBag, n.diamond, n.money, n.redCar]) {
      l.drag(prop, {
        drop({ tapped }) {
          if (prop === redBag && redBag.meets(xiaoming)) return run()
          prop.pos = l.home(prop)
          if (prop !== redBag || !tapped) l.after(0.1, () => l.wrongOn(prop))
        },
      })
    }
    l.bothWays(redBag, xiaoming, run)
    l.tapCounts(xiaoming)
    function run() {
      l.isEnd = true
      redBag.active = false
      n.says.active = false
      l.swap(xiaoming, xiaomingRun)
      const hops = (sound: boolean) => repeat(10, l.hop(1, { seconds: 0.3, height: 40, silent: !sound }))
      l.after(0.2, () => {
        l.sound('run')
        xiaomingRun.run(hops(true))
        xiaomingRun.run(moveBy(-WIDTH, 0, 1.5))
      })
      l.after(0.6, () => {
        l.swap(xiaomei, xiaomeiRun)
        n.chase.active = true
        xiaomeiRun.run(hops(false))
        xiaomeiRun.run(moveBy(-WIDTH, 0, 1.5))
      })
      // The boy and the girl come in again on the right, as if they had run around the block.
      l.after(2.2, () => {
        for (const node of [xiaomingRun, xiaomeiRun]) node.x += 2 * WIDTH
        xiaomingRun.run(moveTo(-150, xiaoming.y, 1))
        xiaomeiRun.run(moveTo(110, xiaomei.y, 1))
      })
      l.after(3.3, () => {
        xiaomingRun.frame(1)
        xiaomeiRun.frame(1)
        wordsOf(n.chase).text = '追到小猫啦！'
        l.playRightAction(l.root, v(20, -330))
      })
    }
  },
)
