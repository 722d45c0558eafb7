import { box, bubble, ClickEvent, level, person, pic, place, pushButton, table, v, wiggle } from '../kit/index.ts'

export default level(
  1393,
  ClickEvent,
  {
    title: '吃满分早餐！',
    nodes: {
      room: place('dining-room'),
      // Shows that a stick and two eggs make 100.
      frame: box(-150, -206, 244, 140, { line: '#ffc93c', lineWidth: 12, round: 30, z: 1, hidden: true }),
      human11: person('xiaoming', { pose: 'sit', face: 'happy' }, -150, -70, 300, {
        frames: [{ face: 'grumpy' }, { face: 'laugh' }],
      }),
      '#table': table(0, -250, 680, 190),
      dish: pic('plate', -150, -235, 250),
      from: pic('plate', 175, -235, 290),
      food1_in: pic('dough-stick', -222, -205, 105, { hidden: true }),
      food2_in: [-150, -80].map(x => pic('egg', x, -208, 76, { hidden: true })),
      food1: pic('dough-stick', 85, -190, 140, { z: 1, area: [100, 150] }),
      food2: pic('egg', 185, -205, 90, {
        z: 1,
        area: [110, 110],
        children: { '#other': pic('egg', 66, 0, 90, { blocks: true }) },
      }),
      dialog1: bubble('不太够吃呀！', 60, 130, { hidden: true, size: 28, by: 'human11' }),
      dialog2: bubble('这下子可以\n考高分了！', 90, 130, { hidden: true, size: 28, by: 'human11' }),
      ensureBtn: pushButton('开吃', 170, -390, 220),
    },
    hint: '一根油条像什么？两个鸡蛋像什么？',
    answer: '把油条和鸡蛋都放到盘子上，摆成100，再点“开吃”。',
    caption: '一根油条两个蛋，考试前的老规矩。',
    solve(f, n) {
      f.wait(2)
      if (n.food1.active) f.drag(n.food1, n.dish)
      if (n.food2.active) f.drag(n.food2, n.dish)
      f.tap(n.ensureBtn)
    },
    fail: 'none',
  },
  (l, n) => {
    const { human11: eater, dialog1, dialog2 } = n
    const foods = [
      [n.food1, [n.food1_in]],
      [n.food2, n.food2_in],
    ] as const
    let isEating = false
    const serve = (i: number, onDish: boolean) => {
      const [food, served] = foods[i]!
      food.active = !onDish
      for (const node of served) node.active = onDish
    }
    foods.forEach(([food], i) => {
      l.prop(food, {
        onto: [n.dish, eater],
        missFree: true,
        grabSound: true,
        gate: () => !isEating,
        done() {
          l.clickMusic()
          serve(i, true)
          l.goHome(food, 0)
        },
      })
    })
    // The whole plate may be pushed over to the boy.
    n.from.on('up', touch => {
      if (l.ignoresTouches || isEating) return
      const isServed = [n.dish, eater].some(goal => goal.contains(touch))
      if (!isServed || !l.isMeantFor(touch, n.from)) return
      l.clickMusic()
      for (const i of [0, 1]) serve(i, true)
    })
    l.tap(n.dish, () => {
      for (const [food] of foods) wiggle(food)
    })
    l.tap(n.ensureBtn, () => {
      if (isEating) return
      isEating = true
      if (foods.some(([food]) => food.active)) {
        eater.frame(1)
        l.sound('uhOh')
        l.pop(dialog1)
        l.after(1.2, () => {
          dialog1.active = false
          eater.frame(0)
          for (const i of [0, 1]) serve(i, false)
          isEating = false
        })
        return
      }
      l.isEnd = true
      l.sound('flyin')
      n.frame.active = true
      eater.frame(2)
      l.after(0.8, () => l.pop(dialog2))
      l.after(1.6, () => l.playRightAction(l.root, v(-240, -385)))
    })
  },
)
