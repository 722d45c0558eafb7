import { box, bubble, ClickEvent, level, person, pic, place, pushButton, text, v } from '../kit/index.ts'

export default level(
  1393,
  ClickEvent,
  {
    title: '吃满分早餐！',
    nodes: {
      room: place('dining-room'),
      frame: box(-70, -60, 330, 360, { line: '#ffc93c', lineWidth: 14, round: 30, hidden: true }),
      human11: person('xiaoming', { pose: 'sit', face: 'happy' }, -70, -70, 300, {
        frames: [{ face: 'grumpy' }, { pose: 'cheer', face: 'full' }],
      }),
      '#table': box(-20, -285, 620, 60, { fill: '#d99556', line: '#b9743a', lineWidth: 6, round: 18 }),
      dish: pic('plate', -70, -235, 260),
      food1_in: pic('dough-stick', -140, -225, 105, { hidden: true }),
      food2_in: [-55, 15].map(x => pic('egg', x, -222, 74, { hidden: true })),
      food1: pic('dough-stick', 240, 70, 140, { z: 1 }),
      food2: pic('egg', 240, -110, 110, { z: 1 }, { '#two': text('×2', 60, -30, 36) }),
      dialog: bubble('不太够吃呀！', -150, 150, { hidden: true, size: 28 }),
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
    fail: (f, n) => f.tap(n.human11),
  },
  (l, n) => {
    const { human11: eater, dialog } = n
    const foods = [
      [n.food1, [n.food1_in]],
      [n.food2, n.food2_in],
    ] as const
    let eats = false
    const serve = (i: number, onDish: boolean) => {
      const [food, served] = foods[i]!
      food.active = !onDish
      for (const one of served) one.active = onDish
    }
    foods.forEach(([food], i) => {
      l.prop(food, {
        onto: n.dish,
        tapFree: true,
        grabSound: true,
        gate: () => !eats,
        done() {
          l.clickMusic()
          serve(i, true)
          l.goHome(food, 0)
        },
      })
    })
    l.tapWrong(eater, n.dish)
    l.tap(n.ensureBtn, () => {
      if (eats) return
      eats = true
      if (foods.some(([food]) => food.active)) {
        eater.frame(1)
        l.sound('uhOh')
        dialog.active = true
        l.after(1.2, () => {
          dialog.active = false
          eater.frame(0)
          for (const i of [0, 1]) serve(i, false)
          eats = false
        })
        return
      }
      l.isEnd = true
      l.sound('flyin')
      n.frame.active = true
      eater.frame(2)
      dialog.children[0]!.text = '考100分！'
      l.after(0.8, () => {
        dialog.active = true
        l.pop(dialog)
      })
      l.after(1.6, () => l.playRightAction(l.root, v(-240, -385)))
    })
  },
)
