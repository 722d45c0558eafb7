import { ClickEvent, call, level, minds, moveBy, person, pic, place, v } from '../kit/index.ts'

export default level(
  1291,
  ClickEvent,
  {
    title: '拿到卡在篮筐上的球！',
    nodes: {
      yard: place('playground'),
      '#post': pic('basket-post', 0, -130, 480),
      basketSupport: pic('basketball-hoop', 0, 100, 210),
      ball1: pic('basketball', 0, 80, 90),
      human4: person('kid', { pose: 'raise', face: 'laugh' }, -5, -92, 220, { hidden: true }),
      human1: person('qiang', { pose: 'raise', face: 'worried' }, -5, -265, 240),
      human3: person('qiang', { pose: 'lift', face: 'laugh' }, -5, -265, 240, { hidden: true }),
      ball2: pic('basketball', 92, 50, 90, { hidden: true }),
      human2: person('kid', { pose: 'shrug', face: 'sad' }, 225, -265, 230),
      stone: pic('stone', -230, -365, 110),
    },
    hint: '一个人不够高，两个人呢？',
    answer: '把旁边的小朋友拖到篮筐下的同学身上，叠罗汉拿球。',
    caption: '球下来了，人还在上面。',
    solve: (f, n) => f.drag(n.human2, n.human1),
    fail: (f, n) => f.drag(n.stone, n.ball1),
  },
  (l, n) => {
    l.tapWrong(n.human1, n.basketSupport, n.ball1)
    l.staysCalm(n.human3, n.human4)
    l.prop(n.stone)
    minds(l, n.human1, '明年就够着了！')
    l.prop(n.human2, {
      onto: [n.human1, n.human4, n.ball1],
      grabSound: true,
      done() {
        l.isEnd = true
        l.swap(n.human2, n.human4)
        l.after(0.5, () =>
          n.human4.run(
            moveBy(0, 50, 0.15),
            call(() => {
              l.sound('ball')
              l.swap(n.ball1, n.ball2)
            }),
            moveBy(0, -50, 0.15),
            call(() => {
              l.clickMusic()
              l.swap(n.human1, n.human3)
            }),
          ),
        )
        l.after(1.5, () => l.playRightAction(l.root, v(215, -250)))
      },
    })
    l.tapCounts(n.human1, n.ball1)
  },
)
