import {
  bubble,
  drawing,
  level,
  moveBy,
  onFloor,
  person,
  pic,
  place,
  points,
  rightMark,
  SceneState,
  type Shape,
  swipe,
  wiggle,
} from '../kit/index.ts'

/** The ground as a hill with a grassy top; points count from its middle. */
const hill: Shape[] = [
  { box: [-351, -570, 702, 730], round: 40, fill: '#c98a4b' },
  { box: [-351, 110, 702, 60], round: 30, fill: '#7cc46a' },
  { oval: [-230, 20, 26, 16], fill: '#a96f3a' },
  { oval: [-90, -70, 20, 13], fill: '#a96f3a' },
  { oval: [70, 50, 18, 12], fill: '#a96f3a' },
]

export default level(
  757,
  SceneState,
  {
    title: '把萝卜拔出来！',
    nodes: {
      farm: place('farm'),
      rabbit: pic('rabbit', 95, -250, 150, { offstage: true }),
      radish: pic('white-radish', 0, -150, 260),
      groundNode: drawing(hill, 0, -310, [702, 330], { children: { '#floor': onFloor(165), '#worm': pic('worm', 215, 45, 80) } }),
      manNode: person('farmer', { pose: 'pull' }, -170, -70, 260, {
        frames: [
          { pose: 'fall', face: 'shock' },
          { pose: 'sit', face: 'dizzy' },
        ],
        children: {
          rope: drawing([{ line: points('0,-34 66,-25 168,-14'), stroke: '#c79a5b', width: 9 }], 0, 0, [0, 0]),
          videoIcon: pic('video-mark', 60, 90, 46),
        },
      }),
      words: bubble('拔不动呀！', -190, 110, { wrong: '不是拔我！' }),
      claim: bubble('我先咬到的！', 190, -120, { size: 30, tail: -1, hidden: true }),
      rightNode: rightMark(0, 60),
    },
    hint: '萝卜不肯上来，那就让地……',
    answer: '按住萝卜下面的土地，向下一划。',
    caption: '原来是有人在下面拔河。',
    solve: (f, n) => f.swipe(n.groundNode, -20, -80),
    fail: (f, n) => f.drag(n.manNode, [0, 0]),
  },
  (l, n) => {
    const { manNode: man, groundNode: ground } = n
    // Any stroke downwards counts, even a short or slanting one.
    swipe(l, ground, 2, direction => {
      if (direction !== 'down') return
      l.isEnd = true
      sink(0.2)
      man.run(moveBy(30, -136, 0.3))
      l.after(0.7, () => l.playRightAction())
    })
    // Pulling at the radish does not help, but makes the ground give way, which is the hint.
    n.radish.on('up', () => {
      if (l.isEnd) return
      l.sound('stone')
      wiggle(n.radish, 5)
      ground.run(moveBy(0, -18, 0.1), moveBy(0, 18, 0.25))
    })
    l.root.every(3, () => l.isEnd || ground.run(moveBy(0, -10, 0.08), moveBy(0, 10, 0.2)))
    l.setTouch(man, [], {
      after: l.video(man, () => {
        l.isEnd = true
        man.run(l.hop(2), moveBy(30, -136, 1))
        l.after(0.4, () => sink(1))
        l.after(1.4, () => l.playRightAction())
      }),
    })

    function sink(seconds: number) {
      l.sound('stone')
      ground.run(moveBy(0, -136, seconds))
      n.words.active = false
      n.rope.active = false
      l.after(seconds, () => {
        man.frame(1)
        l.after(0.4, () => {
          man.frame(2)
          man.x -= 25
        })
        l.say(n.claim)
      })
    }
  },
)
