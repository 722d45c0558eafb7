import {
  area,
  bubble,
  level,
  moveTo,
  onAnyGesture,
  person,
  pic,
  place,
  quips,
  rightMark,
  SceneState,
  sayAside,
  TAP_SLOP,
  turnTo,
  wait,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

const ABOVE = [-185, 95] as const

export default level(
  971,
  SceneState,
  {
    title: '小胖又在欺负人了，\n教训一下他！',
    nodes: {
      playground: place('playground'),
      victim: person('tiantian', { pose: 'cry' }, 50, -195, 240, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      bully: person('bully', { pose: 'point', face: 'evil' }, -180, -170, 290),
      struckKid: person('bully', { pose: 'hug', face: 'shock', wear: 'dirt' }, -180, -170, 290, { hidden: true }),
      cloud1: pic('ticklish-cloud', 215, 95, 210),
      cloud2: pic('storm-cloud', ...ABOVE, 230, { hidden: true }),
      touchNode: area(215, 95, 260, 150),
      dian: pic('lightning', ABOVE[0], 0, 130, { hidden: true }),
      duster: pic('feather-duster', 255, -260, 190),
      feather: pic('feather', 255, -180, 90, { opacity: 0, z: 3 }),
      hammer: pic('hammer', -20, -385, 100),
      bat: pic('baseball-bat', 120, -385, 110),
      says: bubble('不听话，就画你脸', 20, 0, { tail: 'left', size: 26, wrong: '你也要打人？' }),
      rightNode: rightMark(150, 110),
    },
    hint: '动手不对。让小胖头上的云打个喷嚏！',
    answer: '把云往左划到小胖头顶，再点两下鸡毛掸子给云挠痒痒。',
    caption: '云：阿嚏！对不起，没忍住。',
    solve(f, n) {
      if (n.cloud1.x > 0) f.swipe(n.touchNode, -120, 0)
      f.wait(0.5)
      f.tap(n.duster, 2)
      f.wait(5)
    },
    fail: (f, n) => f.tap(n.hammer),
  },
  (l, n) => {
    const { cloud1, cloud2: stormCloud, dian: lightning, feather, hammer, bat } = n
    let isOverBully = false
    let isTickled = false
    const comeOver = () => {
      isOverBully = true
      n.touchNode.active = false
      cloud1.run(moveTo(...ABOVE, 0.3))
    }
    for (const tool of [hammer, bat]) quips(l, tool, n.bully, '云又没惹你！', { onto: cloud1 })
    l.setTouch([hammer, bat], [], { miss: 'wrong' })
    l.drag(n.touchNode, {
      moves: false,
      gate: () => !isOverBully,
      grow: cloud1,
      drop({ from, to }) {
        if (from.x - to.x > 50) comeOver()
      },
    })
    l.bothWays(n.touchNode, n.bully, comeOver)
    n.bully.on('up', touch => {
      if (l.ignoresTouches || isOverBully) return
      if (cloud1.isUnder(touch)) comeOver()
    })
    // The duster need not be dragged to the cloud: two taps on it, or one stroke, tickle the cloud from afar.
    onAnyGesture(l, n.duster, touch => {
      const isStroke = touch.maxDistance > TAP_SLOP
      l.clickMusic()
      n.duster.run(l.shake(1, { seconds: 0.1 }))
      if (isStroke) wiggle(cloud1)
      // Tickling the bully makes him laugh, which hints that the cloud is ticklish, too.
      if (isStroke && n.bully.contains(touch)) sayAside(l, n.says, '哈哈，好痒！', 2)
      if (!isOverBully) return
      if (isTickled || isStroke) sneeze()
      isTickled = true
    })

    /** The tickled cloud sneezes, and its lightning strikes the bully. */
    function sneeze() {
      l.isEnd = true
      feather.opacity = 225
      const home = l.home(feather)
      const tickle = [moveTo(ABOVE[0] + 60, ABOVE[1] - 40, 0.4), turnTo(30, 0.1), turnTo(0, 0.1), turnTo(30, 0.1), turnTo(0, 0.1)]
      feather.run(...tickle, moveTo(home.x, home.y, 0), wait(0.2), ...tickle)
      l.at({
        0.4: () => cloud1.run(l.shake(3, { distance: 8, seconds: 0.1 })),
        1.4: () => cloud1.run(l.shake(3, { distance: 12, seconds: 0.1 })),
        1.9() {
          feather.active = false
          l.swap(cloud1, stormCloud)
          l.sound('sneeze')
          l.pop(stormCloud)
        },
        2.9() {
          lightning.active = true
          lightning.run(moveTo(ABOVE[0], -40, 0.2))
        },
        3.3() {
          l.sound('thunder')
          lightning.active = false
          l.swap(n.bully, n.struckKid)
          n.struckKid.run(l.pulse(1.1, { times: 3, seconds: 0.2 }))
          wordsOf(n.says).text = '我再也不敢了'
        },
        4.2() {
          n.victim.frame(1)
          l.playRightAction()
        },
      })
    }
  },
)
