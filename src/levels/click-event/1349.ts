import { bubble, ClickEvent, level, moveBy, person, pic, place, quipsAtTouch, scaleTo, v, wait, wiggle } from '../kit/index.ts'

export default level(
  1349,
  ClickEvent,
  {
    title: '放假了一定要带什么回家？',
    nodes: {
      gate: place('school-gate'),
      human1: person('tiedan', { pose: 'cheer' }, -10, -165, 300),
      human2: person('tiedan', { pose: 'walk', face: 'cry', wear: 'schoolbag', flip: true }, -10, -165, 300, { hidden: true }),
      dialog1: bubble('终于放假喽！', -10, 40, { wrong: '空手真轻松！' }),
      dialog2: bubble('寒假作业～\n好烦～', -10, 50, { scale: 0 }),
      tears: [120, 40, -40, -120].map((x, i) => pic('droplet', x, -275 - (i % 2) * 18, 50, { hidden: true })),
      gameBoy: pic('game-console', -225, -365, 150),
      bag: pic('backpack-blue', 0, -375, 130),
      homework: pic('holiday-homework', 225, -365, 125),
    },
    hint: '想带的不一定要带，不想带的……',
    answer: '把假期作业拖进书包，再把书包拖给铁蛋。',
    caption: '假期有多长，作业就有多厚。',
    solve(f, n) {
      if (n.homework.active) {
        f.drag(n.homework, n.bag)
        f.wait(0.6)
      }
      f.drag(n.bag, n.human1)
    },
    fail: (f, n) => f.drag(n.bag, n.human1),
  },
  (l, n) => {
    let isPacked = false
    l.tapWrong(n.human1)
    l.prop(n.gameBoy)
    quipsAtTouch(l, n.gameBoy, n.human1, '会被没收的！')
    l.prop(n.homework, {
      onto: [n.bag, n.human1],
      grabSound: true,
      done(onto) {
        if (onto === n.bag) return l.flyInto(n.homework, n.bag, () => (isPacked = true))
        // The homework goes into the bag, not into the boy's hands.
        l.goHome(n.homework)
        wiggle(n.bag)
      },
    })
    l.prop(n.bag, {
      onto: n.human1,
      when: () => isPacked || l.flights.size > 0,
      early: () => l.miss(n.bag),
      grabSound: true,
      done() {
        l.isEnd = true
        l.clickMusic()
        n.bag.active = false
        l.swap(n.human1, n.human2)
        n.dialog1.run(scaleTo(0, 0.3))
        l.at({
          0.3() {
            l.sound('cryBoy')
            n.dialog2.run(scaleTo(1, 0.3), wait(0.5), scaleTo(0, 0.3))
          },
          1.5() {
            n.human2.run(moveBy(-230, 0, 1))
            n.human2.run(l.hop(5))
            for (const [i, tear] of n.tears.entries()) l.pop(tear, 0.2, 0.15 * i)
          },
          2.7: () => l.playRightAction(l.root, v(0, 0)),
        })
      },
    })
    l.tapCounts(n.human1)
  },
)
