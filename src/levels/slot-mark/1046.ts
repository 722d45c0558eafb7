import { area, box, bubble, level, person, pic, place, repeat, SlotMark, scaleBy, scaleTo, v, wait } from '../kit/index.ts'

const columns = [-212, 0, 212] as const
const ROW = 45
const photo = (part: 'middle' | 'tail' | 'head', i: 0 | 1 | 2) => pic(`long-dog-${part}`, columns[i], ROW, 270)

export default level(
  1046,
  SlotMark,
  {
    title: '如何拍出高点赞的照片？',
    nodes: {
      wall: place('plain-blue'),
      '#album': box(0, ROW, 660, 300, { fill: '#ffffff', line: '#b9d9ee', round: 18 }),
      markRoots: columns.map(x => area(x, ROW, 60, 120)),
      marks: [photo('middle', 0), photo('tail', 1), photo('head', 2)],
      photographer: person('xiaoming', { pose: 'hold', hold: 'camera', face: 'sad' }, -225, -285, 220, {
        frames: [{ pose: 'cheer', hold: 'nothing', face: 'laugh' }],
      }),
      viewer: person('xiaohong', { pose: 'phone', face: 'bored' }, 225, -285, 220, {
        frames: [{ pose: 'phone', face: 'stars' }],
      }),
      sigh: bubble('才一个赞？', 20, -265, { tail: 'right', size: 30, hidden: true }),
      dialog1: bubble('999个赞！', -5, -172, { tail: -1, size: 30 }),
      dialog2: bubble('好长的狗！', 20, -265, { tail: 'right', size: 30 }),
    },
    hint: '三张照片，说不定是同一只狗。',
    answer: '交换照片：狗头放左边，狗身子放中间，狗尾巴放右边。',
    caption: '三张照片，才装得下一只狗。',
    solve(f, n) {
      const [middle, tail, head] = n.marks
      f.drag(head, n.markRoots[0]!)
      f.drag(middle, n.markRoots[1]!)
      f.drag(tail, n.markRoots[2]!)
    },
    fail: (f, n) => f.drag(n.marks[0], n.viewer),
  },
  (l, n) => {
    const { dialog1, dialog2 } = n
    l.onWrong(() => l.say(n.sigh, 1.8))
    dialog1.scale = dialog2.scale = 0
    l.board({
      slots: n.markRoots,
      marks: n.marks,
      placed: true,
      states: [2, 0, 1],
      answer: [1, 2, 0],
      point: v(0, -375),
      solved() {
        n.sigh.active = false
        l.sound('dog')
        n.photographer.frame(1)
        n.viewer.frame(1)
        dialog1.run(wait(0.5), scaleTo(1, 0.3), repeat(3, scaleBy(1.15, 0.15), scaleBy(1 / 1.15, 0.15)))
        dialog2.run(scaleTo(1, 0.3))
        l.after(0.6, () => l.sound('wow'))
        l.after(1.2, () => l.playRightAction(l.root, v(0, -375)))
      },
    })
  },
)
