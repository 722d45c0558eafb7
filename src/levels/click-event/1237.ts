import {
  area,
  backInOut,
  ClickEvent,
  curveBy,
  drawing,
  group,
  level,
  moveBy,
  type Node,
  person,
  pic,
  picture,
  place,
  random,
  randomInt,
  replies,
  teacher,
  v,
  wait,
  wiggle,
} from '../kit/index.ts'

const SCREEN = { width: 750, height: 1334 }
/** The opening in the wall, which the shut window fills. */
const [WIDTH, HEIGHT, MIDDLE] = [620, 330, -10]
const [LEFT, LOW] = [-WIDTH / 2, MIDDLE - HEIGHT / 2]

/** The corridor's wall around the opening, and its floor. */
const corridor = drawing(
  [
    { box: [-351, LOW + HEIGHT, 702, 340 - LOW - HEIGHT], fill: '#d6efe6' },
    { box: [-351, LOW, 351 + LEFT, HEIGHT], fill: '#d6efe6' },
    { box: [-LEFT, LOW, 351 + LEFT, HEIGHT], fill: '#d6efe6' },
    { box: [-351, -350, 702, LOW + 350], fill: '#b4dfd1' },
    { box: [-351, -950, 702, 610], fill: '#f0d9b8' },
    { box: [LEFT, LOW, WIDTH, HEIGHT], round: 8, stroke: '#ffffff', width: 16 },
    { box: [LEFT - 22, LOW - 24, WIDTH + 44, 24], round: 8, fill: '#f0b26b' },
  ],
  0,
  0,
  [0, 0],
)

const tape = (x: number, side: number) =>
  ({
    line: [
      [x - 16, HEIGHT / 2 - 24 + side * 12],
      [x + 16, HEIGHT / 2 - 24 - side * 12],
    ],
    stroke: '#f58fa6',
    width: 16,
  }) as const

/** A pane with a picture of good children stuck on it. */
const pane = (width: number) =>
  [
    { box: [-width / 2, -HEIGHT / 2, width, HEIGHT], round: 8, fill: '#9fdcf6', stroke: '#ffffff', width: 14 },
    { box: [-width / 2 + 16, -HEIGHT / 2 + 18, width - 32, HEIGHT - 36], fill: '#fff1cc' },
    ...[-1, 1].map(side => tape(side * (width / 2 - 22), side)),
    { box: [-width / 2 - 2, -60, 18, 120], round: 8, fill: '#5a557f' },
  ] as const
const model = (who: 'xiaohong' | 'doudou' | 'moli' | 'xiaoming', x: number) =>
  person(who, { pose: 'desk', face: 'smile' }, x, MIDDLE - 25, 185, { breathes: false })

export default level(
  1237,
  ClickEvent,
  {
    title: '如何成为纪律班级？',
    nodes: {
      '#class': place('classroom', { ground: -125 }),
      window1: area(0, MIDDLE, WIDTH, HEIGHT),
      humanRoot1: group(0, 0, {
        mask: { shapes: [{ box: [LEFT, LOW, WIDTH, HEIGHT] }] },
        children: {
          '#tiedan': person('tiedan', { pose: 'jump' }, 50, -92, 285),
          '#qiang': person('qiang', { pose: 'throw', face: 'laugh', hold: 'paper-plane' }, -205, -85, 300),
        },
      }),
      leaf: drawing(pane(170), 225, MIDDLE, [0, 0], { children: { '#child': model('xiaohong', 0) } }),
      window2: drawing(pane(WIDTH), 0, MIDDLE, [WIDTH, HEIGHT], { hidden: true }),
      humanRoot2: group(0, 0, {
        hidden: true,
        children: { '#models': [model('moli', -216), model('doudou', -72), model('xiaoming', 72), model('xiaohong', 216)] },
      }),
      '#corridor': corridor,
      '#bin': pic('waste-bin', 255, -322, 130),
      '#litter': [
        pic('paper-ball', 165, -380, 50),
        pic('paper-plane', 60, -345, 90, { angle: 50 }),
        pic('paper-ball', -40, -390, 56),
      ],
      silkBananer: pic('discipline-banner', 0, 150, 400, { hidden: true }),
      teacher1: teacher('lin', { pose: 'cold' }, -230, -270, 250),
      teacher2: teacher('lin', { pose: 'wave', face: 'wink' }, -230, -270, 250, { hidden: true }),
      flyingAnimRoot: group(0, 0, {
        children: { flyingPrefab: pic('paper-plane', 0, 0, 90, { hidden: true, frames: [picture('paper-ball', 70)] }) },
      }),
    },
    hint: '管不住里面，那就看看窗户。',
    answer: '按住窗户往左滑，把窗户关上。',
    caption: '关上窗，谁不是纪律班级？',
    solve: (f, n) => f.swipe(n.window1, -300, 0),
    fail: (f, n) => f.tap(n.humanRoot1.children[0]!),
  },
  (l, n) => {
    const { window1, window2, silkBananer: silkBanner, flyingAnimRoot, flyingPrefab: paperPlane } = n
    const fallen = silkBanner.y
    const landed: Node[] = []
    const hush = l.loop('chatter')
    const open = n.leaf.x
    const pupils = n.humanRoot1.children

    silkBanner.y += silkBanner.height
    l.tapWrong(...pupils)
    for (const pupil of pupils) replies(l, pupil, '老师，我们可乖了！')
    l.root.every(0.5, () => !l.isEnd && fly())
    l.tap(window1, () => wiggle(n.leaf))
    // The pane follows the finger, and stays where a short pull has left it.
    window1.on('move', ({ dx }) => {
      if (l.ignoresTouches) return
      n.leaf.x = Math.min(open, n.leaf.x + dx)
      if (n.leaf.x < open - window2.width / 3) shut()
    })
    // After a flick the pane slides shut by itself.
    window1.on('up', () => {
      if (!l.ignoresTouches && n.leaf.x < open - 100) shut()
    })

    /** A paper plane or ball flies across the picture in an arc. */
    function fly() {
      const thing = landed.pop() ?? flyingAnimRoot.add(paperPlane.copy())
      const side = randomInt(0, 1) ? 1 : -1
      const x = side * (SCREEN.width / 2 + 2 * thing.width)
      thing.frame(randomInt(0, 1))
      thing.at(x, (SCREEN.height * (2 * randomInt(0, 2) - 3)) / 10)
      thing.scaleX = -side
      thing.active = true
      const seconds = 1 + random.next()
      const pause = random.next()
      thing.run(wait(pause), curveBy([v((-2 * x) / 3, 240), v((-4 * x) / 3, 240), v(-2 * x, 0)], seconds, backInOut))
      l.after(pause + seconds, () => {
        thing.active = false
        landed.push(thing)
      })
    }

    function shut() {
      l.isEnd = true
      flyingAnimRoot.active = false
      l.clickMusic()
      hush()
      n.leaf.active = false
      l.swap(window1, window2)
      l.swap(n.humanRoot1, n.humanRoot2)
      l.swap(n.teacher1, n.teacher2)
      l.at({
        0.3() {
          l.sound('fanfare')
          silkBanner.active = true
          silkBanner.run(moveBy(0, fallen - silkBanner.y, 0.1), wait(0.5), l.hop(3))
        },
        2.3: () => l.playRightAction(l.root, v(85, -255)),
      })
    }
  },
)
