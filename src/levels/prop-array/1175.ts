import {
  box,
  bubble,
  level,
  liesOn,
  minds,
  PropArray,
  person,
  place,
  quips,
  replies,
  takerOf,
  teacher,
  text,
  v,
  wiggle,
} from '../kit/index.ts'

const card = (words: string, x: number) =>
  box(x, -365, 310, 130, {
    fill: '#fff6dc',
    line: '#e6a94c',
    lineWidth: 6,
    round: 22,
    z: 1,
    children: { '#words': text(words, 0, 0, 32, { align: 'center', lineHeight: 42 }) },
  })

export default level(
  1175,
  PropArray,
  {
    title: '哪句话符合\n教导主任的气质？',
    nodes: {
      corridor: place('corridor'),
      itemNode: teacher('headmaster', { pose: 'hips', face: 'shout' }, -120, -110, 340, {
        frames: [{ pose: 'point', face: 'shout' }],
      }),
      pupil: person('xiaoming', { pose: 'hug', face: 'worried' }, 245, -165, 220, {
        button: ['touchBtn', '1'],
        frames: [
          { pose: 'fall', face: 'shock' },
          { pose: 'sit', face: 'dizzy' },
        ],
      }),
      target: bubble('？', 130, 110, { tail: 'left', size: 60 }),
      said: bubble('整个走廊就你\n班声音最大！', 165, 110, { by: 'itemNode', tail: 'left', size: 32, hidden: true }),
      propArray: [card('整个走廊就你\n班声音最大！', 175), card('我是这个世界\n最美丽的人！', -175)],
    },
    hint: '他每次走到后门，都会说哪一句？',
    answer: '把“整个走廊就你班声音最大！”拖到他的气泡里。',
    caption: '每个班都是声音最大的那个班。',
    solve: (f, n) => f.drag(n.propArray[0], n.target),
    fail: (f, n) => f.tap(n.propArray[1]),
  },
  (l, n) => {
    const [right, wrong] = n.propArray
    minds(l, n.itemNode, '我像这样的人吗？')
    replies(l, n.pupil, '别看我呀！')
    for (const card of n.propArray) quips(l, card, n.pupil, '我可不敢说！')
    const back = (node: typeof right) => {
      l.goHome(node, 0)
      l.wrongOn(node)
    }
    l.drag(wrong, { top: true, grab: () => l.clickMusic(), drop: () => back(wrong) })
    l.drag(right, {
      grab: () => l.clickMusic(),
      drop() {
        if (liesOn(right, n.target) || liesOn(right, n.itemNode)) shout()
        else if (takerOf(l, right) === n.pupil) back(right)
        else {
          l.goHome(right)
          wiggle(n.target)
        }
      },
    })
    for (const goal of [n.target, n.itemNode]) l.bothWays(right, goal, shout)

    function shout() {
      n.target.active = false
      l.swap(right, n.said)
      n.itemNode.frame(1)
      l.sound('angry')
      n.pupil.frame(1)
      l.after(0.4, () => n.pupil.frame(2))
      l.playRightAction(l.root, v(50, -215))
    }
  },
)
