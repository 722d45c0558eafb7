import {
  bubble,
  flyOff,
  forever,
  group,
  hide,
  level,
  minds,
  moveBy,
  moveTo,
  person,
  pic,
  place,
  pulledIn,
  rightMark,
  SceneState,
  scrollScene,
  wordsOf,
} from '../kit/index.ts'

/** How far the scene reaches beyond the card. */
const BEYOND = 187

export default level(
  876,
  SceneState,
  {
    title: '哪个英雄更厉害？',
    nodes: {
      content: group(0, 0, {
        children: {
          '#ground': place('battlefield'),
          '#beyond': group(702, 0, { children: { '#more': place('battlefield', { scaleX: -1 }) } }),
          rival: person('champion', { pose: 'push', face: 'pain' }, -215, -49, 320, {
            button: ['onBtn', '1'],
            frames: [{ pose: 'fall' }],
          }),
          rivalsWave: pic('energy-beam', -62, -82, 110, { button: ['onBtn', '1'] }),
          waveNode: pic('energy-wave', 165, -82, 420, { scaleX: -1 }),
          clash: pic('hit-flash', -15, -82, 130),
          championNode: person('baby', { pose: 'push', face: 'bored', clothes: 'hero', flip: true }, 462, -150, 190, {
            offstage: true,
          }),
          pacifier: bubble('就这？', 440, 10, { size: 32, tail: 1 }),
        },
      }),
      energyDrinkNode: pic('baby-bottle', 0, -365, 125, { children: { videoIcon: pic('video-mark', 40, 40, 46) } }),
      rightNode: rightMark(0, 110),
    },
    hint: '右边那道光好粗！是谁发出来的？',
    answer: '按住画面向左划，找到右边的小宝宝，点他一下。',
    caption: '有理不在声高，有力不在个高。',
    solve(f, n) {
      if (n.content.x > -BEYOND) f.swipe(n.content, -220, 0)
      f.tap(n.championNode)
    },
    fail: (f, n) => f.tap(n.rival),
  },
  (l, n) => {
    const { content, championNode: baby, rival, waveNode: wave, energyDrinkNode: milk } = n
    minds(l, rival, '我是来陪练的……')
    wave.run(forever(l.pulse(1.05)))
    scrollScene(l, content, BEYOND)
    const choose = () => {
      l.clickMusic()
      l.isEnd = true
      wordsOf(n.pacifier).text = '喝奶去！'
      // He can be tapped as soon as his hand is in sight.
      content.run(moveTo(-BEYOND, 0, 0.2))
      win()
      l.playRightAction()
    }
    l.tap(baby, choose)
    pulledIn(l, content, baby, choose)
    l.setTouch(milk, [], {
      after: l.video(milk, () => {
        l.isEnd = true
        content.run(moveTo(-BEYOND, 0, 0.3))
        milk.run(moveTo(baby.x - BEYOND, baby.y, 0.3), hide)
        l.after(0.5, win)
        l.after(1.3, () => l.playRightAction())
      }),
    })

    function win() {
      l.sound('beam')
      for (const gone of [n.clash, n.rivalsWave]) gone.active = false
      wave.run(moveBy(-1200, 0, 0.4))
      rival.frame(1)
      rival.run(flyOff(-500, 150))
      baby.run(l.hop(2, { seconds: 0.4, height: 30, silent: true }))
    }
  },
)
