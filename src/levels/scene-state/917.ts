import { group, level, minds, moveTo, person, pic, place, pulledIn, rightMark, SceneState, scrollScene } from '../kit/index.ts'

/** How far the park goes on to the left. */
const BEYOND = 260

export default level(
  917,
  SceneState,
  {
    title: '风太大了怎么办？',
    nodes: {
      scene: group(0, 0, {
        children: {
          '#here': place('park'),
          '#left': group(-702, 0, { children: { '#mirrored': place('park', { scaleX: -1 }) } }),
          fanNode1: pic('fan-running', -440, -140, 330, {
            button: ['onClickFan'],
            offstage: true,
            children: { '#wind': pic('wind-lines', 190, 30, 150) },
          }),
          fanNode2: pic('fan', -440, -140, 330, { hidden: true }),
          girlNode1: person('xiaohong', { pose: 'cold', face: 'pain' }, 0, -180, 300, { button: ['onBtn', '1'] }),
          girlNode2: person('xiaohong', { pose: 'cheer', face: 'happy' }, 0, -180, 300, { hidden: true }),
          boardNode: pic('plank', 0, -385, 150),
          skirtNode: pic('woolly-hat', 210, -385, 115),
          cameraNode: pic('camera', 255, -235, 115, { children: { videoIcon: pic('video-mark', 40, 35, 46) } }),
        },
      }),
      rightNode: rightMark(-55, 95),
    },
    hint: '风是从左边吹来的，往那边看看。',
    answer: '把画面向右拖，找到左边的大风扇，点一下关掉它。',
    caption: '原来风是插电的。',
    solve(f, n) {
      f.swipe(n.scene, 280, 0)
      f.tap(n.fanNode1)
    },
    fail: (f, n) => f.tap(n.girlNode1),
  },
  (l, n) => {
    minds(l, n.girlNode1, '我要飞走啦！')
    scrollScene(l, n.scene, -BEYOND)
    l.setTouch([n.boardNode, n.skirtNode])
    l.setTouch(n.cameraNode, [], { after: l.video(n.cameraNode) })
    pulledIn(l, n.scene, n.fanNode1, onClickFan)
    return { onClickFan }

    function onClickFan() {
      if (l.isEnd) return
      l.isEnd = true
      l.clickMusic()
      l.sound('switch')
      l.swap(n.fanNode1, n.fanNode2)
      l.swap(n.girlNode1, n.girlNode2)
      n.girlNode2.run(moveTo(90 - n.scene.x, n.girlNode2.y, 0.2))
      l.after(0.5, () => {
        l.clickMusic()
        l.playRightAction()
      })
    }
  },
)
