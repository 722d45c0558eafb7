import {
  bubble,
  drawing,
  FinishFlag,
  leadsTo,
  level,
  moveBy,
  moveTo,
  type Node,
  pic,
  place,
  pushButton,
  sayAside,
  swipe,
  tile,
  v,
  wordsOf,
} from '../kit/index.ts'

const [W, H] = [150, 105]
const START = v(-215, 110)
/** How far above a sign's middle the snail sits, so that the letter can be read. */
const SEAT = 50
/** Where each letter lies, in columns and rows. */
const grid = { A: [0, 0], B: [1, 0], C: [1, 1], D: [2, 1], E: [0, 1], F: [0, 2], G: [1, 2], H: [2, 2], I: [0, 3] } as const
type Letter = keyof typeof grid
const spot = (letter: Letter) => v(START.x + grid[letter][0] * W, START.y - grid[letter][1] * H)
const roads = ['A-B', 'B-C', 'C-D', 'C-E', 'D-H', 'E-F', 'F-I', 'G-H'] as const
const offsets = { t: v(0, H), r: v(W, 0), b: v(0, -H), l: v(-W, 0) }
type Direction = keyof typeof offsets
type Moves = { readonly [letter in Letter]?: { readonly [direction in Direction]?: Letter } }
const common: Moves = { D: { b: 'H', l: 'C' }, E: { b: 'F', r: 'C' }, H: { t: 'D', l: 'G' } }
const inPlace: Moves = {
  ...common,
  A: { r: 'B' },
  B: { b: 'C', l: 'A' },
  C: { t: 'B', r: 'D', l: 'E' },
  F: { b: 'I', t: 'E' },
  G: { b: 'I', r: 'H' },
}
const exchanged: Moves = {
  ...common,
  A: { r: 'I' },
  B: { t: 'F', r: 'G' },
  C: { t: 'I', r: 'D', l: 'E' },
  F: { b: 'B', t: 'E' },
  G: { b: 'B', r: 'H' },
}
const letter = (name: Letter, loose = false) =>
  tile(name, spot(name).x, spot(name).y, [84, 70], {
    letter: 48,
    ...(loose ? { face: '#ffe27a', angle: name === 'B' ? 8 : -8 } : {}),
  })

