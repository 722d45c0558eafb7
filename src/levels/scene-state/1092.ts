import { area, bubble, group, level, pic, pictureSize, place, placeBelow, rightMark, SceneState } from '../kit/index.ts'

const animals = [
  ['elephant', 205, -210, 190],
  ['rabbit', -215, -60, 130],
  ['giraffe', 30, 40, 210],
  ['hedgehog', -190, -320, 130],
] as const
const NEAR = 60
const start = { x: 0, y: -320 }
/** All animals stand on it. */
const GROUND = { ground: -50 }

export default level(
  1092,
  SceneState,
  {
    title: '这是谁的影子？\n把它找出来！',
    nodes: {
      night: place('forest-night', GROUND),
      day: place('forest', { ...GROUND, hidden: true }),
      manNode: animals.map(([art, x, y, size]) => pic(art, x, y, size, { hidden: true })),
      rims: animals.map(([art, , , size], i) => pic(art, start.x, start.y, size * 1.08, { hidden: i > 0, tint: '#1c1b38' })),
      maskNode: animals.map(([art, , , size], i) =>
        area(start.x, start.y, ...pictureSize(art, size), {
          hidden: i > 0,
          mask: { art },
          children: {
            '#seen': group(-start.x, -start.y, {
              children: {
                '#day': place('forest', GROUND),
                '#below': placeBelow('forest'),
                '#all': animals.map(([one, x, y, big]) => pic(one, x, y, big)),
              },
            }),
          },
        }),
      ),
      says: bubble('找到我啦！', 228, -78, { by: 'manNode0', hidden: true }),
      rightNode: rightMark(0, -250),
    },
    hint: '影子像一扇小窗，透过它能看见白天的森林。',
    answer: '拖着影子找，让它正好盖住一样形状的动物。四个都要找到。',
    caption: '天亮了，影子都回家了。',
    solve(f, n) {
      n.maskNode.forEach((window, i) => {
        if (window.active) f.drag(window, n.manNode[i]!)
      })
    },
    fail: 'none',
  },
  (l, n) => {
    const { manNode: found, maskNode: windows } = n
    windows.forEach((window, i) => {
      l.drag(window, {
        move() {
          window.children[0]!.at(-window.x, -window.y)
          n.rims[i]!.pos = window.pos
        },
        drop() {
          const node = found[i]!
          if (Math.abs(window.x - node.x) >= NEAR || Math.abs(window.y - node.y) >= NEAR) return
          l.sound('pop')
          l.swap(window, node)
          n.rims[i]!.active = false
          const next = windows[i + 1]
          if (!next) return dawn()
          next.active = true
          n.rims[i + 1]!.active = true
        },
      })
    })
    function dawn() {
      l.isEnd = true
      l.sound('rooster')
      l.appear(n.day, 0.6)
      for (const node of found) node.run(l.hop(3, { seconds: 0.3, height: 25, silent: true }))
      l.after(0.9, () => l.say(n.says))
      l.after(1, () => l.playRightAction())
    }
  },
)
