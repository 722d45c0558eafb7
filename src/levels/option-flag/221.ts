import { bubble, level, OptionFlag, onAnyGesture, person, pic, place, shelf, standing, wordsOf } from '../kit/index.ts'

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
        pic('basin-full', 130, -275, 240, { button: ['onBtn', '4'] }),
      ],
      girl: person('xiaohong', { pose: 'think' }, -200, -245, 290, { frames: [{ pose: 'shrug', face: 'shock' }] }),
      says: bubble('刚换的，怎么又黑了？', -160, -65, { size: 26 }),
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
      l.sound('water')
      n.options[3].run(l.pulse())
      n.girl.frame(1)
      wordsOf(n.says).text = '原来是水！'
      l.playRightAction(l.root, { x: 265, y: -130 })
    }
  },
)
