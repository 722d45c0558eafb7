import { bubble, FinishFlag, forever, level, minds, moveTo, onAnyGesture, pic, place, scaleTo, v, wait } from '../kit/index.ts'

export default level(
  645,
  FinishFlag,
  {
    title: '请点击小牛！',
    nodes: {
      farm: place('farm'),
      bagArray: [pic('ox', -210, -90, 220, { scaleX: -1 }), pic('cow', 210, -90, 220)],
      heart: pic('red-heart', 0, 90, 110, {
        hidden: true,
        children: { '#more': [pic('red-heart', -85, 30, 52, { scale: 0 }), pic('red-heart', 85, 30, 52, { scale: 0 })] },
      }),
      calf: pic('calf', 0, -290, 170, { hidden: true, button: ['onBtn', '2'] }),
      says: bubble('她真好看……', -170, 62, { by: 'bagArray0', size: 30 }),
      moo: bubble('哞！', -185, -290, { by: 'calf', hidden: true }),
    },
    hint: '小牛还没出生呢。它的爸爸妈妈离得好远。',
    answer: '把公牛拖到奶牛身边，等小牛出现，再点它。',
    caption: '小牛：我刚来，怎么就要上班？',
    solve(f, n) {
      if (!n.calf.active) f.drag(n.bagArray[0], n.bagArray[1])
      f.wait(1)
      f.tap(n.calf)
    },
    fail: (f, n) => f.tap(n.bagArray[0]),
  },
  (l, n) => {
    const [ox, cow] = n.bagArray
    minds(l, cow, '我们早长大啦！')
    let hasMet = false
    l.needsFlag = false
    onAnyGesture(l, n.calf)
    const beat = (size: number) => forever(scaleTo(size * 0.9, 0.3), scaleTo(size, 0.3))
    n.bagArray.forEach((node, i) => {
      const other = n.bagArray[1 - i]!
      l.drag(node, {
        top: true,
        gate: () => !hasMet,
        move() {
          if (!node.meets(other)) return
          hasMet = true
          l.release(ox, cow)
          ox.run(moveTo(-110, -90, 0.2))
          cow.run(moveTo(110, -90, 0.2))
          l.sound('kiss')
          n.says.active = false
          n.heart.active = true
          n.heart.scale = 0
          n.heart.run(scaleTo(1, 0.2), beat(1))
          for (const [i, small] of n.heart.children.entries()) small.run(wait(0.6 + 0.3 * i), scaleTo(1, 0.2))
          for (const one of [ox, cow]) one.run(forever(l.pulse(0.95, { seconds: 0.6 })))
          l.after(0.6, () => {
            l.sound('cow')
            l.pop(n.calf, 0.2)
          })
        },
        drop: ({ tapped }) => tapped && l.wrongOn(node),
      })
    })
    l.onRight = () => {
      n.calf.run(l.hop(3, { seconds: 0.24, height: 40, silent: true }))
      l.say(n.moo)
      l.sound('cow')
      l.playRightAction(l.root, v(200, -300))
    }
  },
)
