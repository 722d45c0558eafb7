import {
  area,
  box,
  level,
  minds,
  moveBy,
  onAnswerGesture,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  scaleTo,
  text,
  turnTo,
  v,
  weighingScale,
} from '../kit/index.ts'

export default level(
  919,
  SceneState,
  {
    title: '让女神轻松一点！',
    nodes: {
      room: place('gym'),
      '#scale': weighingScale(0, -365, 210, 50),
      girl: person('goddess', { pose: 'hug', face: 'worried' }, 0, -180, 340, {
        button: ['onBtn', '1'],
        frames: [{ pose: 'cheer', face: 'laugh' }],
      }),
      breastNode: pic('hamburger', 0, -235, 190, {
        children: {
          '#label': box(0, 8, 128, 46, {
            fill: '#fffdf5',
            line: '#4fc479',
            round: 10,
            children: { '#words': text('减肥餐', 0, 0, 34) },
          }),
        },
      }),
      touchNode: area(0, -237, 196, 176),
      ropeNode: pic('skipping-rope', -250, -375, 130),
      barbellNode: pic('barbell', 245, -380, 160),
      rugNode: pic('rug', 240, -250, 150, { children: { videoIcon: pic('video-mark', 50, 35, 46) } }),
      put: pic('hamburger', -190, -255, 130, { hidden: true }),
      rightNode: rightMark(-210, -110),
    },
    hint: '她怀里抱着什么？不用抢，轻轻点一下。',
    answer: '点一下女神怀里的大汉堡，让她放下它。',
    caption: '轻了整整一个汉堡！',
    solve: (f, n) => f.tap(n.touchNode),
    fail: (f, n) => f.tap(n.girl),
  },
  (l, n) => {
    minds(l, n.girl, '飞不动了……')
    l.setTouch([n.ropeNode, n.barbellNode])
    l.setTouch(n.rugNode, [], { after: l.video(n.rugNode) })
    onAnswerGesture(l, n.touchNode, () => {
      l.isEnd = true
      l.clickMusic()
      l.sound('pop')
      n.breastNode.run(scaleTo(1.2, 0.1), scaleTo(1, 0.1), scaleTo(1.2, 0.1), scaleTo(0, 0.1))
      l.after(0.4, () => {
        n.girl.frame(1)
        // Her dress leaves the dial to be seen.
        n.girl.run(moveBy(0, 28, 0.1))
        l.pop(n.put)
        n.point.run(turnTo(10, 0.5))
        l.playRightAction()
      })
    })
    return {
      // On her arm: the burger before her is right.
      onBtn: () => l.ignoresTouches || l.playWrongAction(n.girl, v(-135, 0)),
    }
  },
)
