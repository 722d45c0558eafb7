import {
  bubble,
  call,
  group,
  level,
  moveTo,
  par,
  person,
  pic,
  place,
  pushButton,
  quipsAtTouch,
  rightMark,
  SceneState,
  scaleTo,
  swipe,
  type Vec,
  wantsPull,
  wiped,
  wordsOf,
} from '../kit/index.ts'

export default level(
  886,
  SceneState,
  {
    title: '公主要换衣服了！\n不许偷看哦。',
    nodes: {
      castle: place('bedroom'),
      girl: person('princess', { pose: 'hold', hold: 'dress' }, -20, -140, 310, { frames: [{ face: 'angry' }] }),
      washcloth: pic('washcloth', 245, -250, 100),
      curtainNode1: pic('curtain-open', 0, -90, 560),
      curtainNode2: pic('curtain', 0, -90, 560, { hidden: true }),
      videoBtnNode: group(-165, -385, {
        children: {
          '#face': pushButton('回避', 0, 0, 220, { button: ['onPlayVideo'] }),
          videoIcon: pic('video-mark', 90, 30, 46),
        },
      }),
      peepBtn: pushButton('催她快点', 165, -385, 220, { button: ['onBtn', '1'], face: '#f2625a', foot: '#c9485b' }),
      says: bubble('你们转过去！', -228, 75, { size: 28, wrong: '指缝也不行！' }),
      rightNode: rightMark(0, -240),
    },
    hint: '两个按钮都不太礼貌。帘子是干什么用的？',
    answer: '在帘子上往左划，把它拉上。',
    caption: '公主：谢谢，你是个有礼貌的人。',
    solve: (f, n) => f.swipe(n.curtainNode1, -150, 0),
    fail: (f, n) => f.tap(n.peepBtn),
  },
  (l, n) => {
    const { curtainNode1: open, curtainNode2: drawn } = n
    const isCloth = (point: Vec) => Math.abs(l.root.fromWorld(point).x) > 70
    /** Whether the point is on the curtain's shorter half, which hangs beside the window. */
    const isOnLeft = (point: Vec) => l.root.fromWorld(point).x < -40 && l.root.fromWorld(point).y > 0
    const isOnRight = (point: Vec) => isCloth(point) && l.root.fromWorld(point).x > 0
    // Each half of the curtain closes towards the middle. Opening the right one further is wrong.
    swipe(l, open, 2, (direction, { startX, startY }) => {
      if (direction === 'left' || (direction === 'right' && isOnLeft({ x: startX, y: startY }))) draw()
    })
    open.on('up', ({ startX, startY, x }) => {
      if (!l.ignoresTouches && x - startX > 60 && isOnRight({ x: startX, y: startY })) l.wrongOn(open)
    })
    // A stroke that begins beside the curtain takes it along.
    let taken = 0
    wiped(l, open, (from, to) => {
      if (isCloth(to)) taken += from.x - to.x
      if (taken > 40) draw()
    })
    function draw() {
      l.clickMusic()
      l.isEnd = true
      l.sound('curtain')
      // It is drawn across from the side on which it hung.
      drawn.set({ active: true, x: 105, scaleX: 0.4 })
      drawn.run(
        par(moveTo(0, drawn.y, 0.4), scaleTo(1, 0.4)),
        call(() => (open.active = false)),
      )
      wordsOf(n.says).text = '谢谢你！'
      l.after(1, () => l.playRightAction())
    }
    wantsPull(l, open)
    quipsAtTouch(l, n.peepBtn, n.girl, '越催越慢！')
    l.onWrong(() => {
      n.girl.frame(1)
      l.after(1.8, () => n.girl.frame(0))
    })
    return { onPlayVideo: l.video(n.videoBtnNode) }
  },
)
