import {
  bubble,
  ClickEvent,
  level,
  minds,
  person,
  pic,
  place,
  quipsAtTouch,
  scaleTo,
  starBurst,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  1354,
  ClickEvent,
  {
    title: '妈妈买年货钱没带够！',
    nodes: {
      shop: place('shop'),
      human1: person('mother', { pose: 'shrug', face: 'worried' }, -175, -150, 320, {
        frames: [{ pose: 'cheer', face: 'laugh' }],
      }),
      phone1: pic('phone-game', 68, -238, 92, { z: 1, area: [100, 110] }),
      human2: person('xiaoming', { pose: 'read', hold: 'nothing' }, 70, -195, 260, {
        frames: [{ pose: 'shrug', face: 'shock' }],
      }),
      '#goods': pic('gift-bag', 245, -250, 150),
      phone2: pic('phone-pay', -18, 45, 190, { hidden: true, scale: 0, z: 3 }),
      shining: starBurst(-18, 45),
      redPacket: pic('red-envelope', -235, -390, 100),
      wallet: pic('purse', -60, -390, 100),
      bat: pic('baseball-bat', 120, -390, 100),
      says: bubble('就差五块钱', -170, 90, { size: 28 }),
    },
    hint: '现在买东西，不一定要用现金。',
    answer: '把小明手里的手机拖走，交给妈妈扫码付钱。',
    caption: '小明：等等，我还没存档！',
    solve: (f, n) => f.drag(n.phone1, [230, -40]),
    fail: (f, n) => f.tap(n.wallet),
  },
  (l, n) => {
    minds(l, n.human2, '我是非卖品！')
    for (const node of [n.redPacket, n.wallet, n.bat]) l.prop(node)
    quipsAtTouch(l, n.redPacket, n.human1, '红包是空的！')
    quipsAtTouch(l, n.wallet, n.human1, '钱包也空了！')
    quipsAtTouch(l, n.bat, n.human1, '又不是打劫！')
    l.tapWrong(n.human1, n.human2)
    l.pullAway(n.phone1, 130, {
      missFree: true,
      taken: () => {
        l.isEnd = true
      },
      gone: pay,
    })
    l.bothWays(n.phone1, n.human1, pay)
    l.tapCounts(n.human1)

    function pay() {
      l.isEnd = true
      l.clickMusic()
      n.phone1.active = false
      n.phone2.active = true
      n.phone2.run(scaleTo(1, 0.3))
      l.at({
        0.3() {
          n.shining.active = true
          l.sound('flyin')
          n.human1.frame(1)
          n.human2.frame(1)
          wordsOf(n.says).text = '扫码，搞定！'
        },
        1: () => l.playRightAction(l.root, v(105, 45)),
      })
    }
  },
)
