import { bubble, level, liesOn, moveBy, OptionFlag, person, pic, place, repeat, v } from '../kit/index.ts'

const WIDTH = 750

export default level(
  907,
  OptionFlag,
  {
    title: '如何让女神倒追你？',
    nodes: {
      street: place('street'),
      boy1: person('xiaoming', { pose: 'hold', hold: 'bouquet', face: 'shy' }, -170, -150, 290),
      boy2: person('xiaoming', { pose: 'run', hold: 'handbag', face: 'laugh' }, -170, -150, 290, { hidden: true }),
      girl1: person('xiaomei', { pose: 'hips', face: 'bored' }, 150, -150, 290),
      girl2: person('xiaomei', { pose: 'run', face: 'shout' }, 150, -150, 290, { hidden: true }),
      says: bubble('不感兴趣', 170, 60, { tail: 0 }),
      chase: bubble('还我包！', -20, 60, { tail: 0, hidden: true }),
      diamond: pic('gem-stone', -250, -380, 110),
      money: pic('money-bag', -90, -380, 115),
      redCar: pic('racing-car', 80, -380, 140),
      redBag: pic('handbag', 250, -350, 120),
    },
    hint: '她不追人，可是会追自己的东西。',
    answer: '把她的手提包拖给小明，他一跑，她就追。',
    caption: '追到之后，请把包还给人家，再道个歉。',
    solve: (f, n) => f.drag(n.redBag, n.boy1),
    fail: (f, n) => f.drag(n.diamond, n.boy1),
  },
  (l, n) => {
    const { redBag, boy1, boy2, girl1, girl2 } = n
    l.rightPause = 1.5
    for (const one of [boy1, girl1]) l.tap(one, () => l.wrongOn(one))
    for (const prop of [redBag, n.diamond, n.money, n.redCar]) {
      l.drag(prop, {
        grow: true,
        drop() {
          if (prop === redBag && liesOn(redBag, boy1)) return run()
          prop.pos = l.home(prop)
          l.after(0.1, () => l.wrongOn(prop))
        },
      })
    }
    function run() {
      l.isEnd = true
      redBag.active = false
      n.says.active = false
      l.swap(boy1, boy2)
      const hops = (sound: boolean) => repeat(10, l.hop(1, 0.15, 40, sound))
      l.after(0.2, () => {
        l.sound('run')
        boy2.run(hops(true))
        boy2.run(moveBy(WIDTH, 0, 1.5))
      })
      l.after(0.6, () => {
        l.swap(girl1, girl2)
        n.chase.active = true
        girl2.run(hops(false))
        girl2.run(moveBy(WIDTH, 0, 1.5))
      })
      l.after(2.4, () => {
        n.chase.active = false
      })
      l.after(3.4, () => l.playRightAction(l.root, v(0, -150)))
    }
  },
)
