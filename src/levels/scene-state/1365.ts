import {
  area,
  box,
  bubble,
  fadeIn,
  fadeOut,
  group,
  level,
  overCard,
  person,
  pic,
  pinch,
  place,
  recedes,
  rightMark,
  SceneState,
  starBurst,
  text,
} from '../kit/index.ts'

const cheering = [{ pose: 'cheer', face: 'laugh' }] as const

export default level(
  1365,
  SceneState,
  {
    title: '元宵节的精髓是什么？',
    nodes: {
      home: place('new-year'),
      m7: area(0, -110, 700, 620, {
        children: {
          family: [
            person('grandpa', { pose: 'stand', face: 'happy' }, -385, 20, 400, { frames: cheering }),
            person('granny', { pose: 'stand', face: 'happy' }, 385, 20, 400, { frames: cheering }),
            person('father', { pose: 'stand', face: 'smile' }, -215, 50, 420, { frames: cheering }),
            person('mother', { pose: 'stand', face: 'smile' }, 215, 50, 420, { frames: cheering }),
            person('sister', { pose: 'wave', face: 'happy' }, 120, -90, 300, { frames: cheering }),
            person('xiaoming', { pose: 'think' }, -100, -90, 330, { frames: cheering }),
          ],
        },
      }),
      m1: bubble('元宵节快乐！', -100, 175, { size: 34, wrong: '超市都有卖！' }),
      m2: pic('tangyuan', -235, -380, 130),
      m3: pic('red-paper-lantern', 235, -375, 130),
      firecracker: pic('firecracker', 0, -385, 100, { button: ['onBtn', '3'] }),
      m5: group(0, -110, {
        hidden: true,
        children: {
          '#photo': box(0, 0, 660, 470, { line: '#fffdf5', lineWidth: 26, round: 10 }),
          '#words': text('团团圆圆', 0, -190, 56, { colour: '#e2452f', outline: '#fffdf5' }),
        },
      }),
      m6: overCard('#ffffff', { hidden: true, z: 30 }),
      shiningParticel: starBurst(0, 0),
      rightNode: rightMark(240, -390),
    },
    hint: '好像有人没拍进来，离远一点看看？',
    answer: '两根手指放在画面上往中间捏，把全家人都装进照片里。',
    caption: '汤圆要圆，全家更要团圆。',
    solve: (f, n) => f.pinch(n.m7, 300, 150),
    fail: (f, n) => f.drag(n.m2, [0, -100]),
  },
  (l, n) => {
    const { m7: scene } = n
    let size = 1
    scene.on('start', () => {
      size = scene.scaleX
      if (!l.isEnd) l.clickMusic()
    })
    const close = (fraction: number) => {
      // Fingers that parted first zoom out as soon as they close.
      size = Math.min(size, 1 / fraction)
      zoom(size * fraction)
    }
    pinch(l, scene, close, {
      instead: () => zoom(0.7),
      gesture: 'pinch',
      answer: () => recedes(scene),
    })
    l.setTouch([n.m2, n.m3], [], { miss: 'wrong', dropSound: true, top: true })
    function zoom(wanted: number) {
      scene.scale = Math.min(1, Math.max(0.7, wanted))
      n.m1.scale = scene.scaleX
      if (scene.scaleX <= 0.7) takePhoto()
    }
    function takePhoto() {
      l.isEnd = true
      l.sound('camera')
      n.m1.active = false
      n.m6.active = true
      n.m6.opacity = 0
      n.m6.run(fadeIn(0.2), fadeOut(0.1))
      l.at({
        0.2() {
          n.m5.active = true
          scene.scale = 0.55
          for (const prop of [n.m2, n.m3, n.firecracker]) prop.active = false
          for (const node of n.family) node.frame(1)
        },
        0.8() {
          l.sound('flyin')
          n.shiningParticel.active = true
        },
        1.6: () => l.playRightAction(),
      })
    }
  },
)
