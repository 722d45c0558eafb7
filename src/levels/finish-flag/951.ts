import {
  bubble,
  FinishFlag,
  forever,
  level,
  liesOn,
  minds,
  moveBy,
  person,
  pic,
  pickUp,
  place,
  quips,
  quipsAtTouch,
  scaleTo,
  v,
  wearOff,
  wordsOf,
} from '../kit/index.ts'

export default level(
  951,
  FinishFlag,
  {
    title: '女神想游泳，怎么办？',
    nodes: {
      winter: place('winter'),
      pond: pic('pond', 60, -190, 560),
      woman: person('goddess', { pose: 'swim', wear: 'goggles' }, -20, -130, 230, { hidden: true }),
      goddess: person('goddess', { pose: 'cold', face: 'pain' }, -235, -60, 270),
      ice: pic('iceberg', 70, -130, 330),
      bagArray: [
        pic('sun-with-face', 245, 125, 140, { z: 2 }),
        pic('hammer', -60, -385, 95, { z: 1 }),
        pic('camera', 80, -385, 95, { z: 1, children: { videoIcon: pic('video-mark', 34, 30, 42) } }),
      ],
      says: bubble('池子冻上了！', -170, 157, { size: 28 }),
    },
    hint: '冰怕什么？把它请下来，在冰上蹭一蹭。',
    answer: '按住太阳，在冰上来回蹭，直到冰全化掉。',
    caption: '太阳：冬天加班，记得给我加班费。',
    solve(f, n) {
      const [x, y] = [n.ice.x, n.ice.y]
      f.drag(n.bagArray[0], n.ice, ...Array.from({ length: 16 }, (_, i) => [x + (i % 2 ? 90 : -90), y] as const))
    },
    fail: (f, n) => f.drag(n.bagArray[0], n.goddess),
  },
  (l, n) => {
    minds(l, n.goddess, '只能溜冰了……')
    const { ice, woman } = n
    const [sun] = n.bagArray
    l.items({
      moves: n.bagArray,
      fixed: [n.goddess, ice],
      right: sun,
      video: { item: n.bagArray[2] },
      moved: node => node === sun && melt(3),
      finish(node) {
        if (node === sun) rest()
        l.forgive(node === sun && liesOn(sun, ice))
        return false
      },
    })
    quipsAtTouch(l, n.bagArray[1], n.goddess, '砸不动呀！')
    quips(l, sun, n.goddess, '好大的暖手宝！', { point: v(-205, 160) })
    pickUp(l, sun, ice)
    l.bothWays(sun, ice, rest)
    l.tapCounts(ice)
    function rest() {
      if (liesOn(sun, ice)) l.setHome(sun)
    }
    const melt = (step: number) => {
      if (!liesOn(sun, ice)) return
      if (!wearOff(ice, step)) return
      l.isFinsh = true
      if (!l.isHeld(sun)) l.solve()
    }
    // The ice also melts while the sun lies on it without being held.
    l.each(() => {
      if (!l.isEnd) melt(2)
    })
    l.onRight = () => {
      sun.active = false
      ice.active = false
      l.swap(n.goddess, woman)
      l.sound('water')
      woman.run(forever(scaleTo({ x: -1, y: 1 }, 0.1), moveBy(160, 0, 0.6), scaleTo(1, 0.1), moveBy(-160, 0, 0.6)))
      l.after(0.1, () => n.says.at(woman.x, 10))
      wordsOf(n.says).text = '水温刚刚好！'
      l.after(1.5, () => l.playRightAction(l.root, v(236, 120)))
    }
  },
)
