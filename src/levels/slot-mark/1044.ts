import { area, box, drawing, headArt, level, minds, type PersonLook, person, pic, place, SlotMark, v } from '../kit/index.ts'

const columns = [-249, -83, 83, 249]
const HEIGHT = 230

const photo = (i: number, colour: string) =>
  box(columns[i]!, 25, 156, 340, { fill: colour, line: '#ffffff', lineWidth: 10, round: 16 })
const pupil = (i: number, look: PersonLook) => person('xiaoming', { ...look, face: 'blank' }, columns[i]!, -10, HEIGHT)
const face = (i: number, mood: PersonLook['face']) => pic(headArt('xiaoming', mood), columns[i]!, -330, (HEIGHT * 120) / 179)
const slot = (i: number) => area(columns[i]!, 37, 60, 60)

export default level(
  1044,
  SlotMark,
  {
    title: '拖动表情，搭配正确姿势！',
    nodes: {
      table: place('plain-orange'),
      photos: [photo(0, '#cfe8f8'), photo(1, '#ffe3b0'), photo(2, '#e1d7f5'), photo(3, '#d1ecc9')],
      tray: box(0, -335, 684, 190, { fill: '#fffdf4', line: '#e6c48a', lineWidth: 5, round: 26 }),
      '#spider': pic('spider', 83, 150, 60),
      humanRoot: [
        pupil(0, { pose: 'hold', hold: 'trophy' }),
        pupil(1, { pose: 'hips' }),
        pupil(2, { pose: 'cold' }),
        pupil(3, { pose: 'cry' }),
      ],
      '#torn': pic('homework-torn', -52, -92, 104),
      '#puddle': drawing([{ oval: [0, 0, 56, 13], fill: '#f58fa6' }], 249, -124, [0, 0]),
      '#ice': pic('soft-ice-cream', 262, -92, 96, { angle: 172, tint: '#ffb3c4' }),
      // These tears show which pupil cries: the one with the dropped ice cream, not the one with the torn homework.
      '#tears': [196, 302].map(x => pic('droplet', x, -42, 30)),
      markRoots: [slot(0), slot(1), slot(2), slot(3)],
      marks: [face(0, 'cry'), face(1, 'laugh'), face(2, 'furious'), face(3, 'shock')],
    },
    hint: '看看每张照片里出了什么事，再挑一张脸。',
    answer: '从左到右：拿奖杯的配大笑，作业破了的配发火，遇到蜘蛛的配惊吓，冰激凌掉了的配大哭。',
    caption: '变脸比翻书还快。',
    solve(f, n) {
      for (const [slot, mark] of [1, 2, 3, 0].entries()) f.drag(n.marks[mark]!, n.markRoots[slot]!)
    },
    fail(f, n) {
      for (const [i, mark] of n.marks.entries()) f.drag(mark, n.markRoots[i]!)
    },
  },
  (l, n) => {
    l.figures(n.humanRoot)
    minds(l, n.humanRoot[0], '脸都换晕了！')
    const point = v(0, -375)
    l.board({
      slots: n.markRoots,
      around: n.photos,
      marks: n.marks,
      states: [2, 3, 4, 1],
      answer: [3, 4, 1, 2],
      point,
      solved() {
        l.sound('camera')
        for (const node of n.marks) node.run(l.pulse(1.12, { times: 2, seconds: 0.3 }))
        l.after(0.3, () => l.playRightAction(l.root, point))
      },
    })
  },
)
