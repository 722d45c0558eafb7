import { bubble, ClickEvent, level, luck, moveTo, person, pic, place, v, wordsOf } from '../kit/index.ts'

const around = [
  ['tiedan', -255, 20],
  ['qiang', 255, 20],
  ['lele', -255, -290],
  ['doudou', 255, -290],
] as const
const CAUGHT = 1

export default level(
  1311,
  ClickEvent,
  {
    title: '谁刚刚打了我？',
    nodes: {
      playground: place('playground', { ground: -80 }),
      human1: person('xiaoming', { pose: 'hips', face: 'pain' }, 0, -140, 290, { frames: [{ pose: 'point', face: 'angry' }] }),
      blinder: pic('blindfold', 0, -75, 190, { z: 2 }),
      mates: around.map(([who, x, y]) =>
        person(who, { pose: 'stand', face: 'evil' }, x, y, 220, {
          frames: [
            { pose: 'throw', face: 'evil' },
            { pose: 'fall', face: 'shock' },
          ],
        }),
      ),
      ball: pic('paper-ball', 0, 0, 60, { hidden: true, z: 3 }),
      dialog: bubble('谁打了我？', 10, 120, { size: 28 }),
      '#mat': pic('paper-ball', -40, -385, 50),
    },
    hint: '蒙着眼睛，怎么看得见是谁？',
    answer: '趁没人动手的时候，把他眼睛上的布拉开，当场抓住。',
    caption: '纸团：我是被扔的，不关我的事。',
    solve(f, n) {
      for (let i = 0; i < 60 && n.ball.active; i++) f.wait(0.1)
      f.drag(n.blinder, [0, 110])
    },
    fail: (f, n) => f.tap(n.mates[0]!),
  },
  (l, n) => {
    const { human1: boy, blinder, mates, ball, dialog } = n
    let isPlayingAnim = false
    let isHeld = false
    blinder.on('start', () => {
      isHeld = true
    })
    blinder.on('up', () => {
      isHeld = false
    })
    const attack = () => {
      if (l.closed) return
      if (isHeld) return l.after(1.5, attack)
      const mate = mates[Math.floor(luck.next() * mates.length)]!
      isPlayingAnim = true
      mate.frame(1)
      ball.active = true
      ball.pos = mate.pos
      ball.run(moveTo(boy.x, boy.y + 60, 0.3))
      l.after(0.3, () => {
        ball.active = false
        isPlayingAnim = false
        if (l.closed) return
        l.sound('boing')
        boy.run(l.shake(1, 10, 0.05))
        mate.frame(0)
      })
      l.after(2, attack)
    }
    l.tapWrong(boy, ...mates)
    l.pullAway(blinder, 120, {
      tapFree: true,
      gate: () => !isPlayingAnim,
      taken() {
        l.isEnd = true
        ball.active = false
        boy.frame(1)
        for (const mate of mates) mate.frame(0)
        mates[CAUGHT]!.frame(2)
        l.sound('surprise')
        wordsOf(dialog).text = '抓到你了！'
        l.after(0.9, () => l.playRightAction(l.root, v(0, -350)))
      },
    })
    l.after(0.8, attack)
  },
)
