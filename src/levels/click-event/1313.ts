import {
  area,
  bubble,
  ClickEvent,
  drawing,
  forever,
  group,
  level,
  person,
  pic,
  place,
  repeat,
  scaleTo,
  text,
  tile,
  turnBy,
  v,
  wait,
  wordsOf,
} from '../kit/index.ts'

const card = (digit: string, x: number) => tile(digit, x, -388, [92, 96])
const spoken = (digit: string, x: number) => text(digit, x, -24, 54, { colour: '#cc4540', hidden: true })
const slot = (x: number) => pic('word-slot', x, -24, 66)
const beam = (fill: string, x: number) =>
  drawing(
    [
      {
        outline: [
          [0, 200],
          [x - 90, -330],
          [x + 90, -330],
        ],
        fill,
      },
    ],
    0,
    0,
    [0, 0],
    { opacity: 90, hidden: true },
  )

export default level(
  1313,
  ClickEvent,
  {
    title: '跨年晚会-让小明蹦起来！',
    nodes: {
      hall: place('stage'),
      discoBg: group(0, 0, {
        hidden: true,
        children: { '#party': place('party'), lights: [beam('#ffe36b', -190), beam('#7fe0d0', 0), beam('#f58fa6', 190)] },
      }),
      sound: pic('speaker-box', 240, -190, 190),
      human1: person('xiaoming', { pose: 'shrug', face: 'bored' }, 20, -195, 280),
      human2: person('xiaoming', { pose: 'dance' }, 20, -195, 280, {
        hidden: true,
        frames: [{ pose: 'jump' }, { pose: 'dance', flip: true }, { pose: 'cheer' }],
      }),
      dialog: area(-150, 60, 280, 160, {
        children: {
          asks: bubble('口令是什么？\n　\n　', 0, 0, { tail: 1 }),
          '#slots': [slot(-72), slot(0), slot(72)],
          eight2: spoken('8', -72),
          five2: spoken('5', 0),
          seven2: spoken('7', 72),
        },
      }),
      excuse: bubble('腿还没\n睡醒！', 215, 45, { by: 'human1', hidden: true, size: 30 }),
      glowstick: pic('glow-stick', -290, -385, 100),
      seven1: card('7', -178),
      redbow: pic('ribbon', -60, -385, 92),
      eight1: card('8', 60),
      chocalate: pic('chocolate-bar', 176, -385, 92),
      five1: card('5', 288),
    },
    hint: '三个格子空着，谁的个头正好？先后都行。',
    answer: '把数字8、5、7都拖进气泡里。',
    caption: '八五七！八五七！楼下的邻居也醒了。',
    solve(f, n) {
      for (const digit of [n.eight1, n.five1, n.seven1]) if (digit.active) f.drag(digit, n.dialog)
    },
    fail: (f, n) => f.tap(n.redbow),
  },
  (l, n) => {
    const digits = [
      [n.eight1, n.eight2],
      [n.five1, n.five2],
      [n.seven1, n.seven2],
    ] as const
    l.tapWrong(n.sound, n.human1)
    l.onWrong(() => l.say(n.excuse, 1.8))
    for (const decoy of [n.glowstick, n.redbow, n.chocalate]) l.prop(decoy)
    for (const [card, word] of digits) {
      l.prop(card, {
        onto: [n.dialog, n.human1],
        grabSound: true,
        done() {
          l.swap(card, word)
          l.clickMusic()
          n.dialog.run(l.pulse(1.15, { seconds: 0.3 }))
          if (digits.every(([, said]) => said.active)) party()
        },
      })
    }
    l.tapCounts(n.human1)

    function party() {
      l.isEnd = true
      n.excuse.active = false
      l.clickMusic()
      l.at({
        0.5() {
          l.sound('disco')
          l.swap(n.human1, n.human2)
          n.discoBg.active = true
          wordsOf(n.asks).text = '口令对上啦！\n　\n　'
          n.dialog.run(forever(scaleTo(1.07, 0.1), scaleTo(1 / 1.07, 0.1)))
          n.sound.run(wait(0.18), turnBy(-15, 0), repeat(10, turnBy(30, 0.18), turnBy(-30, 0.18), wait(0.18)))
          let beat = 0
          l.root.every(0.18, () => {
            n.human2.frame(++beat % 4)
            n.lights.forEach((light, i) => {
              light.active = beat % 3 === i
            })
          })
        },
        3: () => l.playRightAction(l.root, v(-200, -230)),
      })
    }
  },
)
