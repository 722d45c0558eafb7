import {
  bubble,
  drawing,
  FinishFlag,
  forever,
  jumpBy,
  leadsTo,
  level,
  moveBy,
  moveTo,
  noUse,
  par,
  person,
  pic,
  picture,
  place,
  scaleTo,
  turnTo,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

export default level(
  654,
  FinishFlag,
  {
    title: '救救这个孩子！',
    nodes: {
      park: place('meadow', { ground: -8 }),
      // No flower grows out of the heap.
      '#grass': drawing([{ circle: [-297, -301, 28], fill: '#b3df93' }], 0, 0, [0, 0]),
      tree: pic('deciduous-tree', 200, 40, 330),
      bagArray: [
        pic('garden-spade', -60, -370, 130, { z: 1 }),
        pic('bone', -210, -220, 110, { hidden: true, z: 1 }),
        pic('sand-heap', -220, -300, 190, { frames: [picture('hole', 170)] }),
        person('kid', { pose: 'climb', face: 'cry' }, 200, 40, 170, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
        pic('dog', 0, -200, 200, { scaleX: -1 }),
      ],
      sound1: pic('sound-waves', 104, -150, 80, { scale: 0 }),
      says: bubble('别叫了，我下不来', -60, 160, { tail: 2, size: 30, wrong: '它叫得更起劲了！' }),
      item: pic('ladder', 260, -310, 130, { button: ['onBtn', '1'] }),
    },
    hint: '狗狗爱吃什么？土堆里好像埋着东西。',
    answer: '用铲子挖开左边的土堆，把骨头拖给狗狗。',
    caption: '它叫的是骨头，又不是你。',
    solve(f, n) {
      if (!n.bagArray[1].active) f.drag(n.bagArray[0], n.bagArray[2])
      f.wait(0.5)
      f.drag(n.bagArray[1], n.bagArray[4])
    },
    fail: (f, n) => f.tap(n.item),
  },
  (l, n) => {
    l.tapFree(n.bagArray[0], n.bagArray[1])
    const [spade, bone, heap, child, dog] = n.bagArray
    n.sound1.run(forever(par(moveBy(28, 28, 0.8), scaleTo(1, 0.3)), par(moveBy(-28, -28, 0), scaleTo(0, 0))))
    leadsTo(l, [heap, dog, child], spade)
    noUse(l, n.says, [[n.item, '狗守着，用不了！']])
    const dig = () => {
      spade.active = false
      heap.frame(1)
      l.sound('scrub')
      l.pop(bone, 0.1)
      bone.run(jumpBy(80, 70, 0.3, { height: 100 }))
      // Whoever taps them now means to dig on, or to give the dog the bone.
      l.tapFree(heap, dog)
      for (const node of [heap, dog, child]) l.tap(node, () => wiggle(bone))
    }
    l.bothWays(spade, heap, dig)
    l.bothWays(bone, dog, () => l.solve())
    l.tapWrong(heap, dog)
    l.tapCounts(heap, dog)
    // It is enough that the spade has touched the heap: after digging it is lifted out again and let go anywhere.
    let isIn = false
    l.drag(spade, {
      top: true,
      move() {
        if (spade.meets(heap)) isIn = true
      },
      drop({ nudged }) {
        l.clickMusic()
        if (!nudged && isIn) dig()
        isIn = false
      },
    })
    l.drag(bone, {
      top: true,
      drop({ nudged }) {
        l.clickMusic()
        if (!nudged && bone.meets(dog)) l.solve()
      },
    })
    l.onRight = () => {
      // It lies behind the dog's mouth.
      bone.z = 0
      bone.order = dog.order - 1
      bone.run(par(moveTo(dog.x + 82, dog.y + 8, 0.1), turnTo(45, 0.1)))
      n.sound1.active = false
      l.sound('dog')
      child.frame(1)
      child.run(moveTo(220, -152, 0.4))
      wordsOf(n.says).text = '谢谢骨头！'
      l.playRightAction(l.root, v(70, -330))
    }
  },
)
