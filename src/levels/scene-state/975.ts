import {
  area,
  bubble,
  fadeOut,
  group,
  level,
  moveTo,
  onAnyGesture,
  par,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  SHOW_AFTER,
  scaleTo,
  wordsOf,
} from '../kit/index.ts'

export default level(
  975,
  SceneState,
  {
    title: '找到穿越门！',
    nodes: {
      corridor: place('corridor'),
      doorNode3: group(0, -75, {
        hidden: true,
        scale: 0,
        children: {
          '#glow': pic('light-rays', 0, 0, 420),
          '#gate': pic('door-open', 0, 0, 300),
          '#stars': pic('portal', -30, -9, 282),
        },
      }),
      shine: pic('light-rays', 5, -60, 560, { opacity: 200 }),
      touchNode: area(0, -55, 702, 790),
      doorNode1: pic('door', -82, -75, 340, { button: ['onClickDoor'] }),
      doorNode2: pic('classroom-door', 92, -75, 340, { button: ['onClickDoor'] }),
      boy: person('xiaoming', { pose: 'think' }, -215, -300, 240, { frames: [{ pose: 'cheer' }] }),
      says: bubble('这两扇都打不开', 20, -330, { tail: 'left', size: 28 }),
      rightNode: rightMark(225, -300),
    },
    hint: '光从门后面漏出来。两根手指，把门捏小！',
    answer: '两根手指往中间捏，两扇门变小，后面就是穿越门。',
    caption: '门后面：请先交作业再穿越。',
    solve: (f, n) => f.pinch(n.touchNode, 300, 120),
    fail: 'none',
  },
  (l, n) => {
    const { doorNode1: door1, doorNode2: classroomDoor, doorNode3: door3 } = n
    let began = 0
    l.root.on('start', () => (began = 0), 'capture')
    l.root.on(
      'move',
      ({ all }) => {
        // Only the last two fingers count: an earlier one merely holds the phone.
        const [a, b] = all.slice(-2)
        if (!a || !b) return
        const apart = Math.hypot(a.x - b.x, a.y - b.y)
        began ||= apart
        if (apart < 0.9 * began) opens()
      },
      'capture',
    )
    l.createResult(opens, 'pinch', SHOW_AFTER)
    for (const door of [door1, classroomDoor]) onAnyGesture(l, door)
    return {
      onClickDoor({ target }: { target: typeof door1 }) {
        if (l.ignoresTouches) return
        l.clickMusic()
        l.isPlaying = true
        target.run(scaleTo(1.3, 0.2), scaleTo(1, 0.3))
        l.after(0.7, () => {
          l.isPlaying = false
        })
      },
    }

    function opens() {
      if (l.isEnd) return
      l.isEnd = true
      l.sound('magic')
      n.shine.run(fadeOut(0.2))
      door1.run(par(scaleTo(0.45, 0.2), moveTo(-180, -150, 0.2)))
      classroomDoor.run(par(scaleTo(0.45, 0.2), moveTo(185, -150, 0.2)))
      l.pop(door3, 0.3)
      l.after(0.5, () => {
        n.boy.frame(1)
        wordsOf(n.says).text = '穿越咯！'
        l.playRightAction()
      })
    }
  },
)
