import {
  area,
  bubble,
  isTap,
  level,
  minds,
  person,
  pic,
  place,
  replies,
  rightMark,
  SceneState,
  wiggle,
  wiped,
} from '../kit/index.ts'
import { openAlong } from '../kit/puzzles/scratch.ts'

/** px of wiping that clear the whole cover. */
const ENOUGH = 700

export default level(
  1122,
  SceneState,
  {
    title: '查看杂志的内容！',
    nodes: {
      room: place('library'),
      reader: person('xiaohong', { pose: 'peek', face: 'wink' }, 0, 138, 250, { frames: [{ face: 'shock' }] }),
      cover: pic('magazine', 0, -165, 380),
      mask: area(0, -165, 380, 400, { mask: { shapes: [] }, children: { '#inside': pic('textbook-maths', 0, 0, 380) } }),
      girlNode: area(0, -165, 290, 380),
      magnifierNode: pic('magnifier', 270, -370, 120, { button: ['onBtn', '1'] }),
      secret: bubble('别说出去！', 215, 150, { by: 'reader', tail: 'left', hidden: true }),
      rightNode: rightMark(-215, -325),
    },
    hint: '封面是杂志，里面可不一定哦。',
    answer: '用手指在杂志上来回擦，把封面擦掉。',
    caption: '偷偷学数学，还怕被发现！',
    solve: (f, n) => f.rub(n.girlNode, 24, 120),
    fail: (f, n) => f.tap(n.magnifierNode),
  },
  (l, n) => {
    const open = openAlong(n.mask, 64)
    let travelled = 0
    replies(l, n.reader, '别打扰我看杂志！')
    minds(l, n.reader, '字够大了！')
    l.setTouch(n.magnifierNode)
    n.girlNode.on('up', touch => l.ignoresTouches || (isTap(touch) && wiggle(n.cover)))
    wiped(l, n.girlNode, (from, to) => {
      open(n.mask.fromWorld(from), n.mask.fromWorld(to))
      travelled += Math.hypot(to.x - from.x, to.y - from.y)
      if (travelled > ENOUGH / 2) n.reader.frame(1)
      if (travelled < ENOUGH) return
      n.mask.mask = null
      l.swap(n.cover, n.mask)
      l.sound('surprise')
      l.say(n.secret)
      l.playRightAction()
    })
  },
)
