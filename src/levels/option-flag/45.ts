import {
  bubble,
  level,
  liesOn,
  moveTo,
  type Node,
  OptionFlag,
  par,
  person,
  pic,
  place,
  scaleTo,
  shelf,
  standing,
  turnBy,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  45,
  OptionFlag,
  {
    title: '把所有的东西都放进箱子！',
    nodes: {
      room: place('bedroom'),
      boxNode: pic('box-open', 0, -250, 260),
      closedBox: pic('box-closed', 0, -264, 205, { hidden: true }),
      boy: person('xiaoming', { pose: 'think', face: 'sad' }, -222, -250, 260, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      says: bubble('一样都别落下！', -190, -64, { tail: -1, size: 30 }),
      '#shelves': [shelf(-230, 25, 190), shelf(230, 25, 190)],
      apple: standing('red-apple', -230, 25, 120),
      plate: standing('plate', 230, 25, 150),
      snail: pic('snail', 235, -110, 120),
      leaf: pic('fallen-leaf', 20, 60, 120),
    },
    hint: '“所有”的东西，连题目也算一样。',
    answer: '把苹果、盘子、蜗牛、树叶都拖进箱子，最后把题目也拖进去。',
    caption: '题目都收走了，考试只好取消。',
    solve(f, n) {
      const others = [n.apple, n.plate, n.snail, n.leaf].sort((a, b) => b.order - a.order)
      for (const item of [n.apple.parent!.part('title'), ...others]) {
        if (!item.active) continue
        f.drag(item, [0, -215])
        f.wait(0.7)
      }
    },
    fail: 'none',
  },
  (l, n) => {
    const { boxNode: boxOpen } = n
    const items = [n.apple, n.plate, n.snail, n.leaf, l.root.part('title')]
    const packed = new Set<Node>()
    // An item that is let go above the box falls into it.
    const isAbove = ({ x, y }: Node) => Math.abs(x - boxOpen.x) < 110 && y > boxOpen.y && y < boxOpen.y + 240
    const isIn = (item: Node) => liesOn(item, boxOpen) || isAbove(item)
    for (const item of items) l.bothWays(item, boxOpen, () => pack(item))
    l.drag(items, {
      top: true,
      drop() {
        for (const item of items) if (!packed.has(item) && isIn(item)) pack(item)
      },
    })

    function pack(item: Node) {
      packed.add(item)
      l.sound('box')
      // Into its opening, which lies above its middle.
      item.run(par(moveTo(boxOpen.x, boxOpen.y + 35, 0.5), turnBy(360, 0.5), scaleTo(0.01, 0.5)))
      l.after(0.5, () => {
        item.active = false
        if (items.some(node => node.active)) return
        l.swap(boxOpen, n.closedBox)
        n.boy.frame(1)
        // Raised hands need more room.
        n.boy.x += 14
        wordsOf(n.says).text = '放学啦！'
        l.playRightAction(l.root, v(220, -180))
      })
    }
  },
)
