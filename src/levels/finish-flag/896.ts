import {
  area,
  bubble,
  call,
  FinishFlag,
  fadeOut,
  jumpBy,
  jumpTo,
  level,
  moveBy,
  par,
  pic,
  place,
  quipsAtTouch,
  scaleTo,
  turnBy,
  v,
  wait,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

export default level(
  896,
  FinishFlag,
  {
    title: '里面是谁在洗澡？',
    nodes: {
      room: place('bathroom'),
      man: pic('elephant', 60, -125, 240),
      bath: area(60, -110, 360, 320, { children: { curtain: pic('curtain-wide', 0, 0, 360) } }),
      cat: pic('cat', -245, -250, 165, { scaleX: -1 }),
      mouse: pic('mouse', -150, -385, 105),
      soap: pic('soap-bar', 60, -385, 105),
      towel: pic('towel', 245, -385, 120),
      words: bubble('啦啦啦～别偷看！', 60, 95, { by: '', tail: -1 }),
    },
    hint: '小猫什么时候会不顾一切冲进去？',
    answer: '把老鼠拖到浴帘上，小猫追进去，帘子就掉了。',
    caption: '大象洗澡，自带花洒。',
    solve: (f, n) => f.drag(n.mouse, n.bath),
    fail: (f, n) => f.drag(n.soap, n.bath),
  },
  (l, n) => {
    const { mouse, cat, man } = n
    l.items({ moves: [mouse, cat, n.soap, n.towel], fixed: [n.bath], unjudged: [mouse], right: mouse, goal: n.bath })
    quipsAtTouch(l, n.soap, man, '香皂我有！')
    quipsAtTouch(l, n.towel, man, '我还没洗完呢！')
    quipsAtTouch(l, cat, man, '喵什么喵？')
    l.tapCounts(n.bath)
    // The curtain does not open by hand, but touching it makes the cat hop: it would like to go in.
    n.bath.on('up', () => {
      if (l.ignoresTouches) return
      wiggle(n.curtain)
      cat.run(l.hop(1, { seconds: 0.24, height: 30, silent: true }))
    })
    l.onRight = () => {
      l.sound('cat')
      mouse.run(par(moveBy(0, 90, 0.3), turnBy(720, 0.4), scaleTo(0, 0.4)))
      cat.run(
        wait(0.4),
        par(jumpTo(-60, -215, 0.4, { height: 60, count: 3 }), scaleTo({ x: -0.85, y: 0.85 }, 0.4)),
        call(() => {
          l.sound('scream')
          n.curtain.run(par(moveBy(0, -260, 0.3), fadeOut(0.3)))
          wordsOf(n.words).text = '呀！我的浴帘！'
          n.words.run(moveBy(100, -65, 0.5))
          man.run(
            jumpBy(130, -60, 0.5, { height: 50, count: 3 }),
            wait(0.3),
            call(() => l.playRightAction(l.root, v(-90, -10))),
          )
        }),
      )
    }
  },
)
