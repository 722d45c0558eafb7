import {
  bubble,
  hold,
  level,
  moveBy,
  moveTo,
  OptionFlag,
  pic,
  place,
  replies,
  TAP_SLOP,
  type Touch,
  turnTo,
  type Vec,
  v,
  WIDTH,
  wantsTap,
  wiped,
  wordsOf,
} from '../kit/index.ts'

const STEEP = 10

export default level(
  296,
  OptionFlag,
  {
    title: '石头挡住蜗牛的路了。',
    nodes: {
      meadow: place('meadow'),
      '#home': pic('house-with-garden', 270, -330, 150),
      '#post': pic('tree-stump', 0, -215, 190),
      barRoot: pic('plank', 0, -125, 640),
      snail: pic('snail', -200, -37, 130, { scaleX: -1 }),
      rock: pic('stone', 60, -33, 140),
      says: bubble('借过一下……', -195, 120, { by: 'snail', tail: 0, wrong: '我的壳要扁了！' }),
    },
    hint: '木板是活的。往哪边斜，石头就往哪边滚。',
    answer: '按住木板右端往下拖，让右边斜下去，石头就滚走了。',
    caption: '蜗牛回家，一路绿灯，就是有点慢。',
    solve(f, n) {
      const { x, y } = n.barRoot.toParent(v(240, 0))
      f.draw(n.barRoot, [
        [x, y],
        [210, -400],
      ])
    },
    fail: (f, n) => f.tap(n.rock),
  },
  (l, n) => {
    const { barRoot, snail, rock } = n
    l.rightPause = 1.5
    replies(l, rock, '我又没长腿！')
    l.tapWrong(snail, rock)
    // The rock is too heavy to be dragged, but a stroke makes it wiggle.
    wantsTap(l, rock)
    l.drag(barRoot, {
      moves: false,
      move(touch) {
        const { x, y } = l.root.fromWorld(touch)
        const gripped = l.root.fromWorld({ x: touch.startX, y: touch.startY })
        // The bar turns about its middle: gripped near that, a small stroke would turn it too far.
        if (Math.abs(touch.startX - barRoot.toWorld().x) < 60) return
        const side = touch.startX > barRoot.toWorld().x ? 1 : -1
        const [dx, dy] = [side * Math.max(150, side * (x - barRoot.x)), y - gripped.y]
        const angle = (-Math.atan(dy / dx) * 180) / Math.PI
        barRoot.angle = Math.min(STEEP, Math.max(-STEEP, angle))
        if (angle > STEEP) win()
        else if (angle < -STEEP) lose()
      },
      drop({ tapped, touch }) {
        const side = Math.sign(touch.x - barRoot.toWorld().x)
        barRoot.run(turnTo(tapped ? side * 5 : barRoot.angle, 0.1), turnTo(0, 0.2))
      },
    })
    // The bar's right end can also be pressed down: by a finger that rests on it, or by a stroke from above.
    const isRight = ({ x }: Vec) => x > barRoot.toWorld().x + 60
    const press = () => {
      barRoot.angle = STEEP
      win()
    }
    let resting: Touch | undefined
    barRoot.on('start', touch => (resting = touch))
    hold(l, barRoot, 0.8, () => {
      if (resting && isRight(resting) && resting.maxDistance <= TAP_SLOP) press()
    })
    let pressed = 0
    wiped(l, barRoot, (from, to) => {
      pressed = isRight(to) ? pressed + from.y - to.y : 0
      if (pressed > 30) press()
    })
    // Both stand on the bar, however it leans.
    l.each(() => {
      for (const node of [snail, rock]) node.y = l.home(node).y - Math.tan((barRoot.angle * Math.PI) / 180) * node.x
    })
    function win() {
      l.isEnd = true
      l.sound('roll')
      wordsOf(n.says).text = '谢谢！'
      rock.run(moveBy(WIDTH, 0, 0.5))
      l.after(0.5, () => {
        barRoot.run(turnTo(0, 0.2))
        for (let i = 0; i < 3; i++) {
          l.after(i * 0.6, () => {
            l.clickMusic()
            snail.run(moveBy(140, 0, 0.5))
          })
        }
      })
      l.after(2.4, () => l.playRightAction(l.root, v(85, -30)))
    }
    function lose() {
      l.isPlaying = true
      l.sound('roll')
      rock.run(moveTo(snail.x, snail.y, 0.3))
      l.after(0.3, () => {
        for (const node of [rock, snail]) node.run(moveBy(-500, 0, 0.7))
      })
      l.after(1, () => l.playWrongAction())
      l.after(1.4, () => {
        barRoot.angle = 0
        for (const node of [rock, snail]) {
          node.stop()
          node.pos = l.home(node)
        }
        l.isPlaying = false
      })
    }
  },
)
