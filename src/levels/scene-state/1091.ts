import {
  bubble,
  drawing,
  level,
  minds,
  type Node,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  text,
  thingsUnder,
  type Vec,
  v,
} from '../kit/index.ts'
import { altered, glimpse } from '../tips/field.ts'

const flag = (words: string, x: number, y: number) =>
  pic('banner-flag', x, y, 128, { children: { '#words': text(words, 0, 14, 38, { outlineWidth: 0 }) } })

/** For each figure in turn, the number of its flag. */
const answer = [5, 4, 6, 3]

const spots = [
  [-255, 105],
  [70, 105],
  [-255, -122],
  [70, -122],
] as const

export default level(
  1091,
  SceneState,
  {
    title: '他们分别是哪一家？',
    nodes: {
      paper: place('plain-yellow'),
      grounds: spots.map(([x, y]) =>
        drawing([{ oval: [0, 0, 155, 26], fill: '#f3d694' }], x + 45, y - 90, [310, 200], { anchor: [0.5, 0.13] }),
      ),
      manNode: [
        person('farmer', { clothes: 'villager', pose: 'stand' }, ...spots[0], 190, { frames: [{ face: 'laugh' }] }),
        person('sage', { pose: 'pray' }, ...spots[1], 190, { frames: [{ face: 'laugh' }] }),
        person('scholar', { pose: 'read' }, ...spots[2], 190, { frames: [{ face: 'laugh' }] }),
        person('general', { pose: 'hips', face: 'angry' }, spots[3][0], spots[3][1] - 8, 162, { frames: [{ face: 'laugh' }] }),
      ],
      '#things': (['ox', 'taiji', 'scroll', 'crossed-swords'] as const).map((art, i) =>
        pic(art, spots[i]![0] + 115, spots[i]![1] - 48, 78),
      ),
      rooster: pic('rooster', 300, -360, 90, { button: ['onRooster'] }),
      crow: bubble('喔喔喔！', 262, -248, { hidden: true, size: 28, tail: 1 }),
      flagNode: [
        flag('墨家', -265, -290),
        flag('法家', -95, -290),
        flag('兵家', 75, -290),
        flag('道家', -265, -395),
        flag('农家', -95, -395),
        flag('儒家', 75, -395),
      ],
      rightNode: rightMark(75, -345),
    },
    tip: nodes =>
      glimpse(
        altered(nodes, 'flagNode', (_, i) => {
          const [x, y] = spots[answer.indexOf(i + 1)] ?? [0, -900]
          return { x: x + 120, y: y + 50 }
        }),
        [0, -10, 690, 500],
        [],
      ),
    hint: '种田的、悟道的、读书的、打仗的，看看他们身边有什么。',
    answer: '把“农家”给牵牛的，“道家”给白胡子老爷爷，“儒家”给看书的，“兵家”给穿盔甲的。',
    caption: '百家争鸣，公鸡叫得最响。',
    solve(f, n) {
      answer.forEach((number, i) => {
        f.drag(n.flagNode[number - 1]!, n.manNode[i]!)
      })
    },
    fail: (f, n) => f.tap(n.rooster),
  },
  (l, n) => {
    const { manNode: men, flagNode: flags, grounds } = n
    minds(l, n.rooster, '我自成\n一家！')
    const rightFlags = answer.map(number => flags[number - 1])
    /** The flag at each figure. */
    const planted: (Node | undefined)[] = men.map(() => undefined)

    for (const flag of flags) {
      for (const man of men) l.bothWays(flag, man)
      l.drag(flag, {
        top: true,
        drop({ nudged }) {
          const [ground] = thingsUnder(flag, grounds)
          const place = ground ? grounds.indexOf(ground) : -1
          if (nudged || !ground || planted[place] === flag) return l.goHome(flag)
          l.clickMusic()
          plant(flag, place)
          if (rightFlags.every((right, i) => planted[i] === right)) cheer()
        },
      })
    }

    /** A flag that stands there already changes places with the new one. */
    function plant(flag: Node, place: number) {
      const [x, y] = spots[place]!
      const other = planted[place]
      const before = planted.indexOf(flag)
      const home = l.home(flag)
      put(flag, v(x + 120, y + 50))
      if (other) put(other, home)
      if (before >= 0) planted[before] = other
      planted[place] = flag
    }

    function put(flag: Node, { x, y }: Vec) {
      flag.at(x, y)
      l.setHome(flag)
    }

    function cheer() {
      l.isEnd = true
      l.sound('rooster')
      l.say(n.crow)
      n.rooster.run(l.hop(2, { seconds: 0.3, height: 12, silent: true }))
      for (const man of men) man.frame(1)
      l.after(0.8, () => l.playRightAction())
    }
    // Beside him: a cross at the finger would hide him.
    return { onRooster: () => l.playWrongAction(n.rooster, { x: -105, y: 0 }) }
  },
)
