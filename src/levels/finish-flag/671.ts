import {
  bubble,
  drawing,
  FinishFlag,
  level,
  liesOn,
  moveBy,
  moveTo,
  onAnyGesture,
  par,
  person,
  pic,
  place,
  points,
  scaleTo,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  671,
  FinishFlag,
  {
    title: '帮小猫拿到鱼！',
    nodes: {
      kitchen: place('kitchen', { ground: -200 }),
      sight: drawing([{ outline: points('0,0 350,40 350,-330 60,-330'), fill: '#ffc93c70' }], 30, 40, [0, 0]),
      // The rug marks the place where granny does not see the cat.
      '#mat': pic('rug', 0, -265, 300),
      bagArray: [
        pic('cat', -250, -230, 150, { scaleX: -1, z: 1 }),
        person('granny', { pose: 'hips', face: 'neutral' }, 0, -60, 300, {
          frames: [
            { pose: 'hips', face: 'neutral', flip: true },
            { pose: 'shrug', face: 'surprised' },
          ],
        }),
        pic('fish', 260, -230, 130),
      ],
      eyes: pic('eyes', 125, 55, 62),
      says: bubble('我只看得见这边', -190, 150, { tail: 2, size: 30, wrong: '抓到你啦！' }),
    },
    hint: '奶奶只看一边。走到她脚下，再让她转个身。',
    answer: '先把小猫拖到奶奶脚下停住，点奶奶让她看左边，再把小猫拖到鱼那里。',
    caption: '奶奶：我的鱼呢？小猫：我也没看见。',
    solve(f, n) {
      f.wait(1)
      const [cat, granny] = n.bagArray
      f.drag(cat, [0, -330])
      f.wait(0.3)
      if (n.eyes.x > 0) f.tap(granny)
      f.wait(0.3)
      f.drag(cat, n.bagArray[2])
    },
    fail: (f, n) => f.drag(n.bagArray[0], n.bagArray[2]),
  },
  (l, n) => {
    const [cat, granny, fish] = n.bagArray
    let isRight = true
    let isRunning = false
    l.init = () => {
      isRight = true
      isRunning = false
      l.isPlaying = false
      for (const node of n.bagArray) node.pos = l.home(node)
      look()
    }
    let isTurning = false
    onAnyGesture(l, granny, turn)
    // Where the cat stands in front of granny, a tap on it means her.
    l.tap(cat, () => liesOn(cat, granny) && turn())
    let travelled = 0
    // The cat counts as hidden until more than four fifths of it stick out.
    const hidden = granny.width / 2 + 40
    l.drag(cat, {
      grab() {
        travelled = 0
      },
      move({ dx, dy }) {
        travelled += Math.hypot(dx, dy)
        if (travelled > 100) isRunning = true
        const seen = isRight ? cat.x > granny.x + hidden : cat.x < granny.x - hidden
        if (!isRunning || !seen) return
        isRunning = false
        l.isPlaying = true
        l.sound('angry')
        for (const node of [granny, n.eyes, n.sight]) node.run(moveBy(cat.x - granny.x, cat.y + 130 - granny.y, 0.3))
        // She holds it until the mark is gone.
        l.release(cat)
        l.wrongOn(cat)
      },
      drop() {
        l.clickMusic()
        isRunning = false
        if (liesOn(cat, fish)) l.solve()
      },
    })
    // The fish can also be dragged to the cat, as long as granny does not see it.
    l.bothWays(cat, fish, undefined, () => !isRight && cat.x >= granny.x - hidden)
    l.onRight = () => {
      cat.run(moveTo(fish.x - 40, fish.y + 20, 0.1))
      fish.run(par(scaleTo(0.6, 0.2), moveTo(fish.x + 28, fish.y + 12, 0.2)))
      l.sound('eat')
      granny.frame(2)
      wordsOf(n.says).text = '咦，鱼呢？'
      l.playRightAction(l.root, v(180, -40))
    }

    function look() {
      granny.frame(isRight ? 0 : 1)
      n.sight.scaleX = isRight ? 1 : -1
      n.sight.at(isRight ? 30 : -30, 40)
      n.eyes.run(moveTo(isRight ? 125 : -125, 55, 0.1))
    }

    function turn() {
      // The second tap of a double tap does not turn granny back again.
      if (isTurning) return
      isTurning = true
      l.after(0.4, () => {
        isTurning = false
      })
      isRight = !isRight
      l.clickMusic()
      look()
    }
  },
)
