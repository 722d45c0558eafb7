import { area, bubble, FinishFlag, fadeIn, level, onAnyGesture, person, pic, place, v, wordsOf } from '../kit/index.ts'
import { glimpse } from '../tips/field.ts'

export default level(
  399,
  FinishFlag,
  {
    title: '找到图里的小熊！',
    nodes: {
      pic: place('forest', { ground: -45 }),
      bear: pic('teddy-bear', 210, 66, 126),
      trees: [
        pic('deciduous-tree', -230, 40, 230),
        pic('evergreen-tree', -60, 30, 220),
        pic('deciduous-tree', 210, -20, 250, { blocks: true }),
        pic('evergreen-tree', 60, -70, 200),
      ],
      '#life': [
        pic('fox-strutting', -95, -150, 140),
        pic('hedgehog', -20, -260, 110),
        pic('rabbit', 140, -250, 120),
        pic('mushroom', 115, -385, 70),
        pic('frog-sitting', 240, -375, 110),
      ],
      redCircle: pic('red-ring', 210, 66, 200, { opacity: 0 }),
      spot: area(212, 94, 130, 130, { button: ['onBtn', '2'] }),
      girl: person('sister', { pose: 'cry' }, -240, -305, 180, { frames: [{ pose: 'hug', face: 'love' }] }),
      says: bubble('我的小熊丢了', -40, -365, { tail: 'left', size: 30, wrong: '小熊别躲啦！' }),
    },
    checks: { alsoSolves: n => [n.trees[2]] },
    tip: nodes => glimpse(nodes, [186, 60, 330, 250], [{ ring: [212, 102, 50] }]),
    hint: '它爬得可高了，藏得住身子，藏不住耳朵。',
    answer: '小熊躲在右边那棵圆圆的大树后面，树顶露着两只耳朵，点它。',
    caption: '小熊：我在参加野外生存训练。',
    solve: (f, n) => f.tap(n.spot),
    fail: (f, n) => f.tap(n.pic),
  },
  (l, n) => {
    l.needsFlag = false
    l.rightPause = 1.5
    l.tapWrong(n.pic)
    // A tap on the treetop means the bear, and so does a pull at the bear or its tree.
    onAnyGesture(l, n.spot)
    l.onRight = () => {
      l.sound('surprise')
      n.redCircle.run(fadeIn(0.3))
      n.bear.order = 999
      n.bear.run(l.pulse(1.3, { times: 2 }))
      n.girl.frame(1)
      wordsOf(n.says).text = '找到你啦！'
      l.after(0.6, () => l.playRightAction(l.root, v(210, -70)))
    }
  },
)
