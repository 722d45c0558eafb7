import {
  box,
  bubble,
  distanceFromHome,
  FinishFlag,
  headArt,
  level,
  liesOn,
  minds,
  moveBy,
  moveTo,
  pic,
  picture,
  place,
  quips,
  v,
  wantsPull,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

export default level(
  741,
  FinishFlag,
  {
    title: '把她逗笑！',
    nodes: {
      room: place('plain-purple'),
      '#floor': box(0, -650, 702, 760, { fill: '#d9c8ef' }),
      '#legs': [box(-290, -290, 36, 50, { fill: '#b9743a', round: 8 }), box(280, -290, 36, 50, { fill: '#b9743a', round: 8 })],
      '#headboard': box(-315, -140, 44, 260, { fill: '#b9743a', round: 16 }),
      '#mattress': box(-5, -240, 630, 80, { fill: '#d99556', round: 18 }),
      '#pillow': box(-205, -180, 170, 70, { fill: '#ffffff', round: 30 }),
      girl: pic(headArt('xiaohong', 'grumpy'), -195, -100, 210, { frames: [picture(headArt('xiaohong', 'laugh'), 210)] }),
      foot: pic('foot-light', 225, -130, 175),
      '#blanket': box(35, -175, 340, 110, { fill: '#ff9db0', round: 36 }),
      bagArray: [
        pic('feather', -200, -375, 110, { z: 1 }),
        pic('banana', -50, -375, 110, { z: 1 }),
        pic('sock', 240, -120, 170, { z: 1 }),
        pic('gem-stone', 100, -375, 100, { z: 1 }),
        pic('earring', -300, -385, 80, { z: 1, angle: 50 }),
      ],
      says: bubble('哼，不好笑', -90, 90, { by: 'girl' }),
    },
    hint: '她的脚底板最怕什么？先脱袜子。',
    answer: '先把袜子拖开，再用羽毛挠她的脚。',
    caption: '笑声来自脚底，发自内心。',
    solve(f, n) {
      if (Math.abs(n.bagArray[2].x - n.foot.x) < 200) f.drag(n.bagArray[2], [240, 120])
      f.drag(n.bagArray[0], n.foot)
    },
    fail: (f, n) => f.drag(n.bagArray[0], n.foot),
  },
  (l, n) => {
    l.tapFree(n.bagArray[0], n.girl)
    const [feather, banana, sock, gem, earring] = n.bagArray
    const { girl, foot } = n
    wantsPull(l, sock)
    minds(l, girl, '我憋得住！')
    // The right thing, but the sock is still in the way.
    quips(l, feather, girl, '差点笑了！', { onto: sock })
    l.drag(sock, { top: true, drop: () => l.clickMusic() })
    // Whether the feather has touched the foot on its way: it need not stop there.
    let isTickled = false
    l.items({
      moves: [feather, banana, gem, earring],
      fixed: [girl, foot],
      right: feather,
      goal: foot,
      moved(node) {
        if (node === feather && liesOn(feather, foot)) isTickled = true
      },
      finish(node, on, { tapped }) {
        const touches = isTickled || on.includes(foot)
        isTickled = false
        const isBare = distanceFromHome(l, sock) > 50
        // A bare finger does not tickle the foot: the feather wiggles.
        if (node === foot && isBare && !tapped) {
          wiggle(feather)
          wordsOf(n.says).text = '手指？不痒'
        }
        if (node !== feather || !touches) return false
        if (!isBare) wiggle(sock)
        return isBare
      },
    })
    l.onRight = () => {
      // It falls to the floor.
      sock.run(moveTo(235, -355, 0.3))
      feather.at(foot.x, foot.y)
      feather.run(moveBy(30, 0, 0.1), moveBy(-60, 0, 0.2), moveBy(60, 0, 0.2), moveBy(-60, 0, 0.2), moveBy(30, 0, 0.1))
      l.sound('swish')
      l.after(0.8, () => {
        l.sound('laughGirls')
        girl.frame(1)
        wordsOf(n.says).text = '哈哈哈哈！'
        l.playRightAction(l.root, v(60, -20))
      })
    }
  },
)
