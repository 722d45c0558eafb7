import {
  area,
  bubble,
  level,
  moveBy,
  noUse,
  onAnyGesture,
  par,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  scaleTo,
  turnBy,
  turnTo,
  wordsOf,
} from '../kit/index.ts'

export default level(
  928,
  SceneState,
  {
    title: '伐木叔被鱼刺卡住了！',
    nodes: {
      wood: place('forest'),
      bearNode2: pic('bear-one-arm', -70, -180, 240, { hidden: true }),
      manNode1: person('woodcutter', { pose: 'hug', face: 'pain' }, 95, -150, 310, { button: ['onClickMan'] }),
      manNode2: person('woodcutter', { pose: 'raise', face: 'laugh' }, 122, -150, 310, { hidden: true }),
      handNode: pic('bear-arm', -23, -188, 112, { anchor: [0.5, 0.82], angle: -150, hidden: true }),
      fishbone: pic('fish-bone', 95, -95, 100, { hidden: true, scale: 0 }),
      // The bear's raised paw hints that the bear could slap the man's back.
      bearNode1: pic('bear-one-arm', -235, -290, 240, {
        children: { '#arm': pic('bear-arm', 46, -8, 110, { anchor: [0.5, 0.82], angle: -150 }) },
      }),
      jarNode: pic('jar', 105, -385, 105, { button: ['onBtn', '1'] }),
      tweezersNode: pic('tweezers', 245, -380, 110),
      says: bubble('咳……咳咳！', 180, 95, { size: 30, wrong: '咽……不下！' }),
      beside: area(110, -150, 400, 330),
      rightNode: rightMark(-25, -360),
    },
    hint: '他缺一个拍背的。谁的手掌最有劲？',
    answer: '把熊拖到伐木叔身后，再点一下伐木叔，熊就会拍他的背。',
    caption: '伐木叔：真卡住了，还得找医生。',
    checks: { alsoSolves: n => [n.bearNode2] },
    solve(f, n) {
      if (n.bearNode1.active) f.drag(n.bearNode1, n.manNode1)
      f.tap(n.manNode1)
    },
    fail: (f, n) => f.tap(n.jarNode),
  },
  (l, n) => {
    const { manNode1: man, manNode2: relieved, bearNode1: bear1, handNode: paw, fishbone } = n
    let isUp = false
    l.setTouch(n.jarNode, [], { miss: 'home' })
    noUse(l, n.says, [[n.tweezersNode, '夹不到……']])
    const stand = {
      run() {
        l.clickMusic()
        isUp = true
        l.swap(bear1, n.bearNode2)
        paw.active = true
        wordsOf(n.says).text = '拍……拍我！'
      },
    }
    l.setTouch(
      bear1,
      [man, n.beside].map(on => ({ on, ...stand })),
    )
    l.tap(bear1, () => l.clickMusic())
    onAnyGesture(l, man)
    for (const node of [n.bearNode2, paw]) onAnyGesture(l, node, touch => man.click(touch))
    return {
      onClickMan() {
        l.clickMusic()
        if (l.isEnd || !isUp) return
        l.isEnd = true
        paw.run(turnTo(-165, 0.2))
        l.at({
          0.2() {
            l.sound('box')
            paw.angle = -85
            man.run(moveBy(0, -50, 0.1), moveBy(0, 50, 0.1))
          },
          0.4() {
            fishbone.active = true
            fishbone.run(par(scaleTo(1, 0.3), moveBy(175, -195, 0.3), turnBy(720, 0.3)))
          },
          0.7() {
            l.sound('laughSly')
            l.swap(man, relieved)
            paw.angle = -10
            relieved.run(l.hop(2))
            wordsOf(n.says).text = '舒服了！'
          },
          1.1: () => l.playRightAction(),
        })
      },
    }
  },
)
