import {
  area,
  bubble,
  ClickEvent,
  fadeOut,
  forever,
  leadsTo,
  level,
  minds,
  moveBy,
  person,
  pic,
  place,
  scaleTo,
  teacher,
  v,
  wait,
} from '../kit/index.ts'

export default level(
  1289,
  ClickEvent,
  {
    title: '叫醒上课睡觉的小明！',
    nodes: {
      room: place('classroom'),
      human2: teacher('lin', { pose: 'point', face: 'furious' }, -215, -165, 330),
      human3: teacher('lin', { pose: 'hips', face: 'smirk' }, -215, -165, 330, { hidden: true }),
      human1: person('xiaoming', { pose: 'sleep' }, 190, -205, 270),
      human4: person('xiaoming', { pose: 'desk', face: 'shock' }, 190, -195, 290, { hidden: true }),
      // Who taps the bubble while it shrinks does not mean the boy.
      around: area(121, -249, 105, 105, { offstage: true }),
      bubble1: pic('soap-bubble', 174, -228, 105, { anchor: [1, 0.7] }),
      bubble2: pic('hit-flash', 110, -245, 150, { hidden: true }),
      pointer2: pic('pointer-stick', 60, -202, 160, { angle: 198, anchor: [0, 0.5], hidden: true }),
      says: bubble('早上好！', -190, 95, { by: 'human3', hidden: true }),
      food: pic('hamburger', -250, -385, 105),
      pointer1: pic('pointer-stick', -20, -385, 210, { scaleX: -1 }),
      drink: pic('cup-with-straw', 225, -390, 105),
    },
    hint: '小明鼻子上挂着什么？看着就想戳一下。',
    answer: '拖动教鞭，把小明的鼻涕泡戳破。',
    caption: '梦里刚要交卷，砰的一声，全没了。',
    solve: (f, n) => f.drag(n.pointer1, n.bubble1),
    fail: (f, n) => f.tap(n.drink),
  },
  (l, n) => {
    l.tapWrong(n.human1, n.human2)
    minds(l, n.human2, '呼噜更响了！')
    const breathing = n.bubble1.run(forever(scaleTo(0.5, 1.5), scaleTo(1, 1), wait(1)))
    // Only the pointer can burst the bubble: it wiggles when the bubble is touched.
    leadsTo(l, [n.bubble1, n.around], n.pointer1)
    l.prop(n.drink)
    l.prop(n.food)
    l.prop(n.pointer1, {
      onto: n.bubble1,
      pierces: true,
      grabSound: true,
      done() {
        l.isEnd = true
        l.clickMusic()
        l.swap(n.pointer1, n.pointer2)
        breathing.stop()
        n.bubble1.run(scaleTo(1, 0.3))
        const [there, back] = [moveBy(45, -14, 0.1), moveBy(-45, 14, 0.1)]
        l.at({
          0.5: () => n.pointer2.run(there, back, wait(0.2), there, back, wait(0.2), there),
          1.4() {
            l.sound('balloonBurst')
            n.pointer2.active = false
            l.swap(n.bubble1, n.bubble2)
            l.swap(n.human1, n.human4)
            n.human4.run(l.hop(1, { silent: true }))
          },
          2() {
            l.swap(n.human2, n.human3)
            l.say(n.says)
            n.bubble2.run(fadeOut(0.2))
          },
          2.5: () => l.playRightAction(l.root, v(10, -330)),
        })
      },
    })
  },
)
