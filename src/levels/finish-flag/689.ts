import {
  type Action,
  bubble,
  call,
  debounced,
  drawing,
  FinishFlag,
  group,
  leadsTo,
  level,
  minds,
  moveTo,
  type Outline,
  pic,
  place,
  points,
  pushButton,
  type Shape,
  seq,
  turnBy,
  v,
} from '../kit/index.ts'

/** Where the paths run; the mouse walks over numbered points of them. */
const paths = [
  '-215,179 216,179',
  '-56,179 -56,-36 215,-36',
  '46,-110 46,47 220,47',
  '46,-110 -117,-110',
  '-117,-225 -117,52 -235,52 -235,-12',
  '-228,-126 -228,-225 180,-225',
].map(points)
const track = (colour: string, width: number) => paths.map((line): Shape => ({ line, stroke: colour, width }))

const waypoints: Outline = [
  ...points('0,0 -56,179 -56,102 -56,-36 46,-36 216,179 46,47 220,47 215,-36 46,-110'),
  ...points('-117,-110 -117,-123 -117,-225 -117,52 -235,52 -235,-12 -228,-225 -228,-126 -60,-225 157,-225'),
]
const slow: { readonly [waypoint: number]: number } = { 5: 0.6, 8: 0.4 }

/** The tiles that must be turned. */
const finshArr = [2, 6, 7, 10]

/** A piece of path that blocks the way until it is turned. */
const tile = (x: number, y: number, lies: 'upright' | 'flat') =>
  drawing(
    [
      { box: [-32, -32, 64, 64], round: 10, fill: '#5fa85f' },
      { box: lies === 'upright' ? [-13, -32, 26, 64] : [-32, -13, 64, 26], fill: '#fff3d0' },
    ],
    x,
    y,
    [58, 58],
    { area: [68, 68], exactTouch: true },
  )

export default level(
  689,
  FinishFlag,
  {
    title: '帮小老鼠找到奶酪！',
    nodes: {
      garden: place('plain-green'),
      map: group(0, -30, {
        scale: 1.2,
        children: {
          '#edge': drawing(track('#d9a86c', 46), 0, 0, [0, 0]),
          '#track': drawing(track('#fff3d0', 34), 0, 0, [0, 0]),
          '#traps': [pic('mousetrap', 255, 181, 66), pic('mousetrap', 250, 8, 66)],
          cat: pic('cat', -234, -70, 92, { button: ['clickMusic'] }),
          '#cheese': pic('cheese-wedge', 215, -222, 84),
          bagArray: [
            tile(20, 179, 'upright'),
            tile(-56, 40, 'flat'),
            tile(130, 179, 'upright'),
            tile(46, 8, 'flat'),
            tile(130, -36, 'upright'),
            tile(-35, -110, 'upright'),
            tile(-117, -168, 'flat'),
            tile(-117, -30, 'flat'),
            tile(-180, -225, 'upright'),
            tile(5, -225, 'upright'),
          ],
          mouse: pic('mouse', -215, 186, 84, { scaleX: -1 }),
        },
      }),
      yum: bubble('真香！', 264, -190, { by: 'mouse', hidden: true }),
      goBtnNode: pushButton('出发', -20, -389, 220),
    },
    hint: '长着树篱的路块能转。先想好路，避开猫和夹子。',
    answer: '各点一下这四块：上边竖路的、下边短横路的、左边竖路靠下的、奶酪左边的。最后点“出发”。',
    caption: '奶酪虽香，也要看清路。',
    solve(f, n) {
      for (const node of finshArr.map(k => n.bagArray[k - 1]!)) if (node.angle === 0) f.tap(node)
      f.tap(n.goBtnNode)
    },
    fail: (f, n) => f.tap(n.goBtnNode),
  },
  (l, n) => {
    const { bagArray, mouse, goBtnNode: goButton } = n
    let nowArr = bagArray.map(() => false)
    const turned = (...tiles: number[]) => tiles.every(k => nowArr[k - 1])

    bagArray.forEach((node, i) => {
      l.drag(node, {
        moves: false,
        drop: debounced(l, () => {
          nowArr[i] = !nowArr[i]
          node.run(turnBy(nowArr[i] ? -90 : 90, 0.1))
          l.clickMusic()
        }),
      })
    })
    leadsTo(l, mouse, goButton)
    minds(l, n.cat, '喵，点心归我！')
    l.tap(goButton, () => {
      goButton.active = false
      l.isFinsh = turned(...finshArr)
      const stopSteps = l.root.every(0.1, () => l.clickMusic())
      mouse.run(
        ...route().map(step),
        call(() => {
          stopSteps()
          if (l.isFinsh) l.solve()
          else l.wrongOn(mouse)
        }),
      )
    })

    const step = (waypoint: number): Action => {
      const [x, y] = waypoints[waypoint]!
      const face = call(() => {
        if (x !== mouse.x) mouse.scaleX = x > mouse.x ? -1 : 1
      })
      return seq(face, moveTo(x, y, slow[waypoint] ?? 0.2))
    }
    /** The waypoints up to the cheese, or to where the mouse is caught or stuck. */
    function route() {
      if (l.isFinsh) return [1, 3, 4, 9, 10, 12, 19]
      if (turned(1, 3)) return [1, 5]
      if (!turned(2)) return [1, 2]
      return [1, 3, 4, ...fromMiddleCrossing()]
    }
    function fromMiddleCrossing() {
      if (turned(4)) return [6, 7]
      if (turned(5)) return [8]
      if (!turned(6)) return [9]
      return [9, 10, ...fromLeftCrossing()]
    }
    function fromLeftCrossing() {
      if (turned(8)) return [13, 14, 15]
      if (!turned(7)) return [11]
      return turned(9) ? [12, 16, 17] : [12, 18]
    }

    l.onRight = () => {
      l.sound('eat')
      l.say(n.yum)
      mouse.run(l.pulse(1.3, { times: 2, seconds: 0.2 }))
      l.playRightAction(n.map, v(mouse.x - 60, mouse.y + 95))
    }
    l.init = () => {
      nowArr = nowArr.map(() => false)
      for (const node of bagArray) node.angle = 0
      mouse.pos = l.home(mouse)
      mouse.scaleX = -1
      goButton.active = true
    }
  },
)
