import {
  bubble,
  level,
  liesOn,
  minds,
  person,
  pic,
  pickUp,
  place,
  replies,
  rightMark,
  rubbing,
  SceneState,
  sayAside,
  wordsOf,
} from '../kit/index.ts'

export default level(
  910,
  SceneState,
  {
    title: '看看女神的真面目！',
    nodes: {
      stage: place('stage'),
      girlNode2: person('xiaoming', { pose: 'hips', face: 'smile', clothes: 'fairy' }, -70, -115, 400, {
        frames: [{ pose: 'shrug', face: 'shock' }],
      }),
      girlNode1: person('goddess', { pose: 'hips', face: 'smirk' }, -70, -95, 440, {
        frames: [{ face: 'worried' }, { face: 'pain' }],
      }),
      host: person('host', { pose: 'point', flip: true }, 212, -155, 250, {
        button: ['onBtn', '1'],
        frames: [{ pose: 'lie', face: 'laugh' }],
      }),
      cleanserNode: pic('lotion-bottle', 20, -375, 120, { z: 1 }),
      cottonPadNode1: pic('cotton', 190, -370, 120),
      cottonPadNode2: pic('cotton', 190, -370, 120, { hidden: true, z: 2, children: { '#wet': pic('droplet', 20, 10, 50) } }),
      sunscreenNode: pic('sunscreen', -250, -375, 110),
      cameraNode: pic('camera', -115, -375, 100, { children: { videoIcon: pic('video-mark', 34, 30, 42) } }),
      says: bubble('我没化妆哦', -245, 165, { by: 'girlNode2', size: 25, width: 196 }),
      doubt: bubble('真的吗？', 235, 30, { by: 'host', size: 28 }),
      rightNode: rightMark(110, 80),
    },
    hint: '“没化妆”？先把棉花弄湿，再擦擦看。',
    answer: '把卸妆水倒在棉花上，再拿湿棉花在她脸上来回擦。',
    caption: '小明：演出结束，谢谢大家！',
    solve(f, n) {
      if (n.cottonPadNode1.active) f.drag(n.cleanserNode, n.cottonPadNode1)
      const { x, y } = n.girlNode1
      f.drag(n.cottonPadNode2, n.girlNode1, ...Array.from({ length: 18 }, (_, i) => [x + (i % 2 ? 80 : -80), y] as const))
    },
    fail: (f, n) => f.tap(n.host),
  },
  (l, n) => {
    const { girlNode1: made, cleanserNode, cottonPadNode1: dry, cottonPadNode2: pad } = n
    l.setTouch(n.sunscreenNode)
    minds(l, n.host, '照片会骗人！')
    replies(l, n.host, '别看我，看她！')
    l.setTouch(dry, [], { after: () => liesOn(dry, made) && sayAside(l, n.doubt, '太干了！', 2.5) })
    l.setTouch(n.cameraNode, [], { after: l.video(n.cameraNode) })
    l.setTouch(cleanserNode, [
      {
        on: dry,
        run() {
          l.clickMusic()
          cleanserNode.active = false
          l.swap(dry, pad)
        },
      },
    ])
    pickUp(l, pad, made)
    l.drag(pad, {
      top: true,
      move(touch) {
        if (!liesOn(pad, made)) return
        made.opacity = Math.max(0, made.opacity - 4 * rubbing(touch))
        const worry = [230, 140].findLastIndex(opacity => made.opacity < opacity) + 1
        made.frame(worry)
        if (worry) wordsOf(n.says).text = ['哎，别擦呀！', '我的眉毛！'][worry - 1]!
        if (made.opacity > 0) return
        made.active = false
        pad.active = false
        n.doubt.active = false
        n.host.frame(1)
        n.girlNode2.frame(1)
        l.sound('laughBoys')
        wordsOf(n.says).text = '哎呀，是我！'
        l.playRightAction()
      },
    })
  },
)
