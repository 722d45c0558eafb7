import {
  bubble,
  drawing,
  fadeIn,
  jumpTo,
  level,
  OptionFlag,
  onAnyGesture,
  person,
  pic,
  place,
  shelf,
  standing,
  wait,
  wordsOf,
} from '../kit/index.ts'

const DIRTY_WATER = 'M-99 0a99 13.5 0 1 0 198 0a99 13.5 0 1 0-198 0'

export default level(
  221,
  OptionFlag,
  {
    title: '什么东西越洗越脏？',
    nodes: {
      room: place('bathroom'),
      '#shelf': shelf(0, -15, 640),
      options: [
        standing('carrot', -225, -15, 150, { button: ['onBtn', '1'] }),
        standing('sneakers', 0, -15, 160, { button: ['onBtn', '2'] }),
        standing('bowl', 225, -15, 150, { button: ['onBtn', '3'] }),
        pic('basin-full', 130, -275, 240, {
          button: ['onBtn', '4'],
          children: { '#dirt': drawing([{ path: DIRTY_WATER, fill: '#a8845c' }], 0, 36, [198, 27], { opacity: 0 }) },
        }),
      ],
      girl: person('xiaohong', { pose: 'think' }, -200, -251, 290, { frames: [{ pose: 'shrug', face: 'shock' }] }),
      says: bubble('刚换就黑了？', -205, -71, { size: 26, wrong: '越洗越干净！' }),
    },
    hint: '别人都干净了，谁脏了？',
    answer: '点那盆水。洗什么，脏的都是它。',
    caption: '水：我把脏的都带走了，不谢。',
    solve: (f, n) => f.tap(n.options[3]),
    fail: (f, n) => f.tap(n.options[1]),
  },
  (l, n) => {
    l.rightCode = 4
    // A stroke through the water, as if to wash in it, counts like a tap.
    onAnyGesture(l, n.options[3])
    l.onRight = () => {
      // The shoes take a bath, which leaves the water dirty.
      const [, shoes, , basin] = n.options
      shoes.order = basin.order + 1
      const { x, y } = shoes
      shoes.run(jumpTo(130, -200, 0.3, { height: 60 }), wait(0.2), jumpTo(x, y, 0.3, { height: 60 }))
      l.after(0.3, () => {
        l.sound('water')
        basin.run(l.pulse(1.1))
        basin.part('#dirt').run(fadeIn(0.3))
      })
      n.girl.frame(1)
      wordsOf(n.says).text = '原来是水！'
      l.playRightAction(l.root, { x: 265, y: -130 })
    }
  },
)
