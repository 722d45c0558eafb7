import { bubble, isTap, level, moveBy, OptionFlag, par, person, pic, place, scaleTo, v, wiggle, wordsOf } from '../kit/index.ts'

export default level(
  359,
  OptionFlag,
  {
    title: '把杠铃举起来。',
    nodes: {
      gym: place('gym', { ground: -165 }),
      coach: person('coach', { pose: 'point' }, -240, -50, 250, { frames: [{ pose: 'hips', face: 'laugh' }] }),
      says: bubble('一只手不行！', -230, 165, { size: 30, wrong: '没吃早饭吗？' }),
      man: person('bigman', { pose: 'hips', face: 'pain' }, 60, -170, 350, { frames: [{ pose: 'lift', face: 'laugh' }] }),
      dumbbell: pic('barbell', 60, -345, 430),
    },
    hint: '一只手举不动，那就……',
    answer: '用两根手指一起按住杠铃，往上推。',
    caption: '一根手指扛不起，两根手指不费力。',
    solve(f, n) {
      const lift = f.press(n.dumbbell)
      f.other().swipe(n.dumbbell, 0, 420)
      lift()
    },
    fail: (f, n) => f.swipe(n.dumbbell, 0, 200),
  },
  (l, n) => {
    const { dumbbell, man } = n
    l.staysCalm(man)
    let lifted = 0
    let isHeld = false
    /** Whether a second finger helped to lift the barbell. */
    let isHelped = false
    l.rightPause = 1
    dumbbell.on('start', () => {
      if (l.ignoresTouches) return
      if (!isHeld) isHelped = false
      isHeld = true
    })
    dumbbell.on('move', touch => {
      if (l.isEnd || !isHeld) return
      isHelped ||= touch.all.length > 1
      if (touch.dy > 0) {
        dumbbell.y += touch.dy
        lifted += Math.abs(touch.dx) + touch.dy
      }
      if (touch.all.length > 1 ? lifted >= 200 : lifted >= 120) {
        if (touch.all.length > 1) raise()
        else drop()
      }
    })
    dumbbell.on('up', touch => {
      if (!isHeld || l.isEnd) return
      if (isTap(touch)) {
        // The second finger may still be on its way to the barbell.
        isHeld = touch.all.length > 0
        wiggle(dumbbell)
      } else drop()
    })
    l.createResult(raise, 'twoFingers')

    function raise() {
      isHeld = false
      man.frame(1)
      man.z = 1
      dumbbell.run(par(moveBy(0, -20 - dumbbell.y, 0.3), scaleTo(1.08, 0.3)))
      l.sound('cheer')
      n.coach.frame(1)
      wordsOf(n.says).text = '举起来了！'
      l.playRightAction(l.root, v(270, -250))
    }

    function drop() {
      isHeld = false
      lifted = 0
      l.goHome(dumbbell)
      l.isPlaying = true
      l.after(0.1, () => {
        l.isPlaying = false
        if (!isHelped) l.wrongOn(dumbbell)
      })
    }
  },
)
