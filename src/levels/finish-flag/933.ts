import {
  bubble,
  FinishFlag,
  isPutOn,
  level,
  liesOn,
  moveTo,
  NUDGE,
  onAnyGesture,
  par,
  person,
  pic,
  place,
  turnBy,
  v,
  wordsOf,
} from '../kit/index.ts'

const HOLES = [v(-140, 60), v(160, 60)]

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
      shoes: [-105, 105].map((x, i) => pic('thong-sandal', x, -150, 90, { z: 2, hidden: i === 1 })),
      spare: pic('thong-sandal', 245, -330, 100, { z: 2 }),
      '#mat': pic('rug', 245, -390, 200, { z: 3, exactTouch: true }),
      throwButton: pic('bullseye', -240, -360, 120),
      says: bubble('打左边，它跑右边', -210, -50, { size: 26 }),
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
    const { roaches, shoes, spare, man } = n
    /** The hole out of which the cockroach looks. */
    let hole = 1
    /** Tugs until the mat lets go of the spare slipper. */
    let tugsLeft = 3
    let isSliding = false
    let isThrowing = false

    showRoach()
    for (const target of [...roaches, n.throwButton]) l.tap(target, shoot)
    // Once the man has both slippers, dragging him, a slipper or the button to the cockroach throws them, too.
    for (const dragged of [man, ...shoes, n.throwButton])
      dragged.on('up', touch => {
        if (shoes[1]!.active && roaches[hole]!.contains(touch)) shoot()
      })

    // The mat holds the slipper: pulling the mat away frees it.
    onAnyGesture(l, l.root.child('#mat')!, ({ maxDistance }) => tug(maxDistance > NUDGE))
    l.bothWays(spare, man, undefined, () => tugsLeft === 0)
    l.drag(spare, {
      moves: () => tugsLeft === 0,
      gate: () => !isSliding,
      drop({ nudged, to }) {
        l.clickMusic()
        if (tugsLeft > 0) return tug(!nudged)
        const isGiven = isPutOn(spare, man, to) || liesOn(spare, shoes[0]!)
        if (!nudged && liesOn(spare, roaches[hole]!)) {
          dodge()
          wordsOf(n.says).text = '一只打不着！'
        }
        if (nudged || !isGiven) return l.goHome(spare, 0.2)
        spare.active = false
        shoes[1]!.active = true
      },
    })

    l.onRight = () => {
      l.sound('smash')
      roaches[hole]!.run(turnBy(180, 0.2))
      man.frame(1)
      wordsOf(n.says).text = '两只一起上！'
      l.after(0.4, () => l.playRightAction(l.root, v(20, -330)))
    }

    function showRoach() {
      for (const [i, roach] of roaches.entries()) roach.active = i === hole
    }
    function dodge() {
      hole = 1 - hole
      showRoach()
    }

    /** Loosens the spare slipper; a long pull frees it at once, instead of by several taps. */
    function tug(isLong: boolean) {
      if (tugsLeft === 0) return
      tugsLeft = isLong ? 0 : tugsLeft - 1
      if (tugsLeft > 0) return spare.run(l.shake(1, { distance: 8 }))
      isSliding = true
      const { x, y } = l.home(spare)
      spare.stop()
      spare.run(moveTo(x - 110, y, 0.2))
      l.after(0.25, () => {
        isSliding = false
        l.setHome(spare)
      })
    }

    /** The cockroach always dodges to the other hole: only two slippers hit it. */
    function shoot() {
      if (l.isEnd || isThrowing) return
      l.sound('swish')
      const aimed = hole
      const hasBoth = shoes[1]!.active
      dodge()
      if (hasBoth) for (const i of [0, 1]) throwShoe(i, i)
      else throwShoe(0, aimed)
      isThrowing = true
      l.after(0.3, () => {
        isThrowing = false
        if (hasBoth) l.solve()
        else l.wrongOn(roaches[aimed]!)
      })
    }
    function throwShoe(i: number, target: number) {
      const shoe = shoes[i]!
      const { x, y } = HOLES[target]!
      shoe.run(par(moveTo(x, y, 0.3), turnBy(720, 0.3)))
      l.after(0.32, () => {
        if (!l.isEnd) shoe.pos = l.home(shoe)
      })
    }
  },
)
