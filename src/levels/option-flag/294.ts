import { bubble, level, minds, OptionFlag, person, pic, place, TAP_SLOP, v, wiggle, wiped, wordsOf } from '../kit/index.ts'

export default level(
  294,
  OptionFlag,
  {
    title: '不要让人知道你有钻戒。',
    nodes: {
      street: place('street'),
      thief: person('thief', { pose: 'peek', face: 'stars' }, -220, 60, 240, { frames: [{ face: 'sad' }] }),
      '#wall': pic('wall', -225, -135, 250),
      says: bubble('好亮啊！', -165, 142, { tail: -1, width: 200 }),
      boxOpen: pic('ring-box-open', 40, -120, 280),
      boxClose: pic('ring-box-closed', 40, -150, 260, { hidden: true }),
      rock: pic('stone', -215, -365, 140),
      candle: pic('candle', 0, -365, 130),
      calabash: pic('gourd', 215, -365, 140),
    },
    hint: '别找东西挡，盒子本来就有盖子。',
    answer: '按住打开的盒子，往下一滑，把盖子合上。',
    caption: '财不外露，钻石也不行。',
    solve: (f, n) => f.swipe(n.boxOpen, 0, -200),
    fail: (f, n) => f.tap(n.rock),
  },
  (l, n) => {
    const { boxOpen } = n
    let down = 0
    l.rightPause = 1.5
    minds(l, n.thief, '亮得我手痒！')
    for (const prop of [n.rock, n.candle, n.calabash]) {
      l.drag(prop, {
        top: true,
        drop() {
          l.goHome(prop, 0.3)
          l.after(0.2, () => l.wrongOn(prop))
        },
      })
    }
    const start = () => {
      down = 0
    }
    const shut = (dy: number) => {
      down += dy
      if (down > -2 * TAP_SLOP) return
      l.sound('box')
      l.swap(boxOpen, n.boxClose)
      n.thief.frame(1)
      wordsOf(n.says).text = '咦，没了？'
      l.playRightAction(l.root, v(240, -130))
    }
    l.root.on('start', start, 'capture')
    l.drag(boxOpen, { moves: false, move: ({ dy }) => shut(dy), drop: () => wiggle(boxOpen) })
    // The stroke that shuts the box may begin above its lid.
    wiped(l, boxOpen, (from, to) => shut(to.y - from.y))
  },
)
