import {
  area,
  bubble,
  ClickEvent,
  drawing,
  level,
  liesOn,
  moveBy,
  onAnyGesture,
  person,
  pic,
  place,
  pushButton,
  quips,
  text,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

const things = ['pencil', 'eraser', 'identification-card', 'phone'] as const

export default level(
  1392,
  ClickEvent,
  {
    title: '进高考考场\n需要带哪些物品？',
    nodes: {
      desk: place('desk-top'),
      bagRoot: drawing(
        [
          { box: [-215, -115, 430, 215], round: 40, fill: '#3a86bd' },
          { box: [-215, -105, 430, 205], round: 40, fill: '#61b8f0' },
          { box: [-185, -35, 370, 105], round: 26, fill: '#d4ecff' },
          { box: [-185, 76, 370, 10], round: 5, fill: '#2a6b9c' },
        ],
        0,
        -200,
        [430, 215],
        {
          children: {
            bag: area(0, 18, 370, 120),
            '#label': text('文具袋', 0, -72, 40, { colour: '#ffffff', outline: '#2a6b9c', outlineWidth: 6 }),
          },
        },
      ),
      inside: things.map((thing, i) => pic(thing, i * 84 - 126, -182, 78, { hidden: true })),
      zipper: pic('zip-pull', 190, -119, 52, { angle: 90 }),
      items: things.map((thing, i) => pic(thing, [-215, -50, 115, 152][i]!, 15, 110, { z: 1, exactTouch: thing === 'phone' })),
      pupil: person('graduate', { pose: 'peek', face: 'think' }, -215, 175, 195, { frames: [{ face: 'laugh' }] }),
      says: bubble('什么不能带？', -10, 136, { tail: 'left', size: 28, wrong: '白跑一趟！' }),
      ensureButton: pushButton('确定', 0, -385, 220),
    },
    hint: '有一样东西，监考老师最不想看见。',
    answer: '把铅笔、橡皮和准考证放进文具袋，手机留在外面，再点“确定”。',
    caption: '手机：我在外面等你，加油。',
    solve(f, n) {
      f.wait(2)
      for (const i of [0, 1, 2]) if (n.items[i]!.active) f.drag(n.items[i]!, n.bagRoot)
      if (n.inside[3]!.active) f.tap(n.inside[3]!)
      f.tap(n.ensureButton)
    },
    fail: (f, n) => f.tap(n.ensureButton),
  },
  (l, n) => {
    const { items, inside, zipper, ensureButton, bagRoot } = n
    let isPacking = false
    items.forEach((item, i) => {
      const pack = () => {
        l.clickMusic()
        item.active = false
        l.goHome(item, 0)
        inside[i]!.active = true
      }
      l.prop(item, {
        onto: bagRoot,
        grabSound: true,
        gate: () => !isPacking,
        done: pack,
      })
      // The button lies just below the bag: a thing dropped on it went a little too far, which costs nothing.
      item.on('up', () => l.forgive(liesOn(item, ensureButton)))
      quips(l, item, n.pupil, '我手心全是汗！')
      // A tap packs a thing, too.
      l.tap(item, () => {
        if (!isPacking) pack()
      })
    })
    // A touch on a packed thing takes it out again.
    inside.forEach((node, i) => {
      onAnyGesture(l, node, () => {
        if (isPacking) return
        l.clickMusic()
        l.swap(node, items[i]!)
      })
    })
    const isEmpty = () => inside.every(node => !node.active)
    // Whoever has packed something means to shut the bag.
    onAnyGesture(l, zipper, () => wiggle(isEmpty() ? zipper : ensureButton))
    l.tap(bagRoot, () => {
      if (isPacking) return
      if (isEmpty()) l.wrongOn(bagRoot)
      else wiggle(ensureButton)
    })
    l.tapCounts(bagRoot)
    l.tap(ensureButton, () => {
      if (isPacking) return
      isPacking = true
      l.clickMusic()
      l.sound('zipper')
      zipper.run(moveBy(-360, 0, 0.3))
      l.after(0.3, () => {
        if (inside.every((node, i) => node.active === i < 3)) {
          l.isEnd = true
          n.pupil.frame(1)
          wordsOf(n.says).text = '出发去考场！'
          l.after(0.5, () => l.playRightAction(l.root, v(225, -265)))
          return
        }
        l.wrongOn(bagRoot)
        l.after(0.5, () => {
          isPacking = false
          l.goHome(zipper, 0)
          for (const node of inside) node.active = false
          for (const node of items) node.active = true
        })
      })
    })
  },
)
