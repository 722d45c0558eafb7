import { bubble, FinishFlag, level, liesOn, moveTo, type Node, person, pic, place, v, wordsOf } from '../kit/index.ts'

export default level(
  482,
  FinishFlag,
  {
    title: '找到最大的火堆。',
    nodes: {
      night: place('forest-night', { ground: 5 }),
      boy: person('lele', { pose: 'cold' }, -230, -310, 230, { frames: [{ pose: 'cheer' }] }),
      bagArray: [
        pic('campfire', -235, -50, 130),
        pic('campfire', 10, -15, 140),
        pic('campfire', 240, -70, 125),
        pic('campfire', 60, -190, 135),
      ],
      says: bubble('都不够暖和……', 30, -345, { tail: 'left', size: 30, wrong: '红薯烤不熟！' }),
    },
    hint: '人多力量大，火多呢？',
    answer: '把所有的火堆拖到一起，合成一堆最大的。',
    caption: '众人拾柴火焰高，就是红薯不够分。',
    solve(f, n) {
      const rest = () => n.bagArray.filter(fire => fire.active)
      for (let i = 0; i < 5 && rest().length > 1; i++) {
        const [a, b] = rest()
        f.drag(a!, [b!.x, b!.y])
        f.wait(0.4)
      }
    },
    checks: { alsoSolves: n => n.bagArray },
    fail: (f, n) => f.tap(n.bagArray[0]),
  },
  (l, n) => {
    const fires = n.bagArray
    const near = (fire: Node) =>
      fires.find(
        node =>
          node !== fire &&
          node.active &&
          Math.abs(node.x - fire.x) < fire.width / 4 + node.width / 2 &&
          Math.abs(node.y - fire.y) < fire.height / 4 + node.height / 2,
      )
    const take = (fire: Node, other: Node) => {
      other.active = false
      l.sound('fire')
      fire.scale = fire.scaleX + (other.scaleX - 1) + 0.35
    }
    for (const fire of fires) {
      l.drag(fire, {
        top: true,
        // A single stroke can gather all fires.
        move() {
          const other = near(fire)
          if (other) take(fire, other)
        },
        drop({ tapped }) {
          if (!near(fire) && liesOn(fire, n.boy)) {
            // A fire dropped on the boy goes to a place near him.
            fire.pos = l.home(fires[3])
          }
          const other = near(fire)
          if (other) {
            fire.run(moveTo(other.x, other.y, 0.2))
            take(fire, other)
          }
          if (fires.filter(node => node.active).length === 1) l.solve(fire)
          else if (tapped) l.wrongOn(fire)
          else l.clickMusic()
        },
      })
    }
    l.onRight = fire => {
      // Wherever the piles were gathered, the big fire ends up clear of the boy and the edges.
      fire.run(moveTo(130, -110, 0.3))
      n.boy.frame(1)
      wordsOf(n.says).text = '好暖和！'
      l.playRightAction(l.root, v(-130, 20))
    }
  },
)
