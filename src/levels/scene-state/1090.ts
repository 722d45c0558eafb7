import {
  level,
  minds,
  moveBy,
  moveTo,
  onAnyGesture,
  person,
  pic,
  place,
  randomInt,
  replies,
  rightMark,
  SceneState,
  shuffled,
  tile,
} from '../kit/index.ts'

const words = [...'马踏燕天带一路奔腾一']
/** Indexes in `words` of the four tiles of the answer, in the order in which `mixed` lays them out. */
const wanted = [4, 5, 6, 9]
const slots = [-225, -110, 5, 120]
const [SLOT_Y, TILE_Y] = [-85, -245]

/** A random order that does not begin with a tile of the answer and has no two of them side by side. */
function mixed() {
  const others = shuffled(words.map((_, i) => i).filter(i => !wanted.includes(i)))
  const first = randomInt(0, 1)
  const behind = [first, first + 2, first + 3, first + 4]
  return others.flatMap((other, i) => [other, ...wanted.filter((_, k) => behind[k] === i)])
}

export default level(
  1090,
  SceneState,
  {
    title: '这幅画说的是什么？',
    nodes: {
      wall: place('plain-orange'),
      picture: pic('belt-and-road', -95, 95, 330),
      camel: pic('two-hump-camel', -215, 62, 64, { scaleX: -1, hidden: true }),
      boy: person('xiaoming', { pose: 'think' }, 224, 50, 225, { button: ['onBtn', '1'], frames: [{ pose: 'cheer' }] }),
      gridNode: slots.map(x => pic('word-slot', x, SLOT_Y, 108)),
      wordNode: words.map((word, i) => tile(word, -240 + (i % 5) * 120, TILE_Y - Math.floor(i / 5) * 122, [104, 104])),
      rightNode: rightMark(255, -125),
    },
    hint: '左边飘着什么？右边躺着什么？各有一个。',
    answer: '依次点“一”“带”“一”“路”四个字。',
    caption: '一条带子一条路，骆驼已经出发了。',
    solve(f, n) {
      f.wait(0.5)
      for (const word of n.wordNode) {
        if (word.y <= SLOT_Y - 50) continue
        f.tap(word)
        f.wait(0.2)
      }
      for (const i of [5, 4, 9, 6]) {
        f.tap(n.wordNode[i]!)
        f.wait(0.2)
      }
    },
    fail: (f, n) => f.tap(n.boy),
  },
  (l, n) => {
    const tiles = n.wordNode
    replies(l, n.boy, '我也在猜')
    minds(l, n.boy, '画都懵了！')
    const inSlots: ((typeof tiles)[number] | null)[] = slots.map(() => null)
    const places = tiles.map(node => node.pos)
    mixed().forEach((i, index) => {
      tiles[i]!.pos = places[index]!
      l.setHome(tiles[i]!)
    })

    for (const node of tiles) {
      onAnyGesture(l, node, touch => {
        const held = inSlots.indexOf(node)
        l.isPlaying = true
        l.after(0.1, () => {
          l.isPlaying = false
        })
        if (held >= 0) {
          inSlots[held] = null
          return l.goHome(node)
        }
        l.clickMusic()
        const aim = n.gridNode.findIndex(slot => slot.contains(touch))
        const free = inSlots[aim] === null ? aim : inSlots.indexOf(null)
        inSlots[free] = node
        node.run(moveTo(slots[free]!, SLOT_Y, 0.1))
        if (!inSlots.includes(null)) l.after(0.1, judge)
      })
    }
    function judge() {
      const read = inSlots.map(one => words[tiles.indexOf(one!)]).join('')
      if (read === '一带一路') return setOut()
      l.isPlaying = true
      l.playWrongAction()
      for (const one of inSlots) l.goHome(one!)
      l.after(0.1, () => {
        inSlots.fill(null)
        l.isPlaying = false
      })
    }
    function setOut() {
      l.isEnd = true
      n.boy.frame(1)
      n.boy.run(l.hop(2, { seconds: 0.3, height: 30, silent: true }))
      l.sound('fanfare')
      n.camel.active = true
      n.camel.run(moveBy(150, -4, 2))
      l.after(0.8, () => l.playRightAction())
    }
  },
)
