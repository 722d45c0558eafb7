import { area, box, bubble, ClickEvent, group, level, noUse, person, pic, pinch, place, v, wordsOf } from '../kit/index.ts'

const framed = (pose: 'hips' | 'dance', face: 'worried' | 'laugh', height: number) => ({
  '#frame': box(0, 0, 250, 400, { fill: '#c98a4b', round: 14 }),
  '#sky': box(0, 0, 218, 368, { fill: '#d3f0fa', round: 6 }),
  '#grass': box(0, -140, 218, 88, { fill: '#a9dd95', round: 6 }),
  '#lady': person('lady', { pose, face }, 0, height / 2 - 173, height),
})

export default level(
  941,
  ClickEvent,
  {
    title: '帮她变回原来的样子。',
    nodes: {
      wall: place('plain-pink'),
      goddessFat: group(0, -75, { children: framed('hips', 'worried', 330) }),
      goddess: group(0, -75, { hidden: true, children: framed('dance', 'laugh', 295) }),
      touchNode: area(0, -75, 700, 430),
      says: bubble('我怎么变宽了？', 0, 165, { size: 32, wrong: '昨天我还很瘦！' }),
      pill: pic('green-salad', -240, -370, 120),
      treadmill: pic('treadmill', 0, -370, 150),
      magicMirror: pic('magic-mirror', 240, -365, 140),
    },
    hint: '真的是她变宽了吗？看看相框，是不是也宽了？',
    answer: '两根手指按在照片上，往中间捏，把拉宽的照片捏回去。',
    caption: '人没变，是照片拉宽了。',
    solve: (f, n) => f.pinch(n.touchNode, 380, 120),
    fail: (f, n) => f.tap(n.treadmill),
  },
  (l, n) => {
    const { goddessFat: photo } = n
    let width = 0
    photo.scaleX = 1.8
    // She is a picture.
    l.staysCalm(...n.goddess.children)
    l.tapWrong(n.pill, n.treadmill, n.magicMirror)
    noUse(l, n.says, [
      [n.pill, '我又没吃多！'],
      [n.treadmill, '我天天跑步呀！'],
      [n.magicMirror, '魔镜夸我最美！'],
    ])
    n.touchNode.on('start', () => {
      width = photo.scaleX
    })
    pinch(l, n.touchNode, fraction => squeeze(width * fraction), { instead: () => squeeze(1), gesture: 'pinch' })

    function squeeze(wanted: number) {
      photo.scaleX = Math.min(2, Math.max(1, wanted))
      // Within 15% of its true width the photo counts as right.
      if (photo.scaleX > 1.15) return
      l.isEnd = true
      l.sound('shrink')
      l.swap(photo, n.goddess)
      wordsOf(n.says).text = '原来是照片宽！'
      n.goddess.run(l.hop(2, { height: 20, silent: true }))
      l.after(0.5, () => l.playRightAction(l.root, v(220, -75)))
    }
  },
)
