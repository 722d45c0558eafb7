import { bubble, drawing, FinishFlag, level, person, pic, place, v, wordsOf } from '../kit/index.ts'

export default level(
  715,
  FinishFlag,
  {
    title: '哪一条鱼不会游泳？',
    nodes: {
      temple: place('meadow', { ground: 165, scaleX: 1.2 }),
      '#pond': drawing(
        [{ path: 'M-330 90C-330 -60 -120 -160 60 -150S340 -60 330 80 200 260 0 260 -330 220 -330 90Z', fill: '#8fd6f5' }],
        0,
        0,
        [660, 420],
      ),
      options: [
        pic('fish', -205, 20, 150, { button: ['onBtn', '1'] }),
        pic('tropical-fish', 25, 40, 150, { button: ['onBtn', '1'] }),
        pic('blowfish', -190, -180, 150, { button: ['onBtn', '1'] }),
        pic('wooden-fish', 45, -175, 170, { button: ['onBtn', '2'] }),
        pic('shark', 235, -70, 170, { button: ['onBtn', '1'] }),
      ],
      monk: person('monk', { pose: 'pray', face: 'closed' }, 240, -300, 210, { frames: [{ pose: 'shrug', face: 'smile' }] }),
      says: bubble('笃、笃、笃……', 20, -387, { tail: 'right', size: 30, wrong: '施主，它会游！' }),
    },
    hint: '名字里有鱼，不一定是鱼。',
    answer: '点棕色的木鱼。它是敲的，不会游泳。',
    caption: '木鱼：我只会念经。',
    solve: (f, n) => f.tap(n.options[3]),
    fail: (f, n) => f.tap(n.options[0]),
  },
  (l, n) => {
    l.needsFlag = false
    l.onRight = target => {
      l.clickMusic()
      n.options[3].run(l.pulse())
      n.monk.frame(1)
      l.sound('knock')
      wordsOf(n.says).text = '那是我的！'
      l.playRightAction(target, v(25, -100))
    }
  },
)
