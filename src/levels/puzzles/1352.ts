import { box, Level, level, person, pic, place, starBurst, text, v } from '../kit/index.ts'
import { joinPieces, layPieces, pieceNodes } from '../kit/jigsaw.ts'
import { cutPicture } from '../kit/jigsawCut.ts'

const at = v(80, -20)
const size = [400, 330] as const
const pieces = cutPicture({
  width: size[0],
  height: size[1],
  rows: [
    [0.42, 0.78],
    [0.24, 0.62],
  ],
  edge: 'torn',
})
const poster = {
  '#paper': box(0, 0, ...size, { fill: '#5b4bb5' }),
  '#rays': pic('place/space', 0, 0, 520),
  '#hero': person('lin', { pose: 'fly', clothes: 'heroine' }, 0, -40, 250, { breathes: false }),
  '#title': text('超能老师', 0, 125, 54, { colour: '#ffd75e', outline: '#33304f' }),
}

export default level(
  1352,
  Level,
  {
    title: '帮助小明补好海报！',
    nodes: {
      room: place('bedroom'),
      frameRoot: box(at.x, at.y, size[0] + 20, size[1] + 20, { fill: '#ffffff', line: '#c9b3e6', round: 10, opacity: 150 }),
      boy: person('xiaoming', { pose: 'cry' }, -255, -40, 230, { frames: [{ pose: 'cheer' }] }),
      partRoot: pieceNodes(poster, pieces, [
        [-220, -350],
        [240, -260],
        [60, -350],
        [0, -230],
        [235, -370],
        [-140, -230],
      ]),
      shiningParticle: starBurst(at.x, at.y),
    },
    hint: '从四个角开始，撕开的边要对得上。',
    answer: '把六块碎片拖到一起，边对边，拼成“超能老师”。',
    caption: '撕老师的海报？粘好了再说话。',
    solve: (f, n) => layPieces(f, n.partRoot, pieces, at),
    fail: 'none',
  },
  (l, n) => {
    joinPieces(l, n.partRoot, pieces, {
      at,
      near: off => off <= 30,
      comes: 'other',
      snap: 0.2,
      glide: 0.3,
      done() {
        n.shiningParticle.active = true
        n.boy.frame(1)
        l.sound('flyin')
        l.after(0.5, () => l.playRightAction(l.root, v(100, -330)))
      },
    })
  },
)
