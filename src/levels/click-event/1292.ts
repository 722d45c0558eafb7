import { bubble, ClickEvent, group, level, person, pic, place, replies, TAP_SLOP, v, wiggle } from '../kit/index.ts'

export default level(
  1292,
  ClickEvent,
  {
    title: '明天郊游应该带什么？',
    nodes: {
      room: place('bedroom'),
      human: person('xiaoming', { pose: 'think' }, 0, -160, 300, {
        frames: [{ pose: 'hold', hold: 'nothing', face: 'laugh' }],
      }),
      bag2: group(0, -238, {
        hidden: true,
        children: {
          '#book': pic('exercise-book', 34, 30, 63, { angle: 12 }),
          '#food': pic('bento-box', -36, 32, 68, { angle: -20 }),
          '#bag': pic('backpack-blue', 0, 0, 100),
        },
      }),
      says: bubble('怎么这么轻？', -185, 70, { tail: 1, size: 30, hidden: true }),
      food: pic('bento-box', -245, -370, 130),
      book: pic('exercise-book', -65, -385, 110),
      bag1: pic('backpack-blue', 190, -365, 150),
    },
    hint: '人带着包，包带着什么？一样都别落下。',
    answer: '把便当和作业本都拖进书包，再把书包拖给小明。',
    caption: '便当去时吃光，作业回来还是空的。',
    solve(f, n) {
      for (const thing of [n.food, n.book]) {
        if (!thing.active) continue
        f.drag(thing, n.bag1)
        f.wait(0.6)
      }
      f.drag(n.bag1, n.human)
    },
    fail: (f, n) => f.drag(n.bag1, n.human),
  },
  (l, n) => {
    let packed = 0
    l.tapWrong(n.human)
    replies(l, n.human, '我自己会走！')
    for (const thing of [n.food, n.book]) {
      l.prop(thing, {
        onto: [n.bag1, n.human],
        grabSound: true,
        done: onto => {
          if (onto === n.bag1) return l.flyInto(thing, n.bag1, () => packed++)
          // Food and book go into the bag, not into the boy's hands.
          l.goHome(thing)
          wiggle(n.bag1)
        },
      })
    }
    // Dragging the bag makes the things that are not yet in it wiggle.
    n.bag1.on('up', ({ maxDistance }) => {
      if (maxDistance <= TAP_SLOP || l.ignoresTouches) return
      for (const thing of [n.food, n.book]) if (thing.active) wiggle(thing)
    })
    l.prop(n.bag1, {
      onto: n.human,
      when: () => packed + l.flights.size === 2,
      early() {
        l.say(n.says, 1.8, packed ? '还少一样！' : '怎么这么轻？')
        l.miss(n.bag1)
      },
      grabSound: true,
      done() {
        l.isEnd = true
        // He may still complain of the half-packed bag.
        n.says.active = false
        l.sound('zipper')
        l.swap(n.bag1, n.bag2)
        n.human.frame(1)
        l.at({
          0.5() {
            l.say(n.says, undefined, '郊游去喽！')
            n.human.run(l.hop(2))
            n.bag2.run(l.hop(2, { silent: true }))
          },
          1.5: () => l.playRightAction(l.root, v(215, -330)),
        })
      },
    })
    l.tapCounts(n.human)
  },
)
