import { bubble, FinishFlag, forever, level, moveBy, person, pic, place, scaleTo, thingsUnder, v, wordsOf } from '../kit/index.ts'

export default level(
  388,
  FinishFlag,
  {
    title: '找到最大的鱼。',
    nodes: {
      sea: place('underwater'),
      bagArray: [
        pic('fish', -230, 110, 90),
        pic('tropical-fish', 210, 90, 120),
        pic('blowfish', -90, -145, 150),
        pic('shark', 130, -130, 190),
      ],
      diver: person('diver', { pose: 'think' }, -245, -330, 200, { frames: [{ pose: 'hug', face: 'shock' }] }),
      says: bubble('好饿……', 45, 0, { by: 'bagArray3', size: 32, width: 208, wrong: '饿得冒泡！' }),
    },
    hint: '大鱼是怎么长大的？',
    answer: '让大鱼吃掉小鱼：把鱼一条一条拖到一起，只剩最大的那条。',
    caption: '大鱼吃小鱼，吃到最后没朋友。',
    solve(f, n) {
      for (const fish of n.bagArray.slice(0, 3)) if (fish.active) f.drag(fish, [n.bagArray[3].x, n.bagArray[3].y])
    },
    fail: (f, n) => f.tap(n.bagArray[3]),
  },
  (l, n) => {
    const fish = n.bagArray
    for (const node of fish) node.run(forever(moveBy(0, 10, 0.8), moveBy(0, -10, 0.8)))
    for (const node of fish) {
      l.drag(node, {
        top: true,
        move() {
          const [other] = thingsUnder(node, fish)
          if (!other || !node.active) return
          const [eater, eaten] = fish.indexOf(node) > fish.indexOf(other) ? [node, other] : [other, node]
          eaten.active = false
          eater.run(scaleTo(eater.scaleX + 0.12, 0.2))
          l.sound('gulp')
          if (fish.filter(other => other.active).length === 1) l.solve(eater)
        },
        drop({ tapped }) {
          if (tapped) l.wrongOn(node)
        },
      })
    }
    l.onRight = ({ x, y }) => {
      n.diver.frame(1)
      wordsOf(n.says).text = '嗝！最大！'
      n.says.y += 40
      l.sound('burp')
      l.playRightAction(l.root, v(x > 0 ? x - 190 : x + 190, y - 45))
    }
  },
)
