import { scroll } from '../../engine/ui/scroll.ts'
import {
  area,
  box,
  bubble,
  call,
  denies,
  group,
  level,
  moveTo,
  person,
  pic,
  place,
  replies,
  rightMark,
  SceneState,
  TAP_SLOP,
  teacher,
  text,
  v,
  wait,
} from '../kit/index.ts'

const minutes = ['15', '14', '13', '12', '11', '10'] as const
const GAP = 105
const digit = { outlineWidth: 0 }

export default level(
  1231,
  SceneState,
  {
    title: '谁把玻璃踢碎了？',
    nodes: {
      yard: place('playground'),
      '#school': [box(-225, 25, 280, 380, { fill: '#fbe3c4' }), box(-215, 212, 330, 30, { fill: '#e9a48c', round: 8 })],
      m5: pic('window-closed', -190, 70, 190, { hidden: true }),
      m4: pic('window-broken', -190, 70, 190),
      '#clock': box(215, 115, 210, 130, { fill: '#fff6dc', line: '#4a3426', round: 24 }),
      '#hour': text('15:', 181, 115, 54, digit),
      colock: area(255, 115, 100, 110, {
        mask: {},
        children: {
          face: area(0, 0, 100, GAP * minutes.length, {
            children: { labels: minutes.map((words, i) => text(words, -5, (2.5 - i) * GAP, 54, digit)) },
          }),
        },
      }),
      m2: group(0, -235, {
        children: {
          a: person('qiang', { pose: 'shrug', face: 'neutral' }, -215, 0, 270, { button: ['onBtn', '1'] }),
          b: person('doudou', { pose: 'stand', face: 'worried' }, 0, -12, 245, { button: ['onBtn', '1'] }),
          c: teacher('lin', { pose: 'hips', face: 'angry' }, 215, 20, 310),
        },
      }),
      m3: teacher('lin', { pose: 'kick', face: 'laugh' }, 150, -215, 310, {
        hidden: true,
        frames: [{ pose: 'shrug', face: 'shock' }],
      }),
      dialog: bubble('5分钟前谁把\n玻璃踢碎了？！', 60, -35, { by: 'c', tail: 1, size: 28 }),
      oops: bubble('啊？是我踢的！', 110, -15, { by: 'm3', size: 30, hidden: true }),
      m1: pic('soccer-ball', -90, -400, 80),
      rightNode: rightMark(-40, -150),
    },
    hint: '时间要是能倒流就好了。',
    answer: '把时钟上的分钟一直往上拨，拨回到15:10。',
    caption: '老师：这个……今天作业减半！',
    checks: { playsOn: true },
    solve(f, n) {
      for (let i = 0; i < 8 && !n.m3.active; i++) {
        f.swipe(n.colock, 0, 110)
        f.wait(0.3)
      }
    },
    fail: (f, n) => f.tap(n.a),
  },
  (l, n) => {
    l.pulsed = [0.1, 0.1, 0.1]
    l.staysCalm(n.m3)
    denies(l, n.c, '看我干什么？')
    replies(l, n.a, '我只踢毽子！')
    replies(l, n.b, '我只会做题！')
    const view = scroll(n.colock)
    let isQuiet = false
    view.on('scrolling', () => {
      if (l.isEnd) return
      // Nothing is judged while the clock turns.
      l.isPlaying = true
      if (isQuiet) return
      isQuiet = true
      l.clickMusic()
      l.after(0.8, () => {
        isQuiet = false
      })
    })
    let row = 0
    view.on('scroll-ended', () => {
      if (l.isEnd) return
      l.isPlaying = false
      // A short push is enough to turn the clock to the next minute.
      const turned = view.offset / GAP
      row = turned > row + 0.1 ? Math.ceil(turned - 0.1) : Math.round(turned)
      if (row === minutes.length - 1) replay()
      else view.scrollTo(row * GAP, 0.1)
    })
    view.on('bounce-bottom', () => {
      if (!l.isEnd) replay()
    })
    // A tap, or a stroke in the other direction, turns the clock to the next minute, too.
    n.colock.on('up', touch => {
      if (l.isEnd || touch.y - touch.startY > TAP_SLOP) return
      row = Math.min(row + 1, minutes.length - 1)
      view.scrollTo(row * GAP, 0.2)
    })

    function replay() {
      l.isEnd = true
      view.enabled = false
      view.offset = view.range
      const home = l.home(n.m1)
      l.at({
        0.5() {
          n.m2.active = false
          l.swap(n.m4, n.m5)
          n.m3.active = true
          n.dialog.active = false
          n.m1.at(60, -345)
          l.sound('scale')
        },
        1.1() {
          l.sound('kick')
          const smash = call(() => {
            l.sound('smash')
            l.swap(n.m5, n.m4)
            n.m3.frame(1)
            l.say(n.oops)
          })
          n.m1.run(moveTo(n.m4.x, n.m4.y, 0.4), wait(0.1), smash, moveTo(home.x, home.y, 0.3))
        },
        2.1: () => l.playRightAction(l.root, v(-40, -150)),
      })
    }
  },
)
