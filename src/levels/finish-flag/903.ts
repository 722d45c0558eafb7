import {
  area,
  bubble,
  call,
  distanceFromHome,
  FinishFlag,
  fadeTo,
  level,
  liesOn,
  minds,
  moveBy,
  moveTo,
  NUDGE,
  par,
  person,
  pic,
  place,
  scaleTo,
  text,
  turnTo,
  v,
  wait,
  wantsPull,
  weighingScale,
} from '../kit/index.ts'

export default level(
  903,
  FinishFlag,
  {
    title: '帮她称出真正的体重！',
    nodes: {
      room: place('hospital'),
      scale: weighingScale(0, -370, 220, 50),
      figure: area(0, -150, 150, 300, {
        children: { woman: person('lady', { pose: 'stand', face: 'worried' }, 0, 0, 340, { frames: [{ face: 'laugh' }] }) },
      }),
      // A finger close beside the coat means the coat and not the woman who wears it.
      coat: pic('winter-coat', 0, -210, 210, { area: [234, 234] }),
      lighter: text('-1kg', -190, -90, 76, { colour: '#2fc46a', outline: '#fffdf5', opacity: 0, z: 10 }),
      relief: bubble('轻松多啦！', 60, 70, { by: 'woman', hidden: true }),
      rope: pic('skipping-rope', -245, -375, 130),
      apple: pic('red-apple', 245, -375, 110),
    },
    hint: '称体重之前，先脱什么？',
    answer: '把她身上厚厚的大衣拖开。',
    caption: '多出来的一公斤，原来是大衣。',
    solve: (f, n) => f.drag(n.coat, [240, -30]),
    fail: (f, n) => f.tap(n.apple),
  },
  (l, n) => {
    wantsPull(l, n.coat)
    minds(l, n.woman, '喝水都长肉！')
    l.tapWrong(n.figure)
    l.drag(n.coat, {
      top: true,
      grow: n.figure,
      drop() {
        l.clickMusic()
        if (distanceFromHome(l, n.coat) > NUDGE) l.solve()
        else l.goHome(n.coat)
      },
    })
    for (const item of [n.rope, n.apple]) {
      l.drag(item, {
        top: true,
        drop({ tapped }) {
          l.clickMusic()
          if (tapped || liesOn(item, n.figure)) l.wrongOn(item)
          l.goHome(item, 0.2)
        },
      })
    }
    l.onRight = () => {
      n.woman.frame(1)
      l.say(n.relief)
      l.sound('movra_dasp_right_ding')
      n.point.run(turnTo(10, 0.5))
      // It lies on the floor, on the side where it was let go.
      const side = n.coat.x < 0 ? -1 : 1
      n.coat.run(par(moveTo(238 * side, -250, 0.3), turnTo(80 * side, 0.3), scaleTo({ x: 0.7, y: 0.85 }, 0.3)))
      n.lighter.run(
        par(fadeTo(255, 0.1), moveBy(0, 100, 0.5)),
        wait(0.3),
        fadeTo(0, 0.1),
        call(() => l.playRightAction(l.root, v(-190, -60))),
      )
    }
  },
)
