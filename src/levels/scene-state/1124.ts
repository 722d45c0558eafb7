import {
  area,
  box,
  bubble,
  distanceFromHome,
  edgeAt,
  fadeOut,
  group,
  isAway,
  level,
  moveTo,
  par,
  person,
  pic,
  place,
  quipsAtTouch,
  rightMark,
  SceneState,
} from '../kit/index.ts'

/** Where the sun has left the sky: at either edge, or into the sea. */
const [LEFT, RIGHT, SET] = [-320, 300, 0]

const woman = [-30, -200] as const

/** The evening scene goes on far below the card, where tall phones show more. */
const evening = {
  '#shore': box(0, -680, 702, 480, { fill: '#f5dca8' }),
  '#beach': place('beach'),
  '#dusk': box(0, -250, 702, 1290, { fill: '#3d4a8c99' }),
  '#moon': pic('crescent-moon', 150, 210, 120),
  '#stars': [pic('sparkles', -200, 170, 60), pic('sparkles', 20, 130, 40)],
  '#cool': person('xiaomei', { pose: 'cheer', face: 'laugh' }, woman[0], woman[1] + 55, 300),
}

export default level(
  1124,
  SceneState,
  {
    title: '小姐姐晒黑了，\n帮助她防晒！',
    nodes: {
      '#day': place('beach'),
      sand: area(0, -350, 702, 200, { button: ['onBtn', '1'] }),
      '#hot': person('xiaomei', { pose: 'shrug', face: 'dizzy', wear: 'sunburn' }, ...woman, 300, { blocks: true }),
      maskNode: area(-702, -305, 702, 1290, {
        mask: {},
        children: { shade: area(702, 0, 702, 1290, { children: { '#night': group(0, 250, { children: evening }) } }) },
      }),
      sunNode: pic('sun', -250, 110, 150),
      tired: bubble('好想下班……', -70, 110, { by: 'sunNode', tail: 'left', size: 30, wrong: '沙子也烫！' }),
      sunscreenNode: pic('sunscreen', -260, -370, 120),
      umbrellaNode: pic('umbrella-on-ground', 240, -370, 140),
      rightNode: rightMark(190, -110),
    },
    hint: '与其躲着太阳，不如请它下班。',
    answer: '按住太阳，一直拖到右边外面去。',
    caption: '太阳下山，防晒满分！',
    solve: (f, n) => f.drag(n.sunNode, [368, 110]),
    fail: (f, n) => f.tap(n.sand),
  },
  (l, n) => {
    const home = { sun: n.sunNode.x, window: n.maskNode.x, shade: n.shade.x }
    const darken = (gone: number) => {
      n.maskNode.x = home.window + gone
      n.shade.x = home.shade - gone
    }
    l.setTouch([n.sunscreenNode, n.umbrellaNode])
    quipsAtTouch(l, n.sunscreenNode, n.sunNode, '涂了也白涂！', { point: n.tired.pos })
    quipsAtTouch(l, n.umbrellaNode, n.sunNode, '挡不住我！', { point: n.tired.pos })
    l.drag(n.sunNode, {
      bounds: null,
      move(touch) {
        const { x } = n.sunNode
        n.tired.active = distanceFromHome(l, n.sunNode) < 30
        darken(Math.max(0, x - home.sun))
        if (x < LEFT || x > RIGHT || edgeAt(touch)) set()
      },
      drop(drop) {
        if (isAway(l, n.sunNode, drop, { below: SET })) return set()
        // The sun stays where it was let go, but at its old height.
        n.sunNode.run(moveTo(n.sunNode.x, l.home(n.sunNode).y, 0.2))
      },
    })
    function set() {
      const { x, y } = n.sunNode
      l.isEnd = true
      l.clickMusic()
      n.maskNode.run(moveTo(0, n.maskNode.y, 0.3))
      n.shade.run(moveTo(0, 0, 0.3))
      n.sunNode.run(par(moveTo(y <= SET ? x : Math.sign(x) * 460, y <= SET ? y - 100 : y, 0.3), fadeOut(0.3)))
      l.playRightAction()
      l.after(0.8, () => l.sound('cricket'))
    }
  },
)
