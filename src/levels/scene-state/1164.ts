import {
  area,
  box,
  bubble,
  distanceFromHome,
  level,
  liesOn,
  minds,
  moveTo,
  onAnyGesture,
  par,
  person,
  pic,
  place,
  quipsAtTouch,
  rightMark,
  SceneState,
  scaleTo,
  text,
  turnTo,
  wantsPull,
  wordsOf,
} from '../kit/index.ts'

/** A bag that was lifted by less is not in reach of the pupil behind it, and so was not given to that pupil. */
const LIFTED = 170

export default level(
  1164,
  SceneState,
  {
    title: '找到张杨早恋的证据！',
    nodes: {
      room: place('classroom'),
      man1: person('tiedan', { pose: 'shrug', face: 'worried' }, -225, -165, 290, { frames: [{ pose: 'pray', face: 'shy' }] }),
      man2: person('anan', { pose: 'hips', face: 'think' }, 228, -165, 280, { frames: [{ face: 'laugh' }] }),
      says: bubble('我没有！', -225, 45),
      desk: pic('school-desk', 0, -250, 230),
      touchNode: area(0, -180, 190, 90),
      // Drop zone: above, on or in front of the desk.
      around: area(0, -190, 240, 260),
      loveLetter0: pic('love-note', 0, -385, 100, { hidden: true }),
      bag3: pic('backpack-blue', -215, -380, 115, { children: { corner: pic('love-note', 26, 42, 46, { angle: 24 }) } }),
      bag4: pic('backpack', 215, -380, 115),
      loveLetter: box(0, -150, 264, 250, {
        hidden: true,
        scale: 0.3,
        fill: '#fff1f3',
        line: '#f58fa6',
        lineWidth: 8,
        round: 22,
        children: {
          '#words': text('亲爱的鸡腿：\n我天天想你！', 0, 60, 40, { outlineWidth: 0 }),
          '#love': pic('poultry-leg', -35, -60, 105),
          '#heart': pic('red-heart', 60, -50, 60),
        },
      }),
      rightNode: rightMark(0, -360),
    },
    hint: '书包里好像藏着什么。倒在课桌上看看！',
    answer: '把张杨的蓝书包拖到桌子上，抖出一封信，再点开它。',
    caption: '他爱得很深，尤其是刚出锅的。',
    solve(f, n) {
      if (!n.loveLetter0.active) f.drag(n.bag3, n.touchNode)
      f.wait(1.3)
      f.tap(n.loveLetter0)
    },
    fail: (f, n) => f.drag(n.bag4, n.touchNode),
  },
  (l, n) => {
    const { bag3: bag, loveLetter0: note, loveLetter: letter, touchNode: spot } = n
    quipsAtTouch(l, n.bag4, n.man2, '别翻我的！')
    minds(l, n.man1, '证据呢？')
    l.setTouch([n.man1, n.man2, n.bag4], [], { miss: 'wrong', top: true })
    /** Whether the finger holds the bag by the love letter that sticks out of it. */
    let isLetter = false
    wantsPull(l, bag)
    l.bothWays(bag, n.desk)
    l.drag(bag, {
      top: true,
      grab: touch => (isLetter = n.corner.active && n.corner.contains(touch)),
      drop() {
        if (!note.active && (isLetter || liesOn(bag, n.around))) shakeOut()
        else l.miss(bag, { wrong: note.active || (!liesOn(bag, n.around) && distanceFromHome(l, bag) > LIFTED) })
      },
    })
    onAnyGesture(l, note, open)

    function shakeOut() {
      l.isPlaying = true
      bag.at(spot.x, spot.y + 80)
      bag.run(turnTo(180, 0.2), l.shake(3, { distance: 20 }))
      l.sound('books')
      l.after(0.8, () => {
        n.corner.active = false
        l.tapCounts(bag)
        note.active = true
        note.pos = spot.pos
        const { x, y } = l.home(note)
        note.run(moveTo(x, y, 0.3))
        const home = l.home(bag)
        bag.run(par(moveTo(home.x, home.y, 0.3), turnTo(0, 0.3)))
        l.isPlaying = false
      })
    }
    function open() {
      l.isEnd = true
      l.sound('scale')
      note.active = false
      letter.active = true
      letter.pos = note.pos
      letter.run(par(scaleTo(1, 0.3), moveTo(2, -185, 0.3)))
      n.man1.frame(1)
      n.man2.frame(1)
      wordsOf(n.says).text = '别念出来！'
      l.after(0.9, () => l.playRightAction())
    }
  },
)
