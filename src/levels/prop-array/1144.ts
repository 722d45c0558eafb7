import {
  area,
  bubble,
  call,
  easeIn,
  fadeTo,
  guideHand,
  level,
  minds,
  moveTo,
  PropArray,
  person,
  pic,
  place,
  replies,
  scaleTo,
  swipe,
  text,
  tween,
  v,
  wait,
  wiggle,
} from '../kit/index.ts'

/** Seconds in which the cover stands up, and again until it lies open. */
const TURN = 0.16

export default level(
  1144,
  PropArray,
  {
    title: '检查小明的假期作业！',
    nodes: {
      table: place('desk-top'),
      boy: person('xiaoming', { pose: 'peek', face: 'shock' }, 0, 188, 190, { frames: [{ face: 'blush' }] }),
      says: bubble('我可以解释！', 205, 165, { tail: 'left', hidden: true, size: 30 }),
      bookNode1: pic('holiday-homework', 0, -150, 330),
      bookNode2: pic('exercise-book-open', 0, -150, 470, {
        hidden: true,
        children: {
          text: text('假期作业\n一个字\n没写……', -115, 27, 32, {
            hidden: true,
            align: 'center',
            colour: '#2f6fd0',
            lineHeight: 37,
          }),
          '#web': pic('spider-web', 150, 50, 90),
          '#spider': pic('spider', 95, -40, 50),
        },
      }),
      eraser: pic('eraser', 250, -370, 110, { button: ['touchBtn', '1'] }),
      touchMoveNode: area(0, -150, 420, 400),
      handNode: guideHand(150, -170),
    },
    hint: '作业本不翻开，怎么知道写没写？',
    answer: '按住作业本，向左一划，把它翻开。',
    caption: '本子很安静，蜘蛛已经安家了。',
    solve: (f, n) => f.swipe(n.touchMoveNode, -220, 0),
    fail: (f, n) => f.tap(n.eraser),
  },
  (l, n) => {
    replies(l, n.boy, '早就写完啦！')
    minds(l, n.boy, '一个字都没错！')
    l.hintHand(n.handNode, v(159, -170), v(-77, -170))
    n.touchMoveNode.on('up', () => {
      if (!l.ignoresTouches) wiggle(n.bookNode1)
    })
    // The cover opens to the left, but a swipe in any direction counts.
    swipe(l, n.touchMoveNode, 40, () => {
      l.endHand()
      l.clickMusic()
      l.at({ 0: () => l.sound('page'), 0.8: () => l.sound('crow') })
      l.isEnd = true
      turnCover()
      l.after(TURN, () => n.boy.frame(1))
      l.after(0.6, () => l.say(n.says))
      n.text.active = true
      n.text.opacity = 0
      n.text.run(
        wait(2 * TURN),
        fadeTo(255, 0.8),
        wait(0.5),
        call(() => l.playRightAction(l.root, v(n.bookNode2.x, n.bookNode2.y - 220))),
      )
    })

    /** The cover narrows on its spine and bares the right page; then it falls open to the left, with the left page on it. */
    function turnCover() {
      const { bookNode1: cover, bookNode2: pages } = n
      const show = (left: number) => (pages.mask = { shapes: [{ box: [-left, -200, left + 240, 400] }] })
      const { x } = pages
      cover.z = 1
      pages.active = true
      pages.x = x - 113
      show(0)
      cover.run(scaleTo(v(0, 1.06), TURN, easeIn(2)))
      pages.run(
        moveTo(x, pages.y, TURN, easeIn(2)),
        call(() => (cover.active = false)),
        tween({ from: 0, to: 240 }, TURN, show),
        call(() => pages.set({ mask: null })),
      )
    }
  },
)
