import {
  bubble,
  call,
  fadeOut,
  knocks,
  level,
  moveBy,
  NUDGE,
  person,
  pic,
  picture,
  place,
  rightMark,
  SceneState,
  snowfall,
  wait,
} from '../kit/index.ts'

export default level(
  1302,
  SceneState,
  {
    title: '给他的头发上点颜色！',
    nodes: {
      hills: place('winter'),
      '#snow': snowfall(),
      m4: pic('snowy-tree', -60, -115, 450, { frames: [picture('old-tree', 450)] }),
      m7: person('xiaoming', { pose: 'cold', face: 'worried' }, 50, -250, 270),
      m6: person('xiaoming', { pose: 'cold', face: 'worried', hair: '#cfdcf0' }, 50, -250, 270, {
        hidden: true,
        frames: [{ pose: 'hips', face: 'stars' }],
      }),
      clump: pic('white-cloud', 50, -30, 190, { hidden: true }),
      dialogueNode: bubble('我想要符合\n冬天的发色', 215, 20, { tail: -1, size: 32, wrong: '我又不是\n画布！' }),
      m2: pic('artist-palette', -265, -375, 110),
      m3: pic('paintbrush', 270, -375, 110),
      rightNode: rightMark(225, -190),
    },
    hint: '冬天是什么颜色的？抬头看看。',
    answer: '连点三下大树，让树上的雪落到他头上。',
    caption: '纯天然漂发，见热就掉色。',
    solve: (f, n) => f.tap(n.m4, 3),
    fail: (f, n) => f.drag(n.m2, n.m7),
  },
  (l, n) => {
    l.setTouch([n.m2, n.m3], [], { miss: 'wrong', dropSound: true, top: true })
    knocks(l, n.m4, { times: 3, each: shed, done: colour })
    // A stroke from the tree down to the boy brings the snow at once.
    n.m4.on('up', touch => {
      if (l.ignoresTouches || touch.maxDistance <= NUDGE) return
      if (l.isMeantFor(touch, n.m4) && n.m7.contains(touch)) colour()
    })
    function shed() {
      l.clickMusic()
      n.m4.run(l.shake(1, { distance: 5, seconds: 0.1 }))
    }
    function colour() {
      l.isEnd = true
      n.m4.run(l.shake(5, { axis: 'y' }))
      n.clump.active = true
      n.clump.run(
        moveBy(0, -128, 0.4),
        call(() => l.sound('fall')),
        wait(1.1),
        fadeOut(1),
      )
      l.at({
        0.3: () => n.m4.frame(1),
        1.5() {
          l.appear(n.m6, 1)
          n.m7.run(wait(0.7), fadeOut(0.3))
        },
        2.5() {
          n.m7.active = false
          n.m6.frame(1)
          n.m6.run(l.shake(5, { axis: 'y' }))
          n.dialogueNode.active = false
          l.say(n.dialogueNode, undefined, '优秀！')
          l.sound('laughBoys')
          l.playRightAction()
        },
      })
    }
  },
)
