import { bubble, denies, drawing, jumpTo, level, PropArray, person, pic, place, replies, v, wordsOf } from '../kit/index.ts'

/** The smell that rises from something tasty. */
const smell = ['M-24 22q-9-11 0-22t0-22', 'M0 18q-9-11 0-22t0-22', 'M24 22q-9-11 0-22t0-22'].map(path => ({
  path,
  stroke: '#ff9f5a',
  width: 6,
}))

export default level(
  1160,
  PropArray,
  {
    title: '找出上课偷吃的同学。',
    nodes: {
      room: place('classroom'),
      student1: person('xiaoming', { pose: 'desk' }, -185, -130, 290, { frames: [{ face: 'shock' }] }),
      '#other': person('xiaohong', { pose: 'desk' }, 70, -130, 290),
      excuse: bubble('我在看书呀。', -180, 80),
      sniff: bubble('好香……', 240, -205, { by: '', tail: -1, size: 30, wrong: '铅笔不香！' }),
      dog: pic('dog', 245, -330, 170, {
        children: {
          jitui: pic('poultry-leg', -82, 6, 66, { hidden: true }),
          chat: bubble('汪！', 40, 105, { by: '', tail: -2, hidden: true }),
        },
      }),
      pencils: pic('pencil-case', 35, -385, 120),
      bag: pic('backpack', -245, -370, 130, { children: { '#smell': drawing(smell, 0, 66, [60, 50]) } }),
    },
    hint: '鼻子最灵的是谁？拿可疑的东西给它闻闻。',
    answer: '把左下角冒香气的书包拖给小狗闻。',
    caption: '书里没有鸡腿，书包里有。',
    solve: (f, n) => f.drag(n.bag, n.dog),
    fail: (f, n) => f.drag(n.bag, n.pencils),
  },
  (l, n) => {
    const { dog, bag, jitui: drumstick, chat } = n
    replies(l, dog, '汪？摸我干嘛？')
    l.items({
      moves: [bag],
      fixed: [dog, n.pencils],
      onto: [dog, n.pencils, bag],
      right: bag,
      moved(node) {
        if (node === bag && bag.meets(dog)) l.solve()
      },
      finish(node) {
        // The pencils lie in the bag's way to the dog: merely touching them costs nothing.
        l.forgive(node === bag && !n.pencils.contains(bag.toWorld()))
        return false
      },
    })
    l.bothWays(bag, dog, () => l.solve())
    l.tapCounts(dog)
    denies(l, n.student1, '我嘴里没东西！')
    l.onRight = () => l.after(0.5, bark)

    function bark() {
      l.clickMusic()
      n.sniff.active = false
      bag.part('#smell').active = false
      l.appear(drumstick, 0.2)
      dog.run(jumpTo(-105, -330, 0.6, { height: 50, count: 3 }))
      l.after(0.6, () => {
        n.student1.frame(1)
        wordsOf(n.excuse).text = '我的鸡腿！'
        l.sound('dog')
        l.appear(chat, 0.2)
      })
      l.after(1.8, () => l.playRightAction(l.root, v(-265, -365)))
    }
  },
)
