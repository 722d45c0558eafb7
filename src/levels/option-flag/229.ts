import { common } from '../../framework/common.ts'
import {
  area,
  drawing,
  fadeOut,
  group,
  level,
  liesOn,
  moveBy,
  type Node,
  OptionFlag,
  par,
  person,
  pic,
  place,
  turnTo,
  v,
} from '../kit/index.ts'

/** The beam's angle, by how many more things hang on the left pan than on the right one. */
const angles: { readonly [more: number]: number } = { 3: 10, 2: 5, 1: 0, 0: -5, [-1]: 15, [-2]: 20 }
const LEVEL = -11

const balloon = (x: number, options = {}) => pic('balloon', x, -66, 124, options)
const weight = (x: number) => pic('weight', x, -104, 76)

export default level(
  229,
  OptionFlag,
  {
    title: '让天平保持平衡。',
    nodes: {
      room: place('classroom'),
      '#desk': pic('school-desk', 40, -330, 400),
      boy: person('doudou', { pose: 'think', face: 'worried' }, -233, -290, 230, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      '#stand': drawing(
        [
          { box: [-11, -180, 22, 360], fill: '#e0a21c' },
          { box: [-90, -190, 180, 26], round: 13, fill: '#c98a1c' },
        ],
        40,
        -70,
        [180, 380],
      ),
      scaleNode: group(40, 120, {
        children: {
          '#bar': pic('scale-beam', 0, 0, 400, { angle: -LEVEL }),
          scaleLeft: pic('scale-pan', -180, 32, 200, {
            anchor: [0.5, 1],
            children: {
              areaLeft: area(0, -150, 200, 40),
              btn3: balloon(-58),
              btn5: balloon(58),
              // The middle balloon, in front of two others. Its touch area is narrow, as they show on both sides of it.
              btn4: balloon(0, { area: [58, 124], exactTouch: true }),
            },
          }),
          scaleRight: pic('scale-pan', 180, -38, 200, {
            anchor: [0.5, 1],
            children: {
              areaRight: area(0, -150, 200, 40),
              btn1: weight(-42),
              btn2: weight(42),
            },
          }),
        },
      }),
    },
    hint: '什么时候两边一定一样重？',
    answer: '把气球和砝码一个个拖开，两边都空了，天平就平了。',
    caption: '没有得失，心里自然平衡。',
    solve(f, n) {
      for (const node of [n.btn1, n.btn2, n.btn3, n.btn4, n.btn5].filter(still => still.activeInTree)) {
        f.drag(node, [0, -300])
        f.wait(1.5)
      }
    },
    fail: 'none',
  },
  (l, n) => {
    const { scaleNode: scale, scaleLeft, scaleRight } = n
    const pans = [scaleLeft, scaleRight]
    const onLeft = new Set([n.btn3, n.btn4, n.btn5])
    const onRight = new Set([n.btn1, n.btn2])
    hang(onLeft, n.areaLeft)
    hang(onRight, n.areaRight)

    function scaleAction() {
      if (l.isEnd) return
      const isEmpty = onLeft.size + onRight.size === 0
      const angle = isEmpty ? LEVEL : angles[onLeft.size - onRight.size]!
      for (const part of [scale, ...pans]) part.stop()
      scale.run(turnTo(angle, isEmpty ? 0.7 : 0.5))
      for (const pan of pans) pan.run(turnTo(-angle, 0.7))
      if (!isEmpty) return
      l.isEnd = true
      l.after(0.7, () => {
        common.addVibrate()
        n.boy.frame(1)
        l.sound('lineUp')
        l.playRightAction(l.root, v(40, -330))
      })
    }

    function hang(things: Set<Node>, landing: Node) {
      for (const thing of things) {
        l.drag(thing, {
          top: true,
          gate: () => things.has(thing),
          drop({ nudged }) {
            if (nudged || liesOn(thing, landing)) return l.goHome(thing)
            things.delete(thing)
            // With a neighbour gone, the middle balloon gets its full touch area.
            if (things === onLeft) {
              n.btn4.area = null
              n.btn4.order = 1
            }
            l.clickMusic()
            thing.run(par(moveBy(0, things === onLeft ? 150 : -100, 0.3), fadeOut(0.3)))
            l.after(0.6, () => {
              thing.remove()
              scaleAction()
            })
          },
        })
      }
    }
  },
)
