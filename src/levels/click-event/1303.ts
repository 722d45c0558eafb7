import { bubble, ClickEvent, level, liesOn, minds, person, place, teacher, v } from '../kit/index.ts'

/** How far the words must be pulled until they fall out of the speech bubble. */
const PULL = 35

export default level(
  1303,
  ClickEvent,
  {
    title: '把老师说过的话重复一遍！',
    nodes: {
      room: place('classroom'),
      human1: teacher('lin', { pose: 'point', face: 'shout' }, -200, -195, 330),
      glad: teacher('lin', { face: 'laugh' }, -200, -195, 330, { hidden: true }),
      human2: person('xiaoming', { pose: 'think', face: 'dizzy' }, 205, -225, 280),
      human3: person('xiaoming', { pose: 'salute', face: 'laugh' }, 205, -225, 280, { hidden: true }),
      dialog1: bubble('答题前要审题！\n我刚才说了啥？', -165, 90),
      dialog2: bubble('答题前要审题！', -165, 40, { hidden: true }),
      dialog3: bubble('答题前要审题！', 190, -10, { hidden: true }),
    },
    hint: '老师的话就在嘴边，往下拉一拉。',
    answer: '把老师气泡里的字往下拉出来，再拖给小明。',
    caption: '左耳进，右耳出，幸好半路接住了。',
    solve(f, n) {
      if (n.dialog1.active) f.drag(n.dialog1.children[0]!, [-165, 20])
      f.drag(n.dialog2, n.human2)
    },
    fail: (f, n) => f.tap(n.human1),
  },
  (l, n) => {
    const dialogLblNode = n.dialog1.children[0]!
    l.tapWrong(n.human1, n.human2)
    minds(l, n.human2, '我走神了……')
    let isCarried = false
    l.drag(dialogLblNode, {
      axis: 'y',
      grab: () => l.clickMusic(),
      move(touch) {
        dialogLblNode.y = Math.min(l.home(dialogLblNode).y, dialogLblNode.y)
        if (dialogLblNode.y > -PULL) return
        l.clickMusic()
        l.swap(n.dialog1, n.dialog2)
        n.dialog2.run(l.pulse(1.15, { times: 2, seconds: 0.3 }))
        // The stroke that pulled the words out may go on to drag them.
        isCarried = true
        touch.claim(n.dialog2)
      },
      drop: () => l.goHome(dialogLblNode),
    })
    l.prop(n.dialog2, {
      onto: [n.human2, n.dialog3],
      grabSound: true,
      done: repeat,
    })
    // A tap on the words and then on him means to bring them to him, though they are still to be pulled out.
    l.belongsTo(dialogLblNode, n.human2)
    l.tapCounts(n.human2)
    n.dialog2.on('move', ({ dx, dy }) => isCarried && n.dialog2.at(n.dialog2.x + dx, n.dialog2.y + dy))
    n.dialog2.on('up', () => {
      if (!isCarried) return
      isCarried = false
      if (liesOn(n.dialog2, n.human2)) repeat()
      else l.goHome(n.dialog2)
    })
    function repeat() {
      l.isEnd = true
      l.clickMusic()
      n.dialog2.active = false
      l.swap(n.human2, n.human3)
      l.at({
        0.2: () => l.pop(n.dialog3),
        0.7() {
          l.swap(n.human1, n.glad)
          l.sound('thanks')
          n.human3.run(l.hop(2))
        },
        1.2: () => l.playRightAction(l.root, v(20, -330)),
      })
    }
  },
)
