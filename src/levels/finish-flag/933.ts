import {
  bubble,
  FinishFlag,
  isPutOn,
  level,
  liesOn,
  moveTo,
  type Node,
  NUDGE,
  onAnyGesture,
  par,
  person,
  pic,
  place,
  turnBy,
  type Vec,
  v,
  wordsOf,
} from '../kit/index.ts'

const HOLES = [v(-140, 60), v(160, 60)] as const

/** The cockroach looks out of one of the two holes. */
class Roach {
  private place: 0 | 1 = 1

  constructor(private nodes: readonly Node[]) {
    this.show()
  }

  get node() {
    return this.nodes[this.place]!
  }
  get hole() {
    return HOLES[this.place]
  }
  dodge() {
    this.place = this.place === 0 ? 1 : 0
    this.show()
  }
  private show() {
    for (const node of this.nodes) node.active = node === this.node
  }
}

/** The spare slipper, which the mat holds until it has been tugged three times, or pulled far once. */
class StuckSlipper {
  isSliding = false
  private tugsLeft = 3

  constructor(
    private l: FinishFlag,
    private node: Node,
  ) {}

  get isFree() {
    return this.tugsLeft === 0
  }
  tug(isLong: boolean) {
    if (this.isFree) return
    this.tugsLeft = isLong ? 0 : this.tugsLeft - 1
    if (this.isFree) this.slideOut()
    else this.node.run(this.l.shake(1, { distance: 8 }))
  }
  private slideOut() {
    const { l, node } = this
    const { x, y } = l.home(node)
    this.isSliding = true
    node.stop()
    node.run(moveTo(x - 110, y, 0.2))
    l.after(0.25, () => {
      this.isSliding = false
      l.setHome(node)
    })
  }
}

export default level(
  933,
  FinishFlag,
  {
    title: '帮助伐木叔消灭蟑螂！',
    nodes: {
      kitchen: place('kitchen'),
      holes: HOLES.map(({ x, y }) => pic('hole', x, y - 25, 150)),
      roaches: HOLES.map(({ x, y }) => pic('cockroach', x, y, 100)),
      man: person('woodcutter', { pose: 'throw', face: 'angry' }, 0, -190, 290, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      shoes: [v(-105, -150), v(88, -50)].map(({ x, y }, i) => pic('thong-sandal', x, y, 90, { z: 2, hidden: i === 1 })),
      spare: pic('thong-sandal', 245, -330, 100, { z: 2 }),
      '#mat': pic('rug', 245, -390, 200, { z: 3, exactTouch: true }),
      throwButton: pic('bullseye', -240, -360, 120),
      says: bubble('打左边，它跑右边', -210, -50, { size: 26, wrong: '它预判了我！' }),
    },
    hint: '一只拖鞋不够用。另一只好像卡在垫子下面。',
    answer: '点三下右下角的拖鞋，把它拽出来拖给伐木叔，再点一下蟑螂。',
    caption: '蟑螂：你不讲武德，用两只！',
    solve(f, n) {
      f.wait(0.6)
      for (let i = 0; i < 3 && n.spare.active && n.spare.x > 200; i++) {
        f.tap(n.spare)
        f.wait(0.6)
      }
      if (n.spare.active) f.drag(n.spare, n.man)
      f.wait(0.6)
      f.tap(n.throwButton)
    },
    fail: (f, n) => f.tap(n.throwButton),
  },
  (l, n) => {
    const { spare, man } = n
    const [slipper, second] = n.shoes as [Node, Node]
    const roach = new Roach(n.roaches)
    const underMat = new StuckSlipper(l, spare)
    let isThrowing = false

    // The mat holds the slipper: pulling the mat away frees it.
    onAnyGesture(l, l.root.part('#mat'), ({ maxDistance }) => underMat.tug(maxDistance > NUDGE))
    l.bothWays(spare, man, undefined, () => underMat.isFree)
    l.drag(spare, {
      moves: () => underMat.isFree,
      gate: () => !underMat.isSliding,
      drop({ nudged, to }) {
        l.clickMusic()
        if (!underMat.isFree) return underMat.tug(!nudged)
        if (nudged) return l.goHome(spare, 0.2)
        const isGiven = isPutOn(spare, man, to) || liesOn(spare, slipper)
        if (liesOn(spare, roach.node)) {
          roach.dodge()
          wordsOf(n.says).text = '一只打不着！'
        }
        if (!isGiven) return l.goHome(spare, 0.2)
        spare.active = false
        second.active = true
      },
    })

    for (const target of [...n.roaches, n.throwButton]) l.tap(target, attack)
    // Once the man has both slippers, dragging him, a slipper or the button to the cockroach throws them, too.
    for (const dragged of [man, slipper, second, n.throwButton])
      dragged.on('up', touch => {
        if (second.active && roach.node.contains(touch)) attack()
      })

    l.onRight = () => {
      l.sound('smash')
      roach.node.run(turnBy(180, 0.2))
      man.frame(1)
      wordsOf(n.says).text = '两只一起上！'
      l.after(0.4, () => l.playRightAction(l.root, v(-118, -340)))
    }

    /** The cockroach always dodges to the other hole: only two slippers hit it. */
    function attack() {
      if (l.isEnd || isThrowing) return
      isThrowing = true
      l.sound('swish')
      const { node: aimed, hole } = roach
      const hasBoth = second.active
      roach.dodge()
      if (hasBoth) {
        fling(slipper, HOLES[0])
        fling(second, HOLES[1])
      } else fling(slipper, hole)
      l.after(0.3, () => {
        isThrowing = false
        if (hasBoth) l.solve()
        else l.wrongOn(aimed)
      })
    }
    function fling(shoe: Node, { x, y }: Vec) {
      shoe.run(par(moveTo(x, y, 0.3), turnBy(720, 0.3)))
      l.after(0.32, () => {
        if (!l.isEnd) shoe.pos = l.home(shoe)
      })
    }
  },
)
