import { bubble, level, moveBy, OptionFlag, onAnyGesture, pic, place, turnBy, tween, v, wordsOf } from '../kit/index.ts'

export default level(
  264,
  OptionFlag,
  {
    title: '谁最高？',
    nodes: {
      meadow: place('meadow'),
      rays: pic('light-rays', 240, 130, 300, { hidden: true }),
      sun: pic('sun-with-face', 240, 130, 150),
      tree: pic('apple-tree', -225, -165, 290),
      bird: pic('bird', -225, 17, 100, { breathes: true }),
      girraff: pic('giraffe', 120, -185, 340, { breathes: true }),
      elephane: pic('elephant', -95, -335, 190, { breathes: true }),
      boast: bubble('当然是我！', -45, 62, { by: 'girraff', tail: -1, wrong: '我也算矮？' }),
    },
    hint: '别光看地上，抬头再找找。',
    answer: '点天上的太阳，它比谁都高。',
    caption: '长颈鹿：我不服，它又没站在地上！',
    solve: (f, n) => f.tap(n.sun),
    fail: (f, n) => f.tap(n.girraff),
  },
  (l, n) => {
    l.rightPause = 1.5
    for (const decoy of [n.bird, n.elephane, n.tree, n.girraff]) {
      decoy.on('up', () => l.wrongOn(decoy))
    }
    onAnyGesture(l, n.sun, () => {
      l.sound('sparkle')
      n.rays.active = true
      n.rays.run(turnBy(360, 8))
      n.sun.run(l.pulse(1.25, { times: 3 }))
      wordsOf(n.boast).text = '好吧……'
      n.girraff.run(tween({ from: 0, to: -0.1 }, 0.4, droop => (n.girraff.visualStretch = droop)))
      n.boast.run(moveBy(0, -34, 0.4))
      l.playRightAction(l.root, v(95, 145))
    })
  },
)
