import {
  bubble,
  call,
  FinishFlag,
  group,
  level,
  liesOn,
  minds,
  moveTo,
  par,
  person,
  pic,
  place,
  scaleTo,
  text,
  tile,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  1058,
  FinishFlag,
  {
    title: '治好甜甜的自卑！',
    nodes: {
      room: place('classroom'),
      '#sum': group(0, 82, {
        children: {
          self: tile('自', -180, 0, [104, 104]),
          '#plus': text('+', -102, 4, 80, { colour: '#ffffff' }),
          '#equals': text('=', 62, 6, 80, { colour: '#ffffff' }),
          result: pic('smiling-face-with-sunglasses', 150, 0, 115),
        },
      }),
      slot: tile('？', -20, 82, [104, 104], { face: '#f3e6ff', foot: '#cbb2ea' }),
      woman: person('tiantian', { pose: 'hug', face: 'sad' }, -205, -230, 310, { frames: [{ pose: 'hips', face: 'stars' }] }),
      says: bubble('我什么都不行……', -10, -85, { tail: 'left', size: 30 }),
      crown: pic('crown', 245, -165, 120),
      lipstick: pic('lipstick', 75, -180, 120),
      mirror: pic('mirror', 245, -345, 130),
      letter: pic('envelope', 70, -345, 125),
    },
    hint: '自卑的反面，叫“自”什么？',
    answer: '把信封拖进问号格：自＋信，就是自信！',
    caption: '您有一封信：自信，请签收。',
    solve: (f, n) => f.drag(n.letter, n.slot),
    fail: (f, n) => f.drag(n.crown, n.slot),
  },
  (l, n) => {
    const { letter, slot, woman } = n
    l.items({
      moves: [letter, n.crown, n.lipstick, n.mirror],
      fixed: [slot],
      right: letter,
      goal: slot,
      finish: (node, on) => node === letter && (on.length > 0 || liesOn(letter, n.self)),
    })
    l.tapCounts(slot)
    minds(l, woman, '还是不行……')
    l.onRight = () => {
      letter.run(par(moveTo(slot.x, slot.y, 0.2), scaleTo(0.78, 0.2)))
      woman.frame(1)
      n.result.run(l.pulse(1.15, { times: 2 }))
      wordsOf(n.says).text = '我超棒的！'
      l.sound('wow')
      woman.run(
        l.hop(4, { seconds: 0.25, height: 30 }),
        call(() => l.playRightAction(l.root, v(70, -330))),
      )
    }
  },
)
