import {
  bubble,
  distanceFromHome,
  easeIn,
  level,
  moveTo,
  type Node,
  OptionFlag,
  onAnyGesture,
  person,
  pic,
  place,
  repeat,
  scaleTo,
  turnBy,
  turnTo,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  192,
  OptionFlag,
  {
    title: '把手中的球投入蓝框中！',
    nodes: {
      yard: place('playground'),
      clickArea: pic('basket-post', 235, -120, 420),
      hoop: pic('bucket', 235, 100, 120),
      ball: pic('basketball', -215, -75, 146),
      boy: person('tiedan', { pose: 'lift', face: 'shout', hold: 'nothing' }, -215, -230, 270, {
        frames: [{ pose: 'throw' }, { pose: 'cheer', face: 'laugh' }, { pose: 'shrug', face: 'cry' }],
      }),
      says: bubble('太高了……', -60, 20, { tail: -2, wrong: '球也恐高！' }),
    },
    hint: '够不着高处的框？让它下来。',
    answer: '点两下右边的架子，把蓝框弄倒在地上，再点手里拿球的铁蛋。',
    caption: '投篮的最高境界：改变篮筐。',
    checks: { alsoSolves: n => [n.hoop] },
    solve(f, n) {
      f.tap(n.clickArea, 2)
      f.wait(0.5)
      f.tap(n.boy)
    },
    fail: (f, n) => f.tap(n.boy),
  },
  (l, n) => {
    const { clickArea, hoop, boy, ball } = n
    let amount = 0
    let isFlying = false

    for (const node of [clickArea, hoop]) {
      onAnyGesture(l, node, ({ maxDistance }) => {
        // A tap only tilts the basket, a pull brings it down at once.
        if (maxDistance > 40) amount = Math.max(amount, 1)
        knock()
      })
    }
    function knock() {
      if (isFlying) return
      amount++
      if (amount > 2) return
      l.sound('knock')
      if (amount === 1) {
        clickArea.run(turnTo(8, 0.15))
        hoop.run(turnTo(16, 0.15))
        return
      }
      clickArea.run(turnTo(90, 0.3), scaleTo(1, 0.1))
      clickArea.run(moveTo(150, -372, 0.3))
      hoop.run(turnTo(-90, 0.3))
      hoop.run(moveTo(265, -315, 0.3, easeIn(2)))
      l.after(0.3, () => l.sound('fall'))
    }

    for (const node of [boy, ball]) onAnyGesture(l, node, toss)
    function toss() {
      if (isFlying || distanceFromHome(l, ball) > 0) return
      isFlying = true
      boy.frame(1)
      ball.run(repeat(13, turnBy(90, 0.1)))
      ball.run(scaleTo(0.56, 0.3))
      ball.run(moveTo(-139, 101, 0.1), moveTo(-30, -322, 0.3), moveTo(amount > 1 ? 235 : 330, -322, 0.9))
      if (amount > 1) l.after(1.2, score)
      else l.after(1.3, miss)
    }

    function score() {
      hoop.order = ball.order
      ball.x = 205
      l.sound('ball')
      hoop.run(l.pulse(1.15, { times: 2 }))
      boy.frame(2)
      wordsOf(n.says).text = '进啦！'
      l.playRightAction(l.root, v(60, -180))
    }
    /** A miss costs a heart. The basket can be knocked over at once, the ball comes back when the cross has gone. */
    function miss() {
      isFlying = false
      amount = 0
      putBack(clickArea, hoop)
      boy.frame(3)
      l.wrongOn(ball, () => {
        putBack(ball)
        boy.frame(0)
      })
    }
    function putBack(...nodes: Node[]) {
      for (const node of nodes) {
        node.stop()
        node.angle = 0
        node.scale = 1
        node.pos = l.home(node)
      }
    }
  },
)
