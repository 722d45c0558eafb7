import {
  area,
  bubble,
  drawing,
  fadeOut,
  level,
  moveBy,
  moveTo,
  NUDGE,
  onAnyGesture,
  par,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  type Shape,
  sayAside,
  scaleTo,
  TAP_SLOP,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

const bricks = Array.from({ length: 5 }, (_, row) =>
  Array.from(
    { length: 15 },
    (_, i): Shape => ({ box: [i * 94 - 705 + (row % 2) * 47, row * 50 - 122, 86, 42], round: 8, fill: '#e8a878' }),
  ),
).flat()

const clamp = (x: number, low: number, high: number) => Math.min(high, Math.max(low, x))

/** x of the hole before the wall is moved. */
const START = 388
/** The beam of light from the lens down to the hole. */
const beam = [
  [-133, 32],
  [-93, 100],
  [50, 52],
  [50, -49],
  [-50, -49],
] as const

export default level(
  969,
  SceneState,
  {
    title: '别被发现，偷偷溜进去！',
    nodes: {
      gate: place('school-gate'),
      headmaster: person('headmaster', { pose: 'hips', face: 'furious' }, -225, 75, 270, {
        button: ['onClickHeadmaster'],
        frames: [{ face: 'think' }],
      }),
      wallNode: drawing([{ box: [-710, -130, 1420, 262], round: 8, fill: '#c98258' }, ...bricks], 200, -90, [1420, 262]),
      sign: bubble('迟到禁止入内！', -25, 120, { tail: 'left', size: 28, wrong: '我都看着呢！' }),
      // The hole's rim already shows at the card's edge.
      holeNode: drawing([{ path: 'M-75 75V0A75 75 0 0 1 75 0V75Z', fill: '#4a3340' }], START, -150, [150, 150], {
        scale: 0.65,
        button: ['onClickHole'],
        offstage: true,
      }),
      dogNode1: pic('dog-face', 540, -150, 90, { hidden: true }),
      dogNode2: pic('dog', 540, -190, 170, { hidden: true }),
      lightNode: drawing([{ outline: beam, fill: '#ffe066', alpha: 0.5 }], 240, -150, [0, 0], { hidden: true, z: 1 }),
      '#paws': [70, 150, 230, 310].map((x, i) => pic('paw-prints', x, -375 + (i % 2) * 24, 42, { angle: 70, opacity: 110 })),
      ladder: pic('ladder', 62, -245, 175, { button: ['onBtn', '1'] }),
      boyNode1: person('xiaoming', { pose: 'hug', face: 'worried' }, -85, -310, 220),
      // The handle of the magnifier that the cat hides sticks out behind it.
      handle: pic('magnifier', -195, -330, 100),
      catNode: pic('cat', -250, -345, 135, { z: 1 }),
      magnifierNode: pic('magnifier', -235, -225, 130, { hidden: true, scale: 0, z: 2 }),
      wordNode1: bubble('喵～', 60, -100, { hidden: true, size: 34, by: 'catNode' }),
      before: area(240, -260, 150, 110),
      rightNode: rightMark(245, -300),
    },
    hint: '推开墙看看右边。洞太小？猫咪藏着能变大的！',
    answer: '把墙往左推到露出墙洞，点三下猫，把猫拖到洞口引走狗，再把放大镜拖到洞上。',
    caption: '校长：刚才好像有只猫？',
    solve(f, n) {
      for (let i = 0; i < 4 && n.holeNode.x > 260; i++) f.swipe(n.wallNode, 240 - n.holeNode.x, 0)
      for (let i = 0; i < 3 && !n.magnifierNode.active; i++) f.tap(n.catNode)
      f.wait(0.3)
      if (n.catNode.active) f.drag(n.catNode, n.holeNode)
      f.wait(4)
      f.drag(n.magnifierNode, n.holeNode)
    },
    fail: (f, n) => f.tap(n.ladder),
  },
  (l, n) => {
    const { wallNode: wall, holeNode: hole, catNode: cat, magnifierNode: lens } = n
    const { dogNode1: dogFace, dogNode2: dog, boyNode1: boy, lightNode: light, wordNode1: meow } = n
    /** What is to be done next: free the lens from under the cat, lure the dog away, enlarge the hole. */
    let task: 'free' | 'lure' | 'enlarge' = 'free'
    let taps = 0
    const isLuring = () => task === 'lure'

    l.drag([wall, hole], {
      moves: false,
      move({ dx }) {
        wall.x = clamp(wall.x + dx, -100, 200)
        hole.x = clamp(hole.x + dx, 240, 540)
      },
    })
    // The cat sits on the magnifier: a pull at the handle frees it, a tap does not.
    onAnyGesture(l, n.handle, ({ maxDistance }) => (maxDistance > TAP_SLOP ? free() : wiggle(cat)))
    l.tap(cat, () => {
      l.clickMusic()
      if (task === 'free') stir()
    })
    l.setTouch(
      cat,
      [
        { on: hole, when: isLuring, run: lure },
        // The cat may also be dropped in front of the hole.
        { on: n.before, when: () => isLuring() && hole.x < 300, run: lure },
      ],
      { move: ({ maxDistance }) => maxDistance > NUDGE && free() },
    )
    l.setTouch(lens, [
      { on: hole, when: isLuring, run: comeTooEarly },
      { on: hole, when: () => task === 'enlarge', run: enlarge },
    ])
    l.tapCounts(hole)

    return {
      onClickHole() {
        if (task === 'enlarge' || l.isPlaying) return
        peep()
        l.wrongOn(dogFace)
        sayAside(l, n.sign, '旺财，看好门！', 1.8)
      },
      onClickHeadmaster() {
        if (l.isEnd) return
        l.clickMusic()
        n.sign.run(l.shake(2, { distance: 8, seconds: 0.1 }))
      },
    }

    // The lens under the cat

    function stir() {
      taps++
      wiggle(n.handle)
      if (taps >= 3) free()
    }
    function free() {
      if (task !== 'free') return
      task = 'lure'
      n.handle.active = false
      l.pop(lens, 0.1)
    }

    // The dog in the hole

    function comeTooEarly() {
      l.goHome(lens)
      peep()
    }
    function peep() {
      l.isPlaying = true
      l.sound('dog')
      lookOut()
      l.after(0.6, () => {
        dogFace.active = false
        l.isPlaying = false
      })
    }
    function lookOut() {
      dogFace.at(hole.x, hole.y)
      dogFace.active = true
    }
    function lure() {
      task = 'enlarge'
      l.isPlaying = true
      cat.at(hole.x - 120, hole.y - 90)
      cat.run(l.pulse(1.2, { times: 2, seconds: 0.6 }))
      meow.at(cat.x - 70, cat.y + 120)
      meow.active = true
      l.sound('cat')
      l.at({
        1.4() {
          meow.active = false
          lookOut()
        },
        1.8: chase,
        3.1() {
          cat.active = false
          dog.active = false
          l.isPlaying = false
        },
      })
    }
    /** The dog drives the cat out of the picture. */
    function chase() {
      l.sound('run')
      dogFace.active = false
      dog.at(hole.x + 20, hole.y - 90)
      dog.active = true
      // Both run past behind him.
      boy.z = 2
      cat.run(moveBy(-800, 0, 1))
      dog.run(moveBy(-900, 0, 1.2))
    }

    // The empty hole

    /** The light of the lens makes the hole large enough for the boy. */
    function enlarge() {
      l.isEnd = true
      lens.at(hole.x - 105, hole.y + 50)
      light.at(hole.x, hole.y)
      l.appear(light, 0.3)
      l.sound('scale')
      l.at({
        0.6() {
          lens.active = false
          light.active = false
          hole.run(par(scaleTo(1.15, 0.6), moveBy(0, 16, 0.6)))
        },
        1.3: slipIn,
        2.6: () => l.playRightAction(),
      })
    }
    function slipIn() {
      const { x, y } = hole
      boy.run(moveTo((boy.x + x) / 2, -200, 0.3), par(moveTo(x, y - 20, 0.4), scaleTo(0.6, 0.4)))
      l.after(0.7, () => {
        l.sound('surprise')
        boy.run(fadeOut(0.5))
        n.headmaster.frame(1)
        wordsOf(n.sign).text = '今天没人迟到？'
      })
    }
  },
)
