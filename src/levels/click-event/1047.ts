import {
  bubble,
  ClickPlaces,
  call,
  distance,
  drawing,
  level,
  moveTo,
  type Node,
  overlap,
  par,
  person,
  pic,
  place,
  scaleTo,
  v,
  wordsOf,
} from '../kit/index.ts'

/** A part of the duck dropped this near to where another part belongs is wrong, unless it also touches its own place. */
const NEAR = 50

export default level(
  1047,
  ClickPlaces,
  {
    title: '这是个啥？',
    nodes: {
      pond: place('river', { ground: -260 }),
      // No grass grows out of the beak.
      '#grass': drawing([{ circle: [235, -312, 42], fill: '#b3df93' }], 0, 0, [0, 0]),
      boy: person('xiaoming', { pose: 'think' }, -227, -140, 260, { frames: [{ pose: 'hug', face: 'laugh' }] }),
      duck: pic('duck-blank', 70, -85, 380),
      clothTarget: pic('duck-shirt', 95, -130, 205, { hidden: true }),
      coverTarget: pic('duck-beak', 232, -40, 100, { hidden: true }),
      eyeTarget: pic('duck-eye', 155, 0, 54, { hidden: true }),
      says: bubble('土豆？香蕉？', -215, 50, { tail: -1, size: 30, wrong: '哪儿跟哪儿呀！' }),
      eye: pic('duck-eye', -215, -365, 100),
      cloth: pic('duck-shirt', 5, -365, 150),
      cover: pic('duck-beak', 225, -365, 130),
    },
    hint: '光秃秃的谁认得出来？帮它打扮打扮。',
    answer: '把下面的眼睛、衣服和嘴巴，一样一样拖到黄色的身体上。',
    caption: '嘎！人靠衣装，鸭也一样。',
    solve(f, n) {
      const parts = { eye: n.eyeTarget, cloth: n.clothTarget, cover: n.coverTarget }
      for (const [name, target] of Object.entries(parts)) {
        const part = n[name as keyof typeof parts]
        if (part.active) f.drag(part, target)
        f.wait(0.4)
      }
    },
    fail: (f, n) => f.drag(n.eye, n.boy),
  },
  (l, n) => {
    const places = [n.eyeTarget, n.clothTarget, n.coverTarget]
    const dress = (part: Node, target: Node) =>
      l.prop(part, {
        onto: [target, n.duck],
        dropSound: true,
        top: true,
        done(onto, { touch }) {
          // Dropping a part where another one belongs is wrong. Pulling the duck to the part chooses no place, and is right.
          const isElsewhere = touch.target === part && places.some(place => place !== target && distance(part, place) < NEAR)
          if (onto === n.duck && isElsewhere && !overlap(part, target)) return l.miss(part)
          l.flights.add(part)
          const count = l.flights.size
          l.isEnd = count === 3
          part.run(
            par(moveTo(target.x, target.y, 0.3), scaleTo(target.width / part.width, 0.3)),
            call(() => {
              l.swap(part, target)
              wordsOf(n.says).text = count > 1 ? '有点像了……' : '还是不像……'
              if (count === 3) quack()
            }),
          )
        },
      })
    dress(n.eye, n.eyeTarget)
    dress(n.cloth, n.clothTarget)
    dress(n.cover, n.coverTarget)
    l.tapWrong(n.duck)
    l.tapCounts(n.duck)

    function quack() {
      l.sound('duck')
      n.boy.frame(1)
      wordsOf(n.says).text = '是鸭子！'
      for (const part of [n.duck, n.clothTarget, n.coverTarget, n.eyeTarget]) part.run(l.shake(3, { distance: 20, axis: 'y' }))
      l.after(0.3, () => l.playRightAction(l.root, v(0, -350)))
    }
  },
)
