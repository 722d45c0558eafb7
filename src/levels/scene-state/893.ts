import {
  area,
  box,
  bubble,
  level,
  onFloor,
  person,
  pic,
  place,
  points,
  rightMark,
  SceneState,
  type Touch,
  v,
  wordsOf,
} from '../kit/index.ts'

const START = [-255, -85, 85, 380]

export default level(
  893,
  SceneState,
  {
    title: '给公主穿上晚礼服！',
    nodes: {
      room: place('castle'),
      girlNode: person('princess', { pose: 'shrug', face: 'worried', clothes: 'pyjamas' }, 0, -110, 320, {
        frames: [
          { clothes: 'courier', wear: 'yellowCap', face: 'neutral' },
          { clothes: 'hero', face: 'bored' },
          { clothes: 'official', face: 'surprised' },
          { clothes: 'ballGown', pose: 'dance', face: 'laugh', wear: [] },
        ],
      }),
      '#rail': box(0, -310, 702, 10, { fill: '#b9743a' }),
      touchNode: area(0, -365, 702, 170, { children: { '#floor': onFloor(85) } }),
      skirtNode: (['courier-outfit', 'hero-suit', 'scholar-robe', 'ball-gown'] as const).map((art, i) =>
        pic(art, START[i]!, -375, 120, { z: 1, offstage: i === 3 }),
      ),
      says: bubble('舞会穿睡衣可不行', -180, 132, { size: 28 }),
      rightNode: rightMark(215, -100),
    },
    hint: '衣架很长，右边还有呢。',
    answer: '把衣架往左拖，右边还藏着一件礼服，把它拖给公主。',
    caption: '公主：睡衣其实最舒服。',
    solve(f, n) {
      if (n.skirtNode[3]!.x > 300) f.draw(n.touchNode, points('0,-440 -140,-440'))
      f.drag(n.skirtNode[3]!, n.girlNode)
    },
    fail: 'none',
  },
  (l, n) => {
    const outfits = n.skirtNode
    let worn = -1
    const hanger = (i: number, dx: number) => {
      const { x, y } = l.home(outfits[i]!)
      return v(Math.max(START[i]! - 140, Math.min(START[i]!, x + dx)), y)
    }
    n.touchNode.on('move', ({ dx }) => {
      if (l.isEnd) return
      outfits.forEach((node, i) => {
        l.setHome(node, hanger(i, dx))
        l.goHome(node, 0)
      })
    })
    // Dragging an outfit sideways moves the whole rail.
    const slide = ({ x, y, startX, startY }: Touch) => {
      if (Math.abs(y - startY) > 60) return
      outfits.forEach((node, i) => {
        l.setHome(node, hanger(i, x - startX))
        l.goHome(node, 0.2)
      })
    }
    outfits.forEach((node, i) => {
      l.setTouch(
        node,
        [
          {
            on: n.girlNode,
            run() {
              l.clickMusic()
              node.active = false
              // The hidden outfit goes back to its hanger, and moves along with the rail while the princess wears it.
              l.goHome(node, 0)
              const before = outfits[worn]
              if (before) {
                before.active = true
                before.at(n.girlNode.x, n.girlNode.y - 80)
                l.goHome(before, 0.5)
              }
              worn = i
              n.girlNode.frame(i + 1)
              if (i < 3) return
              l.isEnd = true
              l.sound('sparkle')
              wordsOf(n.says).text = '我穿这件好看吗？'
              l.after(0.5, () => l.playRightAction())
            },
          },
        ],
        { top: true, after: slide },
      )
    })
  },
)
