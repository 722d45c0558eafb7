import {
  area,
  bubble,
  call,
  drawing,
  FinishFlag,
  group,
  jumpBy,
  level,
  person,
  pic,
  place,
  placeBelow,
  type Shape,
  text,
  v,
} from '../kit/index.ts'

const SIZE = 190
/** The two friends are cut in half: name, half, and the place where this half hides. */
const halves = [
  ['xiaoming', 'top', -215, 20],
  ['xiaohong', 'top', 215, -140],
  ['xiaoming', 'low', 170, 60],
  ['xiaohong', 'low', -190, -270],
] as const
const half = (i: 0 | 1 | 2 | 3) => {
  const [who, part, x, y] = halves[i]
  const high = part === 'top' ? 165 : 75
  return area(
    x,
    y,
    180,
    high,
    // Wide enough for her plaits.
    {
      mask: { shapes: [{ box: [-150, -high / 2, 300, high] }] },
      children: { '#who': person(who, { face: 'happy' }, 0, part === 'top' ? -37 : 83, 240, { breathes: false }) },
    },
  )
}
const wanted = ['找到他的上半身', '找到她的上半身', '找到他的腿', '找到她的腿']
const frames: Shape[][] = [
  [{ circle: [0, 0, SIZE / 2] }],
  [{ box: [-SIZE / 2, -SIZE / 2, SIZE, SIZE], round: 30 }],
  [{ circle: [0, 0, SIZE / 2] }],
  [{ box: [-SIZE / 2, -SIZE / 2, SIZE, SIZE], round: 30 }],
]
/** The golden rim of the round or square window. */
const rim = (shape: Shape): Shape => ({ ...shape, stroke: '#ffd75e', width: 8 })

export default level(
  1053,
  FinishFlag,
  {
    title: '找到一对好朋友！',
    nodes: {
      dark: place('forest-night'),
      task: text(wanted[0]!, 0, 195, 34, { colour: '#ffffff', outline: '#33304f' }),
      found: [half(0), half(1), half(2), half(3)],
      window: area(0, -120, SIZE, SIZE, {
        mask: { shapes: frames[0] },
        children: {
          picture: group(0, 120, {
            children: {
              '#light': place('forest'),
              '#below': placeBelow('forest'),
              '#halves': [half(0), half(1), half(2), half(3)],
            },
          }),
        },
      }),
      ring: drawing(frames[0]!.map(rim), 0, -120, [SIZE, SIZE], {
        frames: frames.slice(1).map(shapes => ({ kind: 'shapes', shapes: shapes.map(rim) })),
      }),
      man: group(0, -180, {
        hidden: true,
        children: {
          boy: person('xiaoming', { pose: 'cheer', face: 'laugh' }, -150, 0, 280),
          '#girl': person('xiaohong', { pose: 'cheer', face: 'laugh' }, 150, 0, 280),
        },
      }),
      owl: pic('owl', 288, -385, 100),
      lost: bubble('他俩走散了！', 90, -385, { by: 'owl', tail: 'right', size: 30 }),
      says: bubble('找到你啦！', -140, 35, { by: 'boy', hidden: true }),
    },
    hint: '拿着光圈慢慢照，按提示一个一个找。',
    answer: '把光圈依次拖到：男孩的上半身、女孩的上半身、男孩的腿、女孩的腿。',
    caption: '拼起来，才是好朋友。',
    solve(f, n) {
      for (const node of n.found) if (node.opacity === 0) f.drag(n.window, node)
    },
    fail: 'none',
  },
  (l, n) => {
    let step = 0
    for (const one of n.found) one.opacity = 0
    const home = n.picture.pos
    const put = (x: number, y: number) => {
      const start = l.home(n.window)
      n.window.at(x, y)
      n.ring.at(x, y)
      n.picture.at(home.x - (x - start.x), home.y - (y - start.y))
    }
    l.drag(n.window, {
      move: () => put(n.window.x, n.window.y),
      drop() {
        l.clickMusic()
        const next = n.found[step]
        if (!next) return
        const near = (a: number, b: number) => Math.abs(a - b) < SIZE / 2
        if (!near(n.window.x, next.x) || !near(n.window.y, next.y)) return
        next.opacity = 255
        step++
        if (step === 4) return l.solve()
        n.task.text = wanted[step]!
        n.window.mask = { shapes: frames[step] }
        n.ring.frame(step)
        put(l.home(n.window).x, l.home(n.window).y)
      },
    })
    l.onRight = () => {
      n.man.active = true
      l.say(n.says)
      l.sound('lineUp')
      for (const node of [n.window, n.ring, n.task, n.lost, ...n.found]) node.active = false
      n.man.run(
        jumpBy(0, 0, 1, { height: 50, count: 4 }),
        call(() => l.playRightAction(l.root, v(0, -355))),
      )
      for (const moment of [0.25, 0.5, 0.75, 1]) l.after(moment, () => l.clickMusic())
    }
  },
)
