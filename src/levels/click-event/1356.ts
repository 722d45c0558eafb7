import {
  bubble,
  ClickEvent,
  level,
  minds,
  moveTo,
  type Node,
  par,
  person,
  pic,
  place,
  quipsAtTouch,
  randomInt,
  scaleTo,
  table,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

export default level(
  1356,
  ClickEvent,
  {
    title: '帮助小明吃到\n带硬币的饺子！',
    nodes: {
      room: place('new-year'),
      human1: person('xiaoming', { pose: 'sit', face: 'happy' }, 0, -125, 310, {
        frames: [
          { pose: 'sit', face: 'full' },
          { pose: 'sit', face: 'sad' },
          { pose: 'cheer', face: 'laugh' },
        ],
      }),
      '#table': table(0, -320, 690, 110),
      dish: pic('plate', 0, -293, 490),
      dumplings: [-176, -88, 0, 88, 176].map((x, i) => pic('jiaozi', x, i % 2 ? -268 : -297, 102, { z: 1 })),
      coin: pic('gold-coin', 0, -110, 90, { hidden: true, z: 2 }),
      magnet: pic('magnet', -290, -270, 100),
      chopsticks: pic('chopsticks', 292, -266, 110),
      dialog: bubble('我要吃到财气饺子！', -165, 90, { size: 26, by: 'human1' }),
    },
    hint: '里面是枚金币，磁铁吸不动。哪个有？一个个尝！',
    answer: '把饺子一个一个喂给小明，总有一个里面有硬币。',
    caption: '小明：先吃五个，再说运气。',
    solve(f, n) {
      f.wait(3)
      for (const node of n.dumplings) {
        if (!node.active || n.coin.active) continue
        f.drag(node, n.human1)
        f.wait(2.8)
      }
    },
    fail: (f, n) => f.drag(n.magnet, n.human1),
  },
  (l, n) => {
    const { human1: boy, coin, dialog } = n
    const wish = wordsOf(dialog).text
    const lucky = randomInt(0, n.dumplings.length - 1)
    const given = new Set<Node>()
    let isEating = false
    // While he chews, the dumpling in his mouth may be the right one.
    l.tap(boy, () => isEating || l.wrongOn(boy))
    minds(l, boy, '我又不是饺子！')
    for (const node of [n.magnet, n.chopsticks]) {
      l.prop(node, { gate: () => !isEating })
      // Magnet and chopsticks are of no use: touching them makes the dumplings wiggle instead.
      node.on('up', () => {
        if (!isEating && !l.ignoresTouches) for (const dumpling of n.dumplings) wiggle(dumpling)
      })
    }
    quipsAtTouch(l, n.magnet, boy, '我要吃，不要吸！')
    quipsAtTouch(l, n.chopsticks, boy, '太滑，夹不住！')
    n.dumplings.forEach((node, i) => {
      l.prop(node, { onto: boy, grabSound: true, gate: () => !given.has(node), done: give })
      l.tap(node, give)
      // A dumpling that is given while the boy still chews waits for its turn.
      function give() {
        if (given.has(node)) return
        given.add(node)
        taste()
      }
      function taste() {
        if (l.isEnd) l.goHome(node)
        else if (isEating) l.after(0.1, taste)
        else eat()
      }
      function eat() {
        isEating = true
        node.run(par(moveTo(boy.x, boy.y - 30, 0.2), scaleTo(0, 0.3)))
        l.at({
          0.3() {
            node.active = false
            boy.frame(1)
            wordsOf(dialog).text = '嚼，嚼，嚼……'
            l.sound('eat')
          },
          1.3() {
            if (i !== lucky) {
              boy.frame(2)
              wordsOf(dialog).text = '不是这个！'
              l.sound('uhOh')
              return l.after(0.9, () => {
                boy.frame(0)
                wordsOf(dialog).text = wish
                isEating = false
              })
            }
            l.isEnd = true
            coin.active = true
            coin.run(moveTo(118, 5, 0.3))
            l.sound('coinDrop')
            boy.frame(3)
            wordsOf(dialog).text = '我吃到硬币了！'
            l.after(0.3, () => l.sound('yeah'))
            l.after(0.8, () => l.playRightAction(l.root, v(230, -20)))
          },
        })
      }
    })
    l.tapCounts(boy)
  },
)
