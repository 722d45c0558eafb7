import {
  area,
  bubble,
  group,
  level,
  moveBy,
  par,
  person,
  pic,
  pinch,
  place,
  recedes,
  rightMark,
  SceneState,
  scaleTo,
} from '../kit/index.ts'

export default level(
  1089,
  SceneState,
  {
    title: '他们为什么\n这么激动？',
    nodes: {
      ground: place('football-field', { scale: 1.7 }),
      bg2: group(0, 0, {
        hidden: true,
        children: {
          '#finish': pic('finish-banner', -195, 5, 280),
          snail: pic('snail', -70, -65, 125),
          tortoise: pic('tortoise-stepping', 130, -60, 190),
        },
      }),
      bg1: area(0, -160, 640, 330, {
        children: {
          fans: [
            person('pangpang', { pose: 'cheer', face: 'laugh' }, -188, 0, 275),
            person('grandpa', { pose: 'raise', face: 'laugh' }, 0, -10, 300),
            person('xiaomai', { pose: 'cheer', face: 'stars' }, 192, -5, 265),
          ],
        },
      }),
      gloveNode: pic('gloves', -230, -388, 105),
      footballNode: pic('soccer-ball', 0, -388, 105),
      horn: pic('loudspeaker', 230, -388, 105, { button: ['onBtn', '1'] }),
      cheers: bubble('快了快了！', -10, 130, { by: 'grandpa', size: 32, wrong: '嘘，别吵！' }),
      says: bubble('第三天了，\n终于冲线了！', -190, -205, { hidden: true, size: 30, tail: 'right' }),
      rightNode: rightMark(-200, -340),
    },
    hint: '凑得太近看不全，离远一点。',
    answer: '两根手指在画面上捏合，把画面缩小。',
    caption: '蜗牛对乌龟，比赛进行到第三天。',
    solve: (f, n) => f.pinch(n.bg1, 200, 60),
    fail: (f, n) => f.tap(n.horn),
  },
  (l, n) => {
    const { bg1: near, bg2: far } = n
    l.setTouch([n.gloveNode, n.footballNode])
    // The pinch may begin anywhere in the picture.
    near.area = [702, 900]
    pinch(l, near, fraction => fraction < 1 && zoomOut(), { instead: zoomOut, gesture: 'pinch', answer: () => recedes(near) })
    function zoomOut() {
      if (l.isEnd) return
      l.isEnd = true
      l.clickMusic()
      for (const node of [n.gloveNode, n.footballNode, n.horn]) node.active = false
      n.ground.run(scaleTo(1, 0.3))
      n.cheers.active = false
      near.run(par(moveBy(150, -100, 0.3), scaleTo(0.6, 0.3)))
      l.after(0.3, () => l.appear(far, 0.2))
      l.after(0.7, () => {
        l.sound('cheer')
        for (const racer of [n.snail, n.tortoise]) racer.run(moveBy(-90, 0, 1.4))
        for (const fan of n.fans) fan.run(l.hop(4, { seconds: 0.3, height: 30, silent: true }))
        l.say(n.says)
      })
      l.after(2, () => l.playRightAction())
    }
  },
)
