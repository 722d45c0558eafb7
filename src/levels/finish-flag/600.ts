import { area, bubble, FinishFlag, jumpBy, level, moveTo, pic, place, v, wantsTap, wiggle } from '../kit/index.ts'

/** Height from which on the banana lies on the far side of the road. */
const ACROSS = -130

export default level(
  600,
  FinishFlag,
  {
    title: '帮助猴子过马路！',
    nodes: {
      road: place('crossing'),
      bagArray: [
        pic('banana', -60, -385, 110, { z: 2 }),
        pic('monkey', -230, -345, 170, { z: 1 }),
        pic('automobile', 0, -185, 170),
        pic('bus', 215, -205, 190),
        pic('palm-tree', 250, -26, 230),
      ],
      /** The visible parts of car and bus, whose pictures are square. */
      traffic: [area(0, -204, 150, 100), area(216, -225, 168, 130)],
      says: bubble('车太多，不敢走', -205, -205, { by: 'bagArray1', tail: -1, size: 26, wrong: '吓死猴了！' }),
    },
    hint: '它怕车，可是有样东西能让它什么都不怕。',
    answer: '把香蕉拖到马路对面的树下，猴子自己就跳过去了。',
    caption: '过马路请走斑马线，猴子除外。',
    solve: (f, n) => f.drag(n.bagArray[0], n.bagArray[4]),
    fail: (f, n) => f.drag(n.bagArray[0], n.bagArray[2]),
  },
  (l, n) => {
    const [banana, monkey, car, bus, tree] = n.bagArray
    l.tapFree(banana, car)
    l.bothWays(banana, tree)
    l.tapCounts(tree)
    /** The monkey goes to where the banana was, and no farther. */
    const looksForIt = () => {
      const { x, y } = l.home(banana)
      monkey.run(moveTo(x, y + 40, 0.3))
      // The monkey's speech bubble keeps clear of the car, on which the banana may lie now.
      n.says.run(moveTo(-212, -225, 0.3))
    }
    wantsTap(l, monkey, () => wiggle(banana))
    l.items({
      moves: [banana],
      fixed: [monkey, car, bus, tree],
      onto: [...n.traffic, tree],
      top: false,
      stays: true,
      right: banana,
      finish(_, on) {
        const isOver = on.includes(tree) || (on.length === 0 && banana.y > ACROSS)
        // A banana that merely touches a car still lies on the crossing.
        const isHit = on.some(car => car.contains(banana.toWorld()))
        l.forgive(on.length > 0 && !isHit)
        if (isHit && !isOver) looksForIt()
        return isOver
      },
    })
    l.onRight = () => {
      n.says.active = false
      // The monkey goes to where the banana lies, but neither into the tree nor out of the picture.
      const x = Math.max(-230, Math.min(banana.x, tree.x - 100))
      l.comeDown(banana, tree.y - 40)
      monkey.run(jumpBy(x - monkey.x, tree.y - 22 - monkey.y, 0.9, { height: 90, count: 4 }))
      l.sound('monkey')
      l.after(1, () => {
        banana.active = false
        l.sound('eat')
        n.says.at(x - 45, 90)
        l.say(n.says, undefined, '真香！')
        l.playRightAction(l.root, v(0, -310))
      })
    }
  },
)
