import {
  bubble,
  call,
  FinishFlag,
  forever,
  isGivenTo,
  level,
  liesOn,
  minds,
  moveTo,
  noUse,
  person,
  pic,
  picture,
  place,
  quips,
  quipsAtTouch,
  scaleTo,
  takerOf,
  turnTo,
  v,
  wait,
  wantsPull,
  wordsOf,
} from '../kit/index.ts'

const EDGE = 351

export default level(
  324,
  FinishFlag,
  {
    title: '赶走凶恶的大灰狼！',
    cropped: true,
    nodes: {
      field: place('meadow'),
      sheep: pic('sheep', 235, -175, 180, { button: ['onBtn', '1'] }),
      boy: person('tiedan', { pose: 'cold', face: 'shock' }, -222, -145, 250, {
        button: ['onBtn', '1'],
        frames: [{ pose: 'cheer', face: 'laugh' }],
      }),
      words: bubble('嗷呜——', 60, 85, { by: 'tigerNode' }),
      tigerNode: pic('wolf-angry', 10, -120, 310, { frames: [picture('wolf-standing', 310)] }),
      meatNode: pic('meat-on-bone', 15, -368, 140),
    },
    hint: '狼的眼睛，一直盯着什么？',
    answer: '把肉拖出画面再松手，狼就追出去了。',
    caption: '狼：不是我怂，是肉先跑的。',
    solve: (f, n) => f.drag(n.meatNode, [340, -368]),
    fail: (f, n) => f.drag(n.meatNode, n.tigerNode),
  },
  (l, n) => {
    minds(l, n.boy, '快、快赶狼！')
    const { meatNode: meat, tigerNode: wolf } = n
    const isOut = ({ x, y, width }: typeof meat) => Math.abs(x) + width / 2 >= EDGE || y < l.home(meat).y - 60 || y > 300
    noUse(l, n.words, [[n.sheep, '它是甜点！']])
    quipsAtTouch(l, wolf, wolf, '爪子拿开！')
    quips(l, meat, wolf, '吃饱了接着嗷！')
    l.drag(wolf, {
      axis: 'x',
      bounds: { x: -200, y: -440, width: 400, height: 780 },
      drop: () => l.wrongOn(wolf),
    })
    wantsPull(l, meat)
    l.drag(meat, {
      bounds: null,
      drop() {
        const isFed = liesOn(meat, wolf) || !!takerOf(l, meat) || isGivenTo(l, meat, n.sheep)
        if (isOut(meat)) l.solve()
        else if (isFed) l.wrongOn(meat)
      },
    })
    l.onRight = () => {
      l.sound('run')
      const side = meat.x > 0 ? 1 : -1
      meat.active = false
      wolf.frame(1)
      wordsOf(n.words).text = '肉！'
      n.words.run(wait(0.3), moveTo(side * 260, n.words.y, 1))
      wolf.run(
        forever(
          turnTo(15, 0.2),
          turnTo(-15, 0.2),
          call(() => l.clickMusic()),
        ),
      )
      wolf.run(
        scaleTo({ x: -side, y: 1 }, 0.1),
        wait(0.2),
        moveTo(side * (EDGE + wolf.width), wolf.y, 1),
        call(() => {
          wolf.active = false
          n.words.active = false
          n.boy.frame(1)
          n.sheep.run(l.hop(3, { seconds: 0.3, height: 40, silent: true }))
          l.playRightAction(l.root, v(25, -130))
        }),
      )
    }
  },
)
