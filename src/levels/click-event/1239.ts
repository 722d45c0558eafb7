import {
  box,
  bubble,
  ClickEvent,
  call,
  hide,
  level,
  liesOn,
  moveTo,
  person,
  pic,
  place,
  repeat,
  show,
  text,
  v,
  wait,
} from '../kit/index.ts'

export default level(
  1239,
  ClickEvent,
  {
    title: '找到小明经常去网吧的\n证据！',
    nodes: {
      counter: place('desk-top'),
      boy: person('xiaoming', { pose: 'peek', face: 'think' }, -205, 225, 260, {
        frames: [{ face: 'shock' }, { face: 'smirk' }],
      }),
      says: bubble('网吧？没去过！', -215, 30, { by: 'boy', size: 30, wrong: '我都不会开机！' }),
      computer1: pic('computer-off', 150, 45, 310),
      computer2: pic('computer-off', 150, 45, 310, {
        hidden: true,
        children: {
          '#screen': box(0, 41, 268, 170, { fill: '#d3f0fa', round: 6 }),
          infoLabel: text('', 0, 41, 46),
        },
      }),
      cardReader: pic('card-reader', 150, -265, 230, { blocks: true }),
      card1: pic('member-card', -160, -298, 190, { angle: -14 }),
      card2: pic('student-card', -195, -195, 190, { angle: 5 }),
    },
    hint: '这些卡是干什么用的？刷一刷就知道。',
    answer: '学生证下面压着一张紫色的会员卡，拖到刷卡机上。',
    caption: '会员卡替他说了实话。',
    solve: (f, n) => f.drag(n.card1, n.cardReader),
    fail: (f, n) => f.drag(n.card2, n.cardReader),
  },
  (l, { boy, says, computer1, computer2, infoLabel, cardReader, card1, card2 }) => {
    let over: typeof card1 | null = null
    l.tapWrong(computer1, computer2, cardReader)
    l.onWrong(() => boy.frame(2))
    l.prop(card1, {
      onto: cardReader,
      grab: () => (over = null),
      move: () => swipes(card1, member),
      done: member,
    })
    l.prop(card2, {
      onto: cardReader,
      tapFree: false,
      grab: () => (over = null),
      move: () => swipes(card2, stranger),
      done: stranger,
    })
    l.tapCounts(cardReader)

    /** Swiping a card through the reader, without stopping on it, counts as well. */
    function swipes(card: typeof card1, done: () => void) {
      const wasOver = over === card
      over = liesOn(card, cardReader) ? card : null
      if (!wasOver || over) return
      l.release(card)
      done()
    }
    function member() {
      check(card1, '余额100元')
      l.at({
        0.3() {
          l.isEnd = true
          l.sound('caught')
          boy.frame(1)
          l.say(says, undefined, '是捡来的！')
        },
        1.6: () => l.playRightAction(l.root, v(-30, -320)),
      })
    }
    function stranger() {
      check(card2, '未注册会员')
      l.at({
        1.5: () => l.goHome(card2),
        1.7() {
          computer2.active = false
          l.isPlaying = false
          l.wrongOn(card2)
        },
      })
    }
    function check(card: typeof card1, result: string) {
      const click = call(() => l.clickMusic())
      l.isPlaying = true
      card.run(
        moveTo(cardReader.x, cardReader.y, 0.3),
        call(() => {
          computer2.active = true
          infoLabel.text = result
          infoLabel.run(repeat(3, show, click, wait(0.2), hide, wait(0.2)), show, click)
        }),
      )
    }
  },
)
