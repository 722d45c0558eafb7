import {
  anyOf,
  bubble,
  ClickEvent,
  level,
  minds,
  moveTo,
  type Node,
  person,
  pic,
  place,
  replies,
  v,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

const around = [
  ['tiedan', -255, 20, '我在看云！'],
  ['qiang', 255, 20, '我在系鞋带！'],
  ['lele', -255, -290, '我刚睡醒！'],
  ['doudou', 255, -290, '我手短！'],
] as const
/** Seconds from the moment a thrower raises an arm until the boy is hit, and seconds between two throws. */
const THROW = 1
const PEACE = 1.5

export default level(
  1311,
  ClickEvent,
  {
    title: '谁刚刚打了我？',
    nodes: {
      playground: place('playground', { ground: -80 }),
      human1: person('xiaoming', { pose: 'hips', face: 'pain' }, 0, -140, 290, { frames: [{ pose: 'point', face: 'angry' }] }),
      blinder: pic('blindfold', 8, -110, 205, { z: 2 }),
      mates: around.map(([who, x, y]) =>
        person(who, { pose: 'stand', face: 'evil' }, x, y, 220, {
          frames: [
            { pose: 'throw', face: 'evil' },
            { pose: 'fall', face: 'shock' },
            { pose: 'sit', face: 'dizzy' },
          ],
        }),
      ),
      ball: pic('paper-ball', 0, 0, 60, { hidden: true, z: 3 }),
      dialog: bubble('谁打了我？', 10, 120, { size: 28 }),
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
    let next = () => {}
    let thrower: Node = mates[1]!
    const peace = (seconds = PEACE) => {
      next()
      next = l.after(seconds, attack)
    }
    l.tapWrong(boy, ...mates)
    accuse(thrower)
    for (const [i, mate] of mates.entries()) replies(l, mate, around[i]![3])
    minds(l, boy, '我打我自己？')
    l.pullAway(blinder, 60, {
      missFree: true,
      gate: () => !isPlayingAnim,
      grab: () => next(),
      taken() {
        l.isEnd = true
        boy.frame(1)
        thrower.frame(2)
        l.after(0.4, () => {
          thrower.frame(3)
          l.sound('ku')
        })
        // The boy points to the thrower's side; the thrower is mirrored so that he falls within the picture.
        const side = Math.sign(thrower.x)
        boy.scaleX = thrower.scaleX = side
        dialog.x = -25 * side
        l.sound('surprise')
        wordsOf(dialog).text = '还想打我？'
        l.after(0.9, () => l.playRightAction(l.root, v(0, -350)))
      },
    })
    blinder.on('up', () => {
      if (!l.isEnd && !isPlayingAnim) peace()
    })
    // While something flies at the boy, his blindfold cannot be taken off: it only wiggles.
    blinder.on('start', () => {
      if (!l.isEnd && isPlayingAnim) wiggle(blinder)
    })
    peace(0.5)

    function attack() {
      if (l.isEnd) return
      const mate = anyOf(mates)
      isPlayingAnim = true
      accuse(mate)
      mate.frame(1)
      ball.active = true
      ball.at(mate.x + 62, mate.y + 85)
      l.after(THROW / 2, () => ball.run(moveTo(boy.x, boy.y + 60, THROW / 2)))
      l.after(THROW, () => {
        ball.active = false
        isPlayingAnim = false
        mate.frame(0)
        l.sound('boing')
        boy.run(l.shake(1, { seconds: 0.1 }))
        peace()
      })
    }

    function accuse(mate: Node) {
      l.tapCounts(thrower)
      thrower = mate
      l.tapFree(mate)
    }
  },
)
