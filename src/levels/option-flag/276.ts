import {
  area,
  bubble,
  denies,
  drawing,
  isGivenTo,
  level,
  liesOn,
  minds,
  moveBy,
  OptionFlag,
  pic,
  place,
  quips,
  repeat,
  replies,
  thingsUnder,
  v,
  wiggle,
} from '../kit/index.ts'

const sheep = (x: number, y: number) => pic('sheep', x, y, 165)

export default level(
  276,
  OptionFlag,
  {
    title: '找到羊群中的狼！',
    nodes: {
      ground: place('meadow'),
      '#hill': drawing(
        [
          { path: 'M-351,-55 Q-60,-135 351,-65 V450 H-351Z', fill: '#c8eaae' },
          { path: 'M-351,130 Q60,50 351,140 V450 H-351Z', fill: '#b3df93' },
        ],
        0,
        0,
        [702, 500],
      ),
      flock: [sheep(-230, 20), sheep(225, 5), sheep(-120, -115), sheep(110, -130), sheep(-235, -235), sheep(235, -245)],
      waterSheep: pic('sheep-drooling', 0, 35, 165),
      targetSheep: sheep(0, 35),
      targetNode1: area(0, 35, 90, 80),
      wolf: pic('wolf-standing', 0, 55, 210, { hidden: true }),
      words: bubble('不装了，开饭！', 195, 175, { hidden: true, by: 'wolf', size: 30 }),
      grass1: pic('grass-tuft', -250, -385, 115),
      pork: pic('pork', -85, -380, 125),
      rock: pic('rock', 85, -385, 110),
      grass2: pic('grass-tuft', 250, -385, 115),
    },
    hint: '羊不馋肉。谁见了肉会流口水？',
    answer: '拿着猪肉在羊群里转一圈，停在流口水的那只身上，松手。',
    caption: '披着羊皮，管不住嘴。',
    solve: (f, n) => f.drag(n.pork, n.targetNode1),
    fail: (f, n) => f.tap(n.flock[0]),
  },
  (l, n) => {
    const { pork, targetSheep, waterSheep, wolf } = n
    let isEating = false
    let isKnown = false
    l.rightPause = 1
    for (const node of n.flock) {
      l.tapWrong(node)
      replies(l, node, '咩？我姓羊！')
      quips(l, n.pork, node, '咩？我姓羊！')
    }
    minds(l, n.flock[3], '咩，吃饱啦！')
    // Once the meat has made the wolf drool, a tap on the sheep that he pretends to be is right, too.
    l.tap(targetSheep, () => isKnown && unmask())
    denies(l, targetSheep, '咩——')
    for (const prop of [n.grass1, n.grass2, n.rock]) {
      l.drag(prop, {
        top: true,
        drop() {
          l.after(0.1, () => l.isEnd || l.wrongOn(prop))
          l.goHome(prop, 0.3)
        },
      })
    }
    l.drag(pork, {
      top: true,
      move() {
        isEating = liesOn(pork, waterSheep)
        isKnown ||= isEating
        targetSheep.active = !isEating
      },
      drop() {
        if (isEating) return unmask()
        // Giving the meat to a sheep is wrong, also to one on the way to the wolf.
        l.forgive(false)
        for (const node of thingsUnder(pork, n.flock)) {
          wiggle(node)
          if (isGivenTo(l, pork, node)) l.wrongOn(node)
        }
        l.goHome(pork, 0.3)
      },
    })
    l.bothWays(pork, targetSheep, unmask)

    function unmask() {
      l.isEnd = true
      l.sound('wolf')
      pork.active = false
      targetSheep.active = false
      l.swap(waterSheep, wolf)
      wolf.run(l.hop(3, { seconds: 0.3 }))
      l.say(n.words)
      for (const node of n.flock)
        node.run(repeat(3, moveBy(Math.sign(node.x) * 6, 24, 0.1), moveBy(Math.sign(node.x) * 6, -24, 0.1)))
      l.after(1, () => l.playRightAction(l.root, v(-128, 125)))
    }
  },
)
