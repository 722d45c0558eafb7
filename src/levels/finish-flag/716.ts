import { bubble, drawing, FinishFlag, level, minds, moveTo, onAnyGesture, person, pic, place, text, v } from '../kit/index.ts'

export default level(
  716,
  FinishFlag,
  {
    title: '谁来得最快？',
    nodes: {
      street: place('meadow'),
      '#rail': drawing(
        [
          { box: [78, -190, 16, 190], fill: '#8e9dbf' },
          { box: [-110, -8, 240, 16], round: 6, fill: '#b9c5dc' },
        ],
        220,
        -12,
        [0, 0],
      ),
      options: [
        pic('rocket', -220, 50, 160, { button: ['onBtn', '1'] }),
        pic('airplane', 0, 70, 160, { button: ['onBtn', '1'] }),
        pic('bullet-train', 220, 50, 160, { button: ['onBtn', '1'] }),
        person('general', { pose: 'hips' }, 215, -255, 270, {
          button: ['onBtn', '2'],
          children: { name: text('曹操', 0, -42, 40) },
        }),
      ],
      boy: person('xiaoming', { pose: 'wave' }, -225, -255, 270, {
        frames: [
          { pose: 'fall', flip: true },
          { pose: 'sit', face: 'shock' },
        ],
      }),
      says: bubble('刚说到他……', -170, -75, { tail: -1, size: 30 }),
    },
    hint: '小明正说着谁？有句老话……',
    answer: '点右下角的曹操：说曹操，曹操到。',
    caption: '曹操：谁喊我？我到了。',
    solve: (f, n) => f.tap(n.options[3]),
    fail: (f, n) => f.tap(n.options[0]),
  },
  (l, n) => {
    l.needsFlag = false
    onAnyGesture(l, n.options[3])
    minds(l, n.boy, '它还在堵车！')
    l.onRight = () => {
      l.clickMusic()
      const hero = n.options[3]
      hero.run(moveTo(40, hero.y, 0.15))
      n.boy.frame(1)
      l.after(0.4, () => n.boy.frame(2))
      l.sound('horse')
      l.say(n.says, 0, '这么快！')
      l.playRightAction(l.root, v(175, -215))
    }
  },
)
