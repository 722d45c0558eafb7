import {
  area,
  bubble,
  level,
  liesOn,
  moveTo,
  OptionFlag,
  person,
  pic,
  place,
  sayAside,
  v,
  wait,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

/** x of the girl's two eyes. */
const eyes = [-62, 62]

export default level(
  107,
  OptionFlag,
  {
    title: '哦，我不想看到\n这肮脏的世界！',
    nodes: {
      street: place('street'),
      litter: [
        pic('waste-bin', -265, -250, 130, { angle: -78 }),
        pic('banana-peel', -135, -400, 100),
        pic('soda-can', -262, -375, 100, { angle: 80 }),
        pic('fish-bone', 255, -270, 110, { angle: 20 }),
      ],
      gril: person('moli', { pose: 'cold', face: 'teary' }, 0, -180, 440, {
        frames: [{ pose: 'hug', face: 'laugh' }],
      }),
      eye: area(0, -139, 150, 52),
      sigh: bubble('眼不见为净', 215, 60, { tail: -1, wrong: '我没乱扔！' }),
      money: pic('bank-note', 215, -390, 214),
    },
    hint: '有样东西，能让人眼里什么都看不见。',
    answer: '把钞票拖到她的眼睛上，两只眼都要遮住。',
    caption: '眼里只有钱，世界真干净！',
    solve: (f, n) => f.drag(n.money, [0, -139]),
    fail: (f, n) => f.tap(n.gril),
  },
  (l, n) => {
    const { money, eye } = n
    l.tapWrong(n.gril)
    l.staysCalm(n.gril)
    for (const node of n.litter)
      node.on('up', () => {
        if (!l.ignoresTouches) wiggle(node)
      })
    const cover = () => {
      money.run(moveTo(eye.x, eye.y + 28, 0.1))
      l.sound('gold_collectcoin')
      wordsOf(n.sigh).text = '真干净！'
      n.gril.frame(1)
      for (const node of [n.gril, money]) node.run(wait(0.1), l.hop(2, { height: 20, silent: true }))
      l.playRightAction(l.root, v(225, -355))
    }
    l.drag(money, {
      drop() {
        if (!liesOn(money, eye)) return
        const isBlind = eyes.every(x => money.contains(n.gril.parent!.toWorld(v(x, eye.y))))
        if (isBlind) cover()
        else sayAside(l, n.sigh, '还看得见！', 2.5)
      },
    })
    l.bothWays(money, n.gril, cover)
    l.tapCounts(n.gril)
  },
)
