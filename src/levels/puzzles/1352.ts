import { box, group, Level, level, person, pic, place, points, starBurst, text, v } from '../kit/index.ts'
import { joinPieces, layPieces, pieceNodes } from '../kit/puzzles/jigsaw.ts'
import { cutPicture } from '../kit/puzzles/jigsawCut.ts'
import { jigsawTip } from '../tips/jigsaw.ts'

const point = v(95, 20)
const [width, height] = [380, 290]
const upper = [0.42, 0.78]
const lower = [0.24, 0.62]
const pieces = cutPicture({ width, height, rows: [upper, lower], edge: 'torn' })
const poster = {
  '#space': pic('place/space', 0, 0, 500),
  '#hero': person('lin', { pose: 'fly', clothes: 'heroine' }, 0, -40, 220, { breathes: false }),
  '#title': text('超能老师', 0, 105, 50, { colour: '#ffd75e', outline: '#33304f' }),
}
const scattered = points('15,-218 -266,-372 -111,-372 21,-372 232,-218 184,-372')

export default level(
  1352,
  Level,
  {
    title: '帮助小明补好海报！',
    nodes: {
      wall: place('plain-purple'),
      floor: box(0, -575, 702, 770, { fill: '#f5dcc0' }),
      frameRoot: box(point.x, point.y, width + 24, height + 24, { fill: '#ffffff', line: '#c9b3e6', round: 10 }),
      boy: person('xiaoming', { pose: 'cry' }, -229, -80, 250, { frames: [{ pose: 'lift', face: 'laugh' }] }),
      partRoot: pieceNodes(poster, pieces, scattered),
      icon: group(point.x, point.y, {
        hidden: true,
        mask: { shapes: [{ box: [-width / 2, -height / 2, width, height] }] },
        children: poster,
      }),
      shiningParticle: starBurst(point.x, point.y),
    },
    tip: () => jigsawTip(poster, pieces, { width, height }),
    hint: '从四个角开始，撕开的边要对得上。',
    answer: '把六块碎片拖到一起，边对边，拼成“超能老师”。',
    caption: '撕成六片，也躲不过她的眼睛。',
    solve: (f, n) => layPieces(f, n.partRoot, pieces, point),
    fail: 'none',
  },
  (l, n) => {
    joinPieces(l, n.partRoot, pieces, {
      point,
      near: off => off <= 60,
      comes: 'other',
      snap: 0.2,
      glide: 0.3,
      done() {
        for (const part of n.partRoot) part.active = false
        n.icon.active = true
        n.shiningParticle.active = true
        n.boy.frame(1)
        l.sound('flyin')
        l.after(0.5, () => l.playRightAction(l.root, v(100, -330)))
      },
    })
  },
)
