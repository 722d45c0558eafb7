import {
  area,
  call,
  type Drop,
  forever,
  isGivenAway,
  isOnItsWay,
  level,
  liesOn,
  minds,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  teacher,
  wait,
} from '../kit/index.ts'

export default level(
  1176,
  SceneState,
  {
    title: '趁老师不注意，补交作业。',
    nodes: {
      room: place('office'),
      watching: teacher('lin', { pose: 'hips', face: 'grumpy' }, -5, -165, 330, { button: ['touchBtn', '5'] }),
      away: teacher('lin', { pose: 'call', face: 'laugh', flip: true }, -5, -165, 330, {
        button: ['touchBtn', '5'],
        hidden: true,
      }),
      boy: person('xiaoming', { pose: 'stand', face: 'shy' }, -255, -245, 260, { frames: [{ face: 'wink' }] }),
      desk: pic('school-desk', 215, -335, 250),
      pile: pic('exercise-book-pile', 215, -235, 160),
      rightFaceNode: area(215, -220, 160, 120),
      posNode: area(215, -200, 0, 0),
      nevusNode: pic('homework-sheet', -185, -325, 120),
      rightNode: rightMark(45, -365),
    },
    checks: { alsoSolves: n => [n.boy] },
    hint: '老师总有打电话的时候。',
    answer: '等老师开始打电话，就把作业拖到作业堆上。',
    caption: '作业：我一直都在这儿呀。',
    solve(f, n) {
      while (n.away.active) f.wait(0.1)
      while (!n.away.active) f.wait(0.1)
      f.drag(n.nevusNode, n.rightFaceNode)
    },
    fail(f, n) {
      while (n.away.active) f.wait(0.1)
      f.drag(n.nevusNode, n.rightFaceNode)
    },
  },
  (l, n) => {
    // The teacher does not hang up while the homework is being dragged.
    const hangUp = () => !l.isHeld(n.nevusNode) && !l.isHeld(n.boy) && l.swap(n.away, n.watching)
    const looks = l.root.run(
      forever(
        wait(2),
        call(() => l.swap(n.watching, n.away)),
        wait(3),
        call(hangUp),
      ),
    )
    minds(l, n.watching, '迟交还想溜？')
    minds(l, n.away, '小明可自觉了！')
    for (const node of [n.desk, n.pile]) l.bothWays(n.nevusNode, node)
    // The boy can also be dragged, and takes the homework along.
    l.drag(n.boy, {
      move: ({ dx, dy }) => n.nevusNode.at(n.nevusNode.x + dx, n.nevusNode.y + dy),
      drop(drop) {
        l.goHome(n.boy)
        if (![n.desk, n.pile].some(node => n.boy.meets(node))) return l.goHome(n.nevusNode)
        n.nevusNode.pos = n.rightFaceNode.pos
        handIn(drop)
      },
    })
    l.drag(n.nevusNode, { drop: handIn })

    function handIn({ nudged }: Drop) {
      const isHandedIn = [n.rightFaceNode, n.desk].some(node => liesOn(n.nevusNode, node))
      if (!isHandedIn && (nudged || isOnItsWay(l, n.nevusNode, n.desk) || !isGivenAway(l, n.nevusNode)))
        return l.goHome(n.nevusNode)
      if (n.away.active && isHandedIn) {
        l.isEnd = true
        looks.stop()
        l.clickMusic()
        n.boy.frame(1)
        n.nevusNode.pos = n.posNode.pos
        n.nevusNode.scaleY = 0.25
        l.sound('page')
        l.at({ 0.2: () => l.playRightAction(), 0.8: () => l.sound('laughSly') })
        return
      }
      l.wrongOn(n.nevusNode)
      l.goHome(n.nevusNode)
    }
  },
)
