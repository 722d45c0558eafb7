import {
  box,
  bubble,
  drawing,
  forever,
  group,
  level,
  onAnyGesture,
  person,
  pic,
  place,
  points,
  pulledIn,
  quipsAtTouch,
  rightMark,
  SceneState,
  scaleTo,
  scrollScene,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

const SCROLL_WIDTH = 240

export default level(
  930,
  SceneState,
  {
    title: '阻止伐木叔砍树！',
    nodes: {
      touchNode: group(0, 0, {
        children: {
          '#here': place('park'),
          '#right': group(702, 0, { children: { '#mirrored': place('park', { scaleX: -1 }) } }),
          treeNode: pic('old-tree', -190, -50, 400, { button: ['onClick'] }),
          '#cord': drawing(
            [{ line: points('50,-205 58,-240 50,-275 60,-297 90,-300'), stroke: '#4b5170', width: 12 }],
            0,
            0,
            [0, 0],
          ),
          manNode: person('woodcutter', { pose: 'push', face: 'smirk', flip: true }, 110, -160, 300, {
            frames: [{ face: 'surprised' }],
          }),
          sawNode: pic('chainsaw', -25, -195, 190, { scaleX: -1 }),
          wireNode: box(70, -300, 460, 12, { anchor: [0, 0.5], fill: '#4b5170', round: 6, area: [460, 100] }),
          '#post': box(500, -230, 130, 250, { fill: '#e8c59a', line: '#b9743a', lineWidth: 6, round: 14 }),
          socketNode: pic('socket', 500, -190, 110, { button: ['onCliceSocket'], offstage: true }),
          plugNode1: pic('plug', 500, -215, 110),
          plugNode2: pic('plug', 375, -300, 110, { hidden: true }),
        },
      }),
      gunNode: pic('ray-gun', -220, -390, 110, { button: ['onBtn', '1'] }),
      cameraNode: pic('camera', -60, -390, 100),
      says: bubble('树爷爷，忍一忍', 30, 80, { size: 28 }),
      rightNode: rightMark(45, -210),
    },
    checks: { alsoSolves: n => [n.wireNode] },
    hint: '电锯要用电。顺着电线往右找。',
    answer: '把画面往左拖，找到右边的插座，点一下拔掉插头。',
    caption: '老树：谢谢，我今天刚满三百岁。',
    solve(f, n) {
      if (n.touchNode.x > -200) f.swipe(n.touchNode, -SCROLL_WIDTH, 0)
      f.tap(n.socketNode)
    },
    fail: (f, n) => f.tap(n.gunNode),
  },
  (l, n) => {
    const { sawNode: saw } = n
    scrollScene(l, n.touchNode, SCROLL_WIDTH)
    l.setTouch([n.gunNode, n.cameraNode], [], { miss: 'home' })
    quipsAtTouch(l, n.gunNode, n.manNode, '玩具枪？不怕！')
    n.wireNode.on('up', () => {
      if (!l.ignoresTouches) wiggle(n.wireNode)
    })
    saw.run(forever(scaleTo({ x: -1.1, y: 1.1 }, 0.2), scaleTo({ x: -1, y: 1 }, 0.2)))
    onAnyGesture(l, n.socketNode)
    // Once the socket is in sight, the plug can also be pulled out by its wire.
    pulledIn(l, n.touchNode, n.wireNode, () => n.touchNode.x < -SCROLL_WIDTH / 2 && unplug())
    return {
      onClick: () => l.clickMusic(),
      onCliceSocket: unplug,
    }
    function unplug() {
      if (l.isEnd) return
      l.sound('pull')
      l.isEnd = true
      l.swap(n.plugNode1, n.plugNode2)
      n.wireNode.scaleX = 0.56
      saw.stop()
      n.manNode.frame(1)
      wordsOf(n.says).text = '咦，没电了？'
      l.after(0.4, () => l.playRightAction())
    }
  },
)
