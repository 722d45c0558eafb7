import {
  box,
  bubble,
  busyFingers,
  FinishFlag,
  fadeOut,
  fadeTo,
  faintHands,
  forever,
  leadsTo,
  level,
  moveBy,
  type Node,
  par,
  person,
  pic,
  place,
  pushButton,
  scaleTo,
  TAP_SLOP,
  v,
  wantsTwo,
  withTwoFingers,
  wordsOf,
} from '../kit/index.ts'

export default level(
  549,
  FinishFlag,
  {
    title: '路面结冰了，\n把车开到路牌那儿！',
    nodes: {
      winter: place('winter', { ground: -80 }),
      '#road': box(0, -260, 702, 110, { fill: '#8d93a8' }),
      sun: pic('sun-with-face', 0, 105, 150),
      iceSprite: box(45, -262, 250, 96, { fill: '#c9f0ff', line: '#ffffff', lineWidth: 6, round: 40 }),
      sign: pic('sign-post', 285, -140, 170),
      car: pic('automobile', -245, -195, 170, { scaleX: -1, z: 1 }),
      cloud1: pic('cloud', -75, 100, 220, { z: 1 }),
      cloud2: pic('cloud', 75, 100, 220, { z: 1 }),
      hands: faintHands(0, 85, 200),
      driver: person('driver', { pose: 'shrug', face: 'worried' }, -245, 10, 200, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      startBtn: pushButton('开车', 0, -385, 210, { button: ['startBtn'] }),
      says: bubble('一开就打滑', -25, -14, { tail: 'left', size: 26, wrong: '这是溜冰场！' }),
    },
    hint: '太阳躲在云后面。两根手指能把云拨开。',
    answer: '两根手指按住云往两边拉，等冰化了，再点“开车”。',
    caption: '太阳：早说嘛，我一直在。',
    solve(f, n) {
      f.wait(1.4)
      if (n.cloud1.active) f.pinch(n.cloud1, 50, 150)
      f.wait(3)
      f.tap(n.startBtn)
    },
    fail: (f, n) => f.tap(n.startBtn),
  },
  (l, n) => {
    const { cloud1, cloud2, car, iceSprite: ice, sun } = n
    let isRunning = false
    const home = l.home(car)
    l.init = () => {
      car.pos = home
      n.driver.active = true
      isRunning = false
    }
    const parted = new Set<Node>()
    for (const [side, cloud] of [
      [-1, cloud1],
      [1, cloud2],
    ] as const) {
      wantsTwo(l, cloud)
      withTwoFingers(l, cloud, clears)
      // One finger can also push the clouds aside one after the other.
      cloud.on('up', touch => {
        if (l.ignoresTouches || isRunning || parted.has(cloud)) return
        const isPushed = (touch.x - touch.startX) * side > 2 * TAP_SLOP
        if (!isPushed || busyFingers(touch).length > 1) return
        parted.add(cloud)
        cloud.run(moveBy(side * 60, 0, 0.2))
        if (parted.size === 2) clears()
      })
    }
    leadsTo(l, car, ice)
    l.createResult(clears, 'spread')
    l.onRight = () => {
      l.sound('carHorn')
      n.driver.at(70, -88)
      n.says.at(-130, -78)
      n.driver.active = true
      n.driver.frame(1)
      wordsOf(n.says).text = '到啦！'
      l.playRightAction(l.root, v(30, -265))
    }
    // Once the road is free, touching the car starts it, too.
    car.on('up', () => l.isFinsh && startBtn())
    return { startBtn }

    function clears() {
      if (l.isEnd || isRunning || !cloud1.active) return
      isRunning = true
      n.hands.active = false
      cloud1.run(par(moveBy(-200, 0, 0.3), fadeOut(0.3)))
      cloud2.run(par(moveBy(200, 0, 0.3), fadeOut(0.3)))
      sun.run(forever(scaleTo(1.12, 0.3), scaleTo(1, 0.3)))
      for (const k of [0, 1, 2]) {
        l.after(0.4 + k * 0.5, () => {
          l.clickMusic()
          ice.run(par(scaleTo(0.85 - k * 0.2, 0.4), fadeTo(170 - k * 85, 0.4)))
        })
      }
      l.after(1.9, () => {
        n.driver.frame(1)
        wordsOf(n.says).text = '冰化了！'
        cloud1.active = false
        cloud2.active = false
        l.isFinsh = true
        isRunning = false
      })
    }

    function startBtn() {
      if (l.isEnd || isRunning) return
      isRunning = true
      l.clickMusic()
      // He sits in it.
      n.driver.active = false
      car.run(moveBy(l.isFinsh ? 440 : 170, 0, l.isFinsh ? 1 : 0.5))
      l.after(l.isFinsh ? 1 : 0.5, () => {
        if (l.isFinsh) return l.solve()
        // He gets out, for he is seen to speak.
        n.driver.active = true
        l.wrongOn(car)
      })
    }
  },
)
