import {
  bubble,
  fadeTo,
  flash,
  hide,
  level,
  moveBy,
  moveTo,
  overCard,
  par,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  turnBy,
  wantsTap,
  wiggle,
  wordsOf,
} from '../kit/index.ts'
export default level(
  872,
  SceneState,
  {
    title: '太热了，怎样才能凉快？',
    nodes: {
      shore: place('beach'),
      dusk: overCard('#33407a', { opacity: 0 }),
      moon: pic('crescent-moon', 235, 100, 130, { hidden: true }),
      sunNode: pic('sun-with-face', 235, 100, 190, { button: ['onBtn', '1'] }),
      boyNode: person('qiang', { pose: 'hips', face: 'smirk', clothes: 'hero' }, -190, -150, 290, {
        frames: [{ pose: 'throw', face: 'shout' }],
      }),
      girlNode: person('xiaomai', { pose: 'stand', face: 'dizzy' }, 120, -165, 270, {
        frames: [{ pose: 'cheer', face: 'laugh' }],
      }),
      waveNode: pic('energy-wave', 10, 20, 330, { angle: -27, hidden: true }),
      words: bubble('好热呀……', 45, 35, { size: 32, wrong: '快烤熟了！' }),
      offer: bubble('太阳归我管！', -190, 50, { size: 30 }),
      basinNode: pic('basin-full', -240, -382, 125),
      bottleNode: pic('water-bottle', 0, -378, 125, { children: { videoIcon: pic('video-mark', 34, 40, 46) } }),
      iceNode: pic('ice', 240, -380, 110),
      rightNode: rightMark(-30, 130),
    },
    checks: { alsoSolves: n => [n.offer] },
    hint: '今天，谁是穿着披风来的？点点他。',
    answer: '点一下穿披风的小男孩。',
    caption: '太阳：不用送，我自己会下山。',
    solve: (f, n) => f.tap(n.boyNode),
    fail: (f, n) => f.tap(n.sunNode),
  },
  (l, n) => {
    const { boyNode: boy, girlNode: girl, sunNode: sun, bottleNode: bottle } = n
    l.setTouch([n.basinNode, n.iceNode])
    l.setTouch(bottle, [], {
      after: l.video(bottle, () => {
        l.isEnd = true
        bottle.run(moveTo(girl.x, girl.y, 0.3), hide)
        l.after(0.3, coolDown)
        l.after(1.2, () => l.playRightAction())
      }),
    })
    for (const node of [boy, n.offer]) l.tap(node, help)
    // The boy can also be dragged to the sun, or the sun to him.
    l.setTouch(boy, [{ on: sun, run: help }])
    l.tapCounts(sun)
    wantsTap(l, sun, () => wiggle(boy))

    function help() {
      l.isEnd = true
      l.goHome(boy)
      l.clickMusic()
      n.offer.active = false
      // The beam passes where her words are.
      n.words.opacity = 0
      boy.frame(1)
      l.at({
        0.1() {
          l.sound('beam')
          flash(n.waveNode)
        },
        0.6() {
          boy.frame(0)
          sun.run(par(l.pulse(1.2, { times: 2, seconds: 0.2 }), moveBy(300, 300, 0.4), turnBy(720, 0.4)))
          n.dusk.run(fadeTo(110, 0.5))
          l.appear(n.moon, 0.6)
        },
        1: coolDown,
        1.7: () => l.playRightAction(),
      })
    }

    function coolDown() {
      girl.frame(1)
      girl.run(l.hop(2, { seconds: 0.4 }))
      wordsOf(n.words).text = '凉快啦！'
      n.words.opacity = 255
    }
  },
)