export default level(
  447,
  FinishFlag,
  {
    title: '从A到I，怎么走最快？',
    nodes: {
      garden: place('plain-green'),
      '#flowers': [pic('sunflower', -95, -345, 130), pic('brown-mushroom', -295, -395, 80), pic('tulip', 50, -360, 100)],
      '#roads': drawing(
        [
          ...roads.map(road => {
            const [a, b] = road.split('-') as [Letter, Letter]
            return {
              line: [
                [spot(a).x, spot(a).y],
                [spot(b).x, spot(b).y],
              ] as const,
              stroke: '#d9b98a',
              width: 26,
            }
          }),
          {
            line: [
              [spot('G').x, spot('G').y],
              [spot('G').x, spot('I').y],
              [spot('I').x, spot('I').y],
            ],
            stroke: '#d9b98a',
            width: 26,
          },
        ],
        0,
        0,
        [0, 0],
      ),
      '#letters': (['A', 'C', 'D', 'E', 'F', 'G', 'H'] as const).map(name => letter(name)),
      bagArray: [letter('B', true), letter('I', true)],
      snail: pic('snail', START.x, START.y + SEAT, 62, { scaleX: -1, z: 2 }),
      says: bubble('别让我绕路', -30, 192, { size: 29, tail: 'left', by: 'snail' }),
      pad: [
        pushButton('上', 235, -145, 100, { button: ['controlBtn', 't'] }),
        pushButton('右', 290, -255, 100, { button: ['controlBtn', 'r'] }),
        pushButton('下', 235, -365, 100, { button: ['controlBtn', 'b'] }),
        pushButton('左', 180, -255, 100, { button: ['controlBtn', 'l'] }),
      ],
    },
    hint: '走五步太远了。黄色的两块牌子歪歪的，好像没钉牢？',
    answer: '把I和B两块牌子对调，再按“右”，一步就到。',
    caption: '最快的路，是让终点自己过来。',
    solve(f, n) {
      const hasLeft = () => Math.hypot(n.snail.x - START.x, n.snail.y - START.y - SEAT) > 20
      // Leads a snail that has left its start to the goal: this long way is wrong, which resets the level.
      for (const i of [2, 3, 2, 2, 0, 0, 1, 0]) {
        if (!hasLeft()) break
        f.tap(n.pad[i]!)
        f.wait(0.8)
      }
      if (n.bagArray[1].y < n.bagArray[0].y) f.drag(n.bagArray[1], n.bagArray[0])
      f.tap(n.pad[1])
      f.wait(0.5)
    },
    fail(f, n) {
      for (const i of [1, 2, 3, 2, 2]) {
        f.tap(n.pad[i]!)
        f.wait(0.5)
      }
    },
  },
  (l, n) => {
    const { snail, bagArray: signs } = n
    let place: Letter = 'A'
    let steps = 0
    let isWalking = false
    let isSwapped = false
    leadsTo(l, snail, signs[1])
    l.rightPause = 1.2
    l.init = () => {
      place = 'A'
      steps = 0
      isSwapped = false
      n.says.active = true
      sayAside(l, n.says, '累死我了！', 2)
      snail.scaleX = -1
      for (const node of [snail, ...signs]) node.pos = l.home(node)
    }

    signs.forEach((sign, i) => {
      const other = signs[1 - i]!
      l.drag(sign, {
        top: true,
        drop() {
          l.clickMusic()
          // A sign cannot be moved while the snail sits on it: the snail would leave the paths.
          const carries = place === 'B' && steps !== 1
          const isOnOther = Math.abs(sign.x - other.x) < 90 && Math.abs(sign.y - other.y) < 90
          if (carries || !isOnOther) return hang(sign)
          isSwapped = !isSwapped
          signs.forEach(hang)
          if (isSwapped && steps === 1) l.solve()
        },
      })
    })
    // Once the signs are swapped, the snail can also be moved by swipes.
    swipe(l, snail, 30, direction => isSwapped && walk(({ up: 't', right: 'r', down: 'b', left: 'l' } as const)[direction]))

    l.onRight = () => {
      snail.run(l.hop(2, { seconds: 0.24, height: 20, silent: true }))
      wordsOf(n.says).text = '到啦！'
      l.sound('yeah')
      l.playRightAction(l.root, v(235, 60))
    }

    return { controlBtn: (_, code) => walk(code as Direction) }

    /** Puts a sign where it belongs now: at its own place, or at the other's. */
    function hang(sign: Node) {
      const { x, y } = l.home(isSwapped ? signs.find(node => node !== sign)! : sign)
      sign.run(moveTo(x, y, 0.1))
    }

    function go(direction: Direction, next: Letter, turnsCorner: boolean) {
      const { x, y } = offsets[direction]
      const corner = isSwapped && next === 'G' ? v(0, H) : v(-W, 0)
      place = next
      steps++
      if (x) snail.scaleX = x > 0 ? -1 : 1
      snail.run(moveBy(x, y, 0.2), ...(turnsCorner ? [moveBy(corner.x, corner.y, 0.2)] : []))
    }

    function walk(direction: Direction) {
      l.clickMusic()
      if (isWalking || l.isEnd || place === 'I') return
      isWalking = true
      // On the way its words would cover the letters.
      const next = (isSwapped ? exchanged : inPlace)[place]?.[direction]
      n.says.active = isSwapped && next === 'I'
      // The road between G and the sign below it has a corner.
      const turnsCorner = (direction === 'r' && place === 'B' && isSwapped) || (direction === 'b' && place === 'G')
      if (next) go(direction, next, turnsCorner)
      l.after(turnsCorner ? 0.42 : 0.22, () => {
        isWalking = false
        if (place !== 'I') return
        if (steps === 1) l.solve()
        else l.playWrongAction(snail, v(0, -130), l.init)
      })
    }
  },
)
