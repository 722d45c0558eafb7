import {
  box,
  bubble,
  call,
  distanceFromHome,
  drawing,
  FinishFlag,
  forever,
  leadsTo,
  level,
  minds,
  moveBy,
  moveTo,
  person,
  pic,
  picture,
  place,
  points,
  text,
  v,
  wait,
  wordsOf,
} from '../kit/index.ts'
import { LEVEL_CARD } from '../levelCard.ts'

export default level(
  552,
  FinishFlag,
  {
    title: '五秒之内，救下鸡蛋！',
    nodes: {
      farm: place('farm'),
      '#plate': box(0, 180, 330, 62, { fill: '#ffffff', round: 30, opacity: 220 }),
      timeLabel: text('倒计时：5.00s', 0, 180, 36),
      '#beam': box(150, 131, 402, 22, { fill: '#c98a4b', line: '#8f5a2c', round: 8 }),
      egg: pic('egg', 40, -70, 110, {
        z: 1,
        frames: [picture('egg-broken', 150)],
        children: { pull: pic('guide-hand', 12, -30, 84, { opacity: 150, scaleX: -1 }) },
      }),
      bagArray: [
        pic('weight', 40, 50, 150, {
          children: {
            '#rope': drawing([{ line: points('0,66 0,84'), stroke: '#b98d55', width: 9 }], 0, 0, [0, 0]),
            hand: pic('guide-hand', 14, -14, 84, { opacity: 150 }),
            '#string': drawing([{ line: points('0,-70 0,-84'), stroke: '#b98d55', width: 5 }], 0, 0, [0, 0]),
          },
        }),
      ],
      hen: person('farmer', { pose: 'hug', face: 'shock' }, -221, -200, 280, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      '#hay': pic('straw-bale', 40, -370, 190),
      says: bubble('要掉下来了！', -190, 10, { size: 26 }),
    },
    hint: '一只手顶住铁块，另一只手呢？',
    answer: '一根手指按住上面的铁块不放，另一根手指把鸡蛋往下拖走，再松手。',
    caption: '鸡蛋：我差点就熟了。',
    solve(f, n) {
      f.wait(2)
      const release = f.press(n.bagArray[0])
      f.other().drag(n.egg, [40, -300])
      release()
    },
    fail: f => f.wait(8),
  },
  (l, n) => {
    const [weight] = n.bagArray
    const { egg, timeLabel } = n
    let secondsLeft = 5
    let isCounting = false
    let isHeld = false
    leadsTo(l, l.root.part('#hay'), egg)
    l.init = start
    minds(l, n.hen, '我的早饭呀！')
    start()

    egg.on('start', () => {
      n.pull.active = false
    })
    weight.on('start', () => {
      if (l.isEnd) return
      isHeld = true
      weight.part('hand').active = false
      weight.stop()
      egg.stop()
    })
    weight.on('up', () => {
      isHeld = false
      // A fallen egg stays where it is until the next try.
      if (l.isEnd || secondsLeft <= 0) return
      // If the weight is let go before the egg, the egg is still saved once it is far enough away.
      if (isAway()) save()
      else bob()
    })
    l.drag(egg, {
      moves: () => isHeld,
      // The egg can only be moved away from the weight.
      bounds: { ...LEVEL_CARD, height: l.home(egg).y - LEVEL_CARD.y },
      drop() {
        const isSaved = isHeld && isAway() && save()
        if (!isSaved) l.goHome(egg, 0.2)
      },
    })
    l.createResult(save, 'twoFingers')
    l.each(seconds => {
      if (!isCounting || l.isEnd) return
      secondsLeft -= seconds
      timeLabel.text = `倒计时：${Math.max(0, secondsLeft).toFixed(2)}s`
      if (secondsLeft <= 0) smash()
    })
    l.onRight = () => {
      weight.stop()
      egg.run(moveTo(40, -283, 0.3))
      n.hen.frame(1)
      l.sound('hen')
      wordsOf(n.says).text = '好险！'
      l.playRightAction(l.root, v(230, -180))
    }

    function start() {
      secondsLeft = 5
      egg.frame(0)
      for (const hand of [n.pull, weight.part('hand')]) hand.active = true
      timeLabel.text = '倒计时：5.00s'
      bob()
      l.after(1, () => {
        isCounting = true
      })
    }
    function bob() {
      for (const node of [weight, egg]) {
        node.stop()
        node.pos = l.home(node)
        node.run(forever(moveBy(0, 5, 0.25), moveBy(0, -5, 0.25), wait(0.1)))
      }
    }
    function isAway() {
      return distanceFromHome(l, egg) > 40
    }
    function save() {
      if (l.isEnd || secondsLeft <= 0) return false
      isCounting = false
      l.solve()
      return true
    }
    function smash() {
      isCounting = false
      egg.stop()
      weight.stop()
      for (const hand of [n.pull, weight.part('hand')]) hand.active = false
      weight.run(moveTo(40, -254, 0.2))
      // The cross shows where it lands.
      const { x, y } = egg
      egg.at(40, -295)
      l.wrongOn(egg)
      egg.at(x, y)
      egg.run(
        moveTo(40, -295, 0.15),
        call(() => egg.frame(1)),
      )
    }
  },
)
