import { box, bubble, ClickEvent, level, moveBy, person, pic, place, pushButton, v, wordsOf } from '../kit/index.ts'

const things = ['pencil', 'eraser', 'identification-card', 'phone'] as const

export default level(
  1392,
  ClickEvent,
  {
    title: '进高考考场需要带哪些物品？',
    nodes: {
      gate: place('school-gate'),
      bagRoot: box(
        0,
        -120,
        420,
        190,
        { fill: '#61b8f0', line: '#3a86bd', lineWidth: 9, round: 40 },
        {
          bag: box(0, -10, 360, 130, { fill: '#d4ecff', round: 26 }),
        },
      ),
      inside: things.map((thing, i) => pic(thing, i * 84 - 126, -130, 78, { hidden: true })),
      zipper: pic('linked-paperclips', 190, -38, 60),
      items: things.map((thing, i) => pic(thing, i * 155 - 235, 85, 110, { z: 1 })),
      pupil: person('graduate', { pose: 'think' }, -235, -330, 210, { frames: [{ pose: 'cheer' }] }),
      says: bubble('什么不能带？', -30, -285, { tail: 'left', size: 28 }),
      ensureBtn: pushButton('确定', 170, -385, 220),
    },
    hint: '有一样东西，监考老师最不想看见。',
    answer: '把铅笔、橡皮和准考证放进文具袋，手机留在外面，再点“确定”。',
    caption: '手机：我在外面等你，加油。',
    solve(f, n) {
      f.wait(2)
      for (const i of [0, 1, 2]) if (n.items[i]!.active) f.drag(n.items[i]!, n.bagRoot)
      f.tap(n.ensureBtn)
    },
    fail: (f, n) => f.tap(n.ensureBtn),
  },
  (l, n) => {
    const { items, inside, zipper, ensureBtn, bagRoot } = n
    let packs = false
    items.forEach((item, i) => {
      l.prop(item, {
        onto: n.bag,
        tapFree: true,
        grabSound: true,
        gate: () => !packs,
        done() {
          l.clickMusic()
          item.active = false
          l.goHome(item, 0)
          inside[i]!.active = true
        },
      })
    })
    l.tapWrong(bagRoot)
    l.tap(ensureBtn, () => {
      if (packs) return
      packs = true
      l.clickMusic()
      l.sound('zipper')
      zipper.run(moveBy(-360, 0, 0.3))
      l.after(0.3, () => {
        if (inside.every((one, i) => one.active === i < 3)) {
          l.isEnd = true
          n.pupil.frame(1)
          wordsOf(n.says).text = '出发！'
          l.after(0.5, () => l.playRightAction(l.root, v(225, -265)))
          return
        }
        l.wrongOn(bagRoot)
        l.after(0.5, () => {
          packs = false
          l.goHome(zipper, 0)
          for (const one of inside) one.active = false
          for (const one of items) one.active = true
        })
      })
    })
  },
)
