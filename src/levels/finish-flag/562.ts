import {
  box,
  bubble,
  explains,
  FinishFlag,
  fadeTo,
  headArt,
  hide,
  level,
  minds,
  moveTo,
  overCard,
  overTopOrBottom,
  pic,
  picture,
  place,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  562,
  FinishFlag,
  {
    title: '灯太亮了，睡不着。',
    nodes: {
      room: place('toy-room', { ground: -170 }),
      '#ends': [
        box(-318, -225, 40, 230, { fill: '#a86b33', round: 14 }),
        box(292, -255, 36, 170, { fill: '#a86b33', round: 14 }),
      ],
      '#bed': box(-13, -290, 600, 90, { fill: '#c98a4b', round: 14 }),
      '#beam': box(0, 175, 702, 18, { fill: '#c98a4b' }),
      '#pillow': box(-190, -225, 190, 80, { fill: '#ffffff', round: 34 }),
      head: pic(headArt('xiaoming', 'grumpy'), -190, -150, 200, { frames: [picture(headArt('xiaoming', 'asleep'), 200)] }),
      quilt: box(85, -220, 400, 120, { fill: '#8fd0f2', round: 44, button: ['onBtn', '1'] }),
      switchBtn: pic('light-switch-on', 265, -20, 110, { button: ['switchBtn'] }),
      balckBg: overCard('#1d2145', { opacity: 0, z: 1 }),
      bagArray: [
        pic('hanging-lamp', 60, 80, 190, { z: 2, children: { light: pic('lamp-light', 0, -110, 260) } }),
        pic('teddy-bear', 240, -390, 105, { z: 2 }),
      ],
      says: bubble('开关坏了……', -190, 20, { by: 'head', size: 28, z: 3 }),
    },
    hint: '关不掉，就请它出去。',
    answer: '把灯往左或往右拖，一直拖到画面外面去。',
    caption: '隔壁：怎么突然这么亮？',
    solve: (f, n) => f.drag(n.bagArray[0], [330, 80]),
    fail: (f, n) => f.tap(n.bagArray[1]),
  },
  (l, n) => {
    const light = n.bagArray[0].part('light')
    let isBlinking = false
    minds(l, n.head, '小熊又不发光！')
    l.tapFree(n.bagArray[0])
    explains(l, n.says, [[n.quilt, '蒙头太闷……']])
    for (const item of n.bagArray) {
      const goesOut = (edge: number) => {
        if (l.isEnd || item !== n.bagArray[0]) return
        if (Math.abs(item.x) + item.width / 2 < edge && !overTopOrBottom(item)) return
        l.release(item)
        item.run(moveTo(item.x < 0 ? -480 : 480, item.y, 0.2), hide)
        l.solve()
      }
      l.drag(item, {
        bounds: null,
        move: () => goesOut(351),
        drop({ tapped }) {
          // After a quick flick the lamp counts as gone a little before it has left the card.
          goesOut(290)
          if (tapped) l.wrongOn(item)
          else if (!l.isEnd) {
            l.goHome(item, 0.2)
            if (item === n.bagArray[0]) wordsOf(n.says).text = '再远一点……'
          }
        },
      })
    }
    l.onRight = () => {
      // Once the lamp is gone, the dark layer covers the teddy bear, too.
      n.bagArray[1].z = 0
      n.balckBg.run(fadeTo(180, 0.5))
      n.head.frame(1)
      l.sound('snore')
      wordsOf(n.says).text = '呼……'
      l.after(0.5, () => l.playRightAction(l.root, v(60, 60)))
    }
    return {
      switchBtn() {
        if (l.isEnd || isBlinking) return
        l.clickMusic()
        isBlinking = true
        light.active = false
        l.after(0.2, () => {
          light.active = true
          isBlinking = false
        })
      },
    }
  },
)
