import {
  bubble,
  isAway,
  level,
  minds,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  takerOf,
  text,
  wantsPull,
} from '../kit/index.ts'

export default level(
  1120,
  SceneState,
  {
    title: '她老公的真实想法\n是什么？',
    cropped: true,
    nodes: {
      room: place('living-room'),
      television: pic('television-on', -250, -90, 170, { button: ['onBtn', '1'] }),
      husband: person('father', { pose: 'stand', face: 'smile' }, -60, -205, 330, {
        frames: [
          { pose: 'cheer', face: 'laugh' },
          { pose: 'think', face: 'worried' },
        ],
      }),
      says: bubble('老婆在家真好！', -60, 35, { size: 32 }),
      dreamNode: [
        pic('thought-bubble', 40, 70, 250, {
          hidden: true,
          children: { '#game': pic('video-game', -40, 18, 90), '#snack': pic('pizza', 52, 18, 80) },
        }),
        pic('thought-bubble', 40, 70, 250, {
          hidden: true,
          children: { '#words': text('可是……\n饭在哪儿？', 0, 20, 34, { align: 'center' }) },
        }),
      ],
      girlNode: person('mother', { pose: 'hips', face: 'smile' }, 170, -205, 320),
      moneyNode: pic('bank-note', -260, -385, 120),
      keyNode: pic('key', 290, -390, 90),
      rightNode: rightMark(190, -250),
    },
    hint: '当着老婆的面，他可不敢乱想。',
    answer: '把老婆拖到画面外面去，左边右边都行。',
    caption: '自由了三秒钟，肚子就饿了。',
    solve: (f, n) => f.drag(n.girlNode, [345, -205]),
    fail: (f, n) => f.tap(n.television),
  },
  (l, n) => {
    const { girlNode: wife, husband } = n
    const [free, hungry] = n.dreamNode
    minds(l, wife, '他只想着我！')
    l.setTouch([n.moneyNode, n.keyNode])
    wantsPull(l, wife)
    l.drag(wife, {
      bounds: null,
      top: true,
      drop(drop) {
        if (!isAway(l, wife, drop)) return l.miss(wife, { wrong: !drop.nudged && takerOf(l, wife) === husband })
        l.isEnd = true
        wife.active = false
        n.says.active = false
        l.sound('doorClose')
        l.at({
          0.3() {
            husband.frame(1)
            l.appear(free, 0.2)
            l.sound('yeah')
          },
          1.3() {
            husband.frame(2)
            l.swap(free, hungry)
            hungry.run(l.pulse(1.1))
            l.sound('uhOh')
          },
          2: () => l.playRightAction(),
        })
      },
    })
  },
)
