import {
  area,
  bubble,
  ClickPlaces,
  call,
  distanceFromHome,
  easeIn,
  fadeOut,
  forever,
  hide,
  level,
  moveTo,
  type Node,
  NUDGE,
  person,
  pic,
  place,
  quipsAtTouch,
  turnBy,
  v,
  wait,
  wordsOf,
} from '../kit/index.ts'

export default level(
  1157,
  ClickPlaces,
  {
    title: '制止噪音！',
    nodes: {
      room: place('evening-class'),
      waterFaucet: pic('faucet', -285, 30, 140),
      waterDrop: pic('droplet', -237, -45, 40, { hidden: true }),
      waterBeach: pic('basin-full', -235, -340, 170),
      human1: area(5, -215, 190, 340, {
        children: {
          human12: person('qiang', { pose: 'sing', hold: 'nothing', face: 'shout' }, 0, 0, 340),
          human11: person('qiang', { pose: 'sing', hold: 'nothing', flip: true }, 0, 0, 340, { hidden: true }),
          human2: person('qiang', { pose: 'shrug', face: 'shy' }, 0, 0, 340, { hidden: true }),
        },
      }),
      headset: pic('headset', 5, -128, 226),
      dialog: bubble('啦啦啦～！', 190, 40, { tail: -1, width: 290 }),
      eraser: pic('eraser', 245, -370, 120),
    },
    hint: '他为什么听不见自己有多吵？',
    answer: '把阿强头上的耳机拖到一边，他就不唱了。',
    caption: '摘下耳机才发现：噪音竟是我自己！',
    solve: (f, n) => f.drag(n.headset, [230, -60]),
    fail: (f, n) => f.tap(n.waterFaucet),
  },
  (l, n) => {
    const hush = l.loop('singingLoop')
    const restAngles = [-30, 60, -60, 30].map(angle => turnBy(angle, 0.15))
    let notes = 0

    l.tapWrong(n.human1, n.eraser, n.waterBeach, n.waterFaucet)
    const retorts: [Node, string][] = [
      [n.waterFaucet, '水滴？那是伴奏！'],
      [n.waterBeach, '水滴？那是伴奏！'],
      [n.eraser, '橡皮擦不掉歌声！'],
      [n.human1, '点歌要排队！'],
    ]
    for (const [thing, words] of retorts) quipsAtTouch(l, thing, n.human12, words, { point: v(130, 60) })
    n.eraser.run(forever(...restAngles, wait(2)))
    l.root.every(1, drip)
    const stopSwaying = l.root.every(0.5, () => {
      notes++
      n.human11.active = notes % 2 === 1
      n.human12.active = !n.human11.active
    })
    l.drag(n.headset, {
      drop() {
        if (distanceFromHome(l, n.headset) <= NUDGE) return l.goHome(n.headset, 0.3)
        l.isEnd = true
        hush()
        stopSwaying()
        l.clickMusic()
        for (const gone of [n.human11, n.human12]) gone.active = false
        n.headset.run(fadeOut(0.3), hide)
        n.human2.active = true
        wordsOf(n.dialog).text = '刚才是我在吵？'
        l.sound('cricket')
        l.after(0.5, () => l.playRightAction(l.root, v(200, -100)))
      },
    })

    function drip() {
      const drop = l.root.add(n.waterDrop.copy(), n.waterDrop.order)
      const { x, y } = n.waterBeach
      drop.active = true
      drop.run(
        moveTo(x, y + 10, 0.8, easeIn(5)),
        call(() => {
          drop.remove()
          n.waterBeach.run(l.pulse(1.05, { seconds: 0.3 }))
        }),
      )
    }
  },
)
