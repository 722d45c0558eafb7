import { box, bubble, FinishFlag, level, person, pic, place, text, tile, v, wordsOf } from '../kit/index.ts'

const answer = (words: string, x: number) => tile(words, x, -375, [158, 92], { button: ['onBtn', '1'], letter: 38 })
const FULL = 180

export default level(
  335,
  FinishFlag,
  {
    title: '你现在的体温是多少？',
    nodes: {
      room: place('hospital'),
      nurse: person('nurse', { pose: 'point' }, -200, -110, 320, { frames: [{ pose: 'cheer' }] }),
      says: bubble('量一量才知道！', -140, 152, { tail: 0, size: 30, wrong: '你是冰块吗？' }),
      bookNode: pic('big-thermometer', 130, -80, 430, {
        children: {
          '#mark': text('37', 62, 85, 36),
          column: box(0, -105, 20, FULL + 10, { fill: '#f4454f', round: 9, anchor: [0.5, 0] }),
        },
      }),
      answers: [answer('A 35°', -258), answer('B 34°', -86), answer('C 33°', 86), answer('D 32°', 258)],
    },
    hint: '四个答案都是猜的。体温计要怎么用？',
    answer: '按住体温计不放，等三秒多，红线升上去了再松手。',
    caption: '手指：37度，建议继续写作业。',
    solve: (f, n) => f.hold(n.bookNode, 6.5),
    fail: (f, n) => f.tap(n.answers[0]),
  },
  (l, n) => {
    const { bookNode: meter, column } = n
    let held = 0
    let isHeld = false
    let high = 0
    l.rightPause = 1.5
    column.scaleY = 0.02
    meter.on('start', () => {
      isHeld = !l.isEnd
    })
    meter.on('up', () => {
      if (!isHeld) return
      isHeld = false
      // Letting go of the thermometer too early costs nothing: the text says to hold it longer.
      if (held > 3) l.solve()
      else wordsOf(n.says).text = '再量久一点！'
    })
    l.each(seconds => {
      if (l.isEnd) return
      held = Math.max(0, held + (isHeld ? seconds : -seconds))
      high = Math.min(FULL, Math.max(0, high + (isHeld ? 1 : -1)))
      column.scaleY = Math.max(0.02, high / FULL)
    })
    l.onRight = () => {
      n.nurse.frame(1)
      l.sound('movra_dasp_right_ding')
      wordsOf(n.says).text = '37度，很健康！'
      l.playRightAction(l.root, v(265, -110))
    }
  },
)
