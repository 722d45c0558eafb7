import {
  area,
  bubble,
  drawing,
  FinishFlag,
  jumpBy,
  level,
  liesOn,
  moveBy,
  moveTo,
  type Node,
  pic,
  place,
  points,
  turnTo,
  v,
  wait,
  wiggle,
} from '../kit/index.ts'

const FULCRUM = [
  { outline: points('0,60 62,-56 -62,-56'), fill: '#f4736f' },
  { outline: points('0,60 62,-56 10,-56'), fill: '#d2504e' },
]

export default level(
  696,
  FinishFlag,
  {
    title: '小猫想上天！',
    nodes: {
      meadow: place('meadow'),
      birds: pic('bird', 215, 110, 90, { scaleX: -1 }),
      '#fulcrum': drawing(FULCRUM, 0, -275, [124, 116]),
      plank: pic('plank', 0, -215, 500),
      bagArray: [
        pic('weight', 262, -375, 125),
        pic('cat', -262, -378, 130),
        pic('fish', -95, -390, 100),
        pic('watermelon', 95, -390, 100),
        area(-185, -135, 150, 150),
        area(185, -90, 150, 260),
      ],
      wish: bubble('我要上天！', -215, -274, { by: 'bagArray1', size: 28 }),
      cloud: pic('white-cloud', -620, 105, 260, {
        offstage: true,
        children: { '#cat': pic('cat', 0, 75, 120, { scaleX: -1 }), '#purr': bubble('喵！', 150, 92, { tail: 'left' }) },
      }),
    },
    hint: '木板一头坐着猫，另一头要是突然一沉……',
    answer: '先把小猫拖到木板左边坐好，再把秤砣放到木板右边。',
    caption: '史上第一只不用火箭的太空猫。',
    solve(f, n) {
      const [weight, cat, , , seat, end] = n.bagArray
      f.drag(cat, seat)
      f.wait(0.2)
      f.drag(weight, end)
    },
    fail: 'none',
  },
  (l, n) => {
    const [weight, cat, fish, melon, seat, end] = n.bagArray
    /** The end of the seesaw that is opposite the cat, once she sits on it. */
    let free: Node | undefined
    /** Whether the thing lies on this end of the seesaw, or right above it, so that it falls there. */
    const isOn = (thing: Node, node: Node) => liesOn(thing, node) || (thing.y > node.y && Math.abs(thing.x - node.x) < 90)
    const isWeighedDown = () => !!free && isOn(weight, free)
    for (const thing of [weight, cat, fish, melon]) {
      l.drag(thing, {
        top: true,
        grab: () => (n.wish.active = false),
        drop() {
          l.clickMusic()
          if (thing === cat) return sitDown()
          if (thing === weight && isWeighedDown()) return l.solve()
          fall(thing)
        },
      })
    }
    l.onRight = () => {
      const side = Math.sign(weight.x)
      weight.run(moveTo(side * end.x, end.y, 0.1), moveBy(0, -230, 0.3))
      n.plank.run(wait(0.2), turnTo(side * 30, 0.2))
      l.after(0.2, () => l.sound('fly'))
      cat.run(wait(0.2), jumpBy(side * -750, 600, 0.5, { height: 100 }))
      l.after(0.7, () => {
        l.sound('cat')
        n.cloud.run(moveTo(-165, 105, 0.8))
        l.playRightAction(l.root, v(70, 20))
      })
    }

    function sitDown() {
      const taken = [seat, end].find(one => isOn(cat, one))
      free = taken && (taken === seat ? end : seat)
      if (!taken) return fall(cat)
      cat.run(moveTo(taken.x, seat.y, 0.1))
      // The weight lay there before the cat came: it wiggles, since it has to fall while the cat sits on the other end.
      if (isWeighedDown()) wiggle(weight)
    }
    /** What is let go in the air falls down. */
    function fall(thing: Node) {
      const ground = isOn(thing, seat) || isOn(thing, end) ? seat.y : l.home(thing).y
      if (thing.y > ground) thing.run(moveTo(thing.x, ground, 0.25))
    }
  },
)
