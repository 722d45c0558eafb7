import {
  area,
  box,
  bubble,
  FinishFlag,
  fadeIn,
  headArt,
  level,
  liesOn,
  moveTo,
  pic,
  picture,
  place,
  quips,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  558,
  FinishFlag,
  {
    title: '找到入口。',
    nodes: {
      castle: place('plain-green'),
      '#floor': box(0, -650, 702, 830, { fill: '#cfe3c2' }),
      girl: pic(headArt('pangpang', 'happy'), -100, -90, 360, { frames: [picture(headArt('pangpang', 'full'), 360)] }),
      bagArray: [pic('cookie', -200, -370, 110, { z: 2 }), pic('old-key', -30, -370, 110, { z: 2 }), pic('door', 230, -120, 250)],
      redCircle: pic('red-ring', -100, -203, 130, { opacity: 0, z: 1 }),
      spot: area(-100, -198, 170, 110, { z: 1 }),
      says: bubble('入口即化的那种', -60, 150, { by: 'girl', size: 28, wrong: '太硬，硌牙！' }),
    },
    hint: '饼干的入口在哪儿？',
    answer: '点小伙伴的嘴。好吃的都从这里入口。',
    caption: '门：我只负责进人。',
    solve: (f, n) => f.tap(n.spot),
    fail: (f, n) => f.drag(n.bagArray[1], n.bagArray[2]),
  },
  (l, n) => {
    const [sweet, key, door] = n.bagArray
    l.items({
      moves: [sweet, key],
      fixed: [door],
      right: sweet,
      finish: (node, _, { nudged }) => node === sweet && !nudged && liesOn(sweet, n.girl),
    })
    quips(l, sweet, n.girl, '别喂门呀！', { onto: door })
    l.tap(n.spot, () => l.solve())
    l.onRight = () => {
      const [cookie] = n.bagArray
      l.clickMusic()
      n.redCircle.run(fadeIn(0.3))
      cookie.run(moveTo(n.redCircle.x, n.redCircle.y, 0.4))
      l.after(0.4, () => {
        cookie.active = false
        n.redCircle.active = false
        n.girl.frame(1)
        l.sound('eat')
        wordsOf(n.says).text = '嗯，真香！'
        l.playRightAction(l.root, v(-205, -345))
      })
    }
  },
)
