import { drawing, Level, level, person, pic, place, points, text, v } from '../kit/index.ts'
import { joinPieces, layPieces, pieceNodes } from '../kit/puzzles/jigsaw.ts'
import { cutPicture } from '../kit/puzzles/jigsawCut.ts'
import { jigsawTip } from '../tips/jigsaw.ts'

const point = v(0, -90)
const [width, height] = [480, 375]
const pieces = cutPicture({ width, height, rows: [[0.5], [0.34, 0.66], [0.5]], edge: 'tabs' })
const photo = {
  '#stage': pic('place/stage', 0, 10, 640),
  '#banner': text('三班全家福', 0, 145, 42, { colour: '#f4454f' }),
  '#teacher': person('lin', { pose: 'hug' }, 0, -30, 240, { breathes: false }),
  '#left': person('xiaohong', { pose: 'cheer' }, -155, -70, 190, { breathes: false }),
  '#right': person('qiang', { pose: 'jump' }, 155, -70, 190, { breathes: false }),
  '#late': person('xiaoming', { pose: 'lie' }, -10, -95, 150, { breathes: false }),
  '#snore': text('Zzz', -80, -70, 34, { colour: '#5b7fd1' }),
}
const scattered = points('182,-345 -205,-345 0,120 -225,-115 205,120 182,-115 -205,120')

export default level(
  -10,
  Level,
  {
    title: '完成下面的拼图。',
    nodes: {
      table: place('desk-top'),
      frame: drawing(
        [{ box: [-width / 2, -height / 2, width, height], round: 12, fill: '#ffffff', alpha: 0.4 }],
        point.x,
        point.y,
        [0, 0],
      ),
      puzzleCardParent: pieceNodes(photo, pieces, scattered),
    },
    tip: () => jigsawTip(photo, pieces, { width, height }),
    hint: '先找有横幅的两块，再一块一块接下去。',
    answer: '把每一块拖到它的邻居旁边，靠近了会自己吸住，七块连成一张照片。',
    caption: '全家福里总有一个人在睡觉。',
    solve: (f, n) => layPieces(f, n.puzzleCardParent, pieces, point),
    fail: 'none',
  },
  (l, n) => {
    joinPieces(l, n.puzzleCardParent, pieces, {
      point,
      near: off => off < 65,
      glide: 1,
      sways: true,
      done() {
        l.sound('snore')
        l.after(0.4, () => l.playRightAction(l.root, v(0, -330)))
      },
    })
  },
)
