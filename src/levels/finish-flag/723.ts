import {
  bubble,
  FinishFlag,
  fadeTo,
  isAway,
  leadsTo,
  level,
  minds,
  moveTo,
  overCard,
  person,
  pic,
  picture,
  place,
  repeat,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  723,
  FinishFlag,
  {
    title: '想办法赶走狼人！',
    nodes: {
      wood: place('forest'),
      night: overCard('#17163f', { opacity: 165 }),
      bagArray: pic('full-moon', 150, 130, 150, { frames: [picture('sun-with-face', 170)] }),
      werewolf: pic('wolf-standing', 130, -180, 300),
      man: person('man', { pose: 'shrug', face: 'surprised' }, 130, -190, 300, { hidden: true }),
      girl: person('xiaohong', { pose: 'hug', face: 'shock' }, -215, -255, 270, { frames: [{ pose: 'cheer' }] }),
      says: bubble('月亮一圆他就变！', -150, -32, { tail: -1, size: 28 }),
      garlicBtn: pic('garlic', -20, -375, 110, { button: ['onBtn', '1'] }),
      boneBtn: pic('bone', 240, -385, 120, { button: ['onBtn', '1'] }),
    },
    hint: '没有圆月亮，狼人就变不成狼人。',
    answer: '把月亮拖出画面，天就亮了。',
    caption: '狼人：糟糕，上班要迟到了。',
    solve: (f, n) => f.swipe(n.bagArray, 420 - n.bagArray.x, 0),
    fail: (f, n) => f.tap(n.garlicBtn),
  },
  (l, n) => {
    const { night, werewolf, bagArray: moon } = n
    const home = l.home(moon)
    leadsTo(l, werewolf, moon)
    minds(l, n.girl, '他当夜宵吃！')
    l.drag(moon, {
      bounds: null,
      top: true,
      drop(drop) {
        l.clickMusic()
        // Cut off by the card's edge it is gone, whatever lies beneath it.
        const isPastEdge = Math.abs(moon.x) + moon.width / 2 > 351 || moon.y + moon.height / 2 >= 340
        // The moon may also leave the sky at the bottom.
        if (isPastEdge || isAway(l, moon, drop, { below: -250 })) l.solve()
        else if (moon.y < 40) l.goHome(moon, 0.2)
      },
    })
    l.onRight = () => {
      moon.at(-450, moon.y)
      moon.frame(1)
      l.sound('rooster')
      moon.run(moveTo(home.x, home.y, 0.4))
      night.run(fadeTo(0, 0.2))
      werewolf.run(repeat(4, fadeTo(150, 0.1), fadeTo(255, 0.1)))
      l.after(0.8, () => {
        l.swap(werewolf, n.man)
        n.girl.frame(1)
        wordsOf(n.says).text = '原来是邻居！'
        l.playRightAction(l.root, v(-18, -130))
      })
    }
  },
)
