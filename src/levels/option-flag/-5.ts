import {
  bubble,
  denies,
  edgeAt,
  fadeIn,
  level,
  moveTo,
  OptionFlag,
  person,
  pic,
  place,
  points,
  text,
  v,
  wordsOf,
} from '../kit/index.ts'
import { glimpse, without } from '../tips/field.ts'

export default level(
  -5,
  OptionFlag,
  {
    title: '谁在偷窥？',
    nodes: {
      room: place('bedroom'),
      peeper: person('tiedan', { pose: 'peek', face: 'stars' }, -232, -70, 270, { frames: [{ face: 'shock' }] }),
      '#sofa': pic('sofa', -180, -290, 330),
      roleNode: person('father', { pose: 'read', hold: 'newspaper-open' }, -190, -205, 380),
      girl: person('xiaohong', { pose: 'write', face: 'shy' }, 200, -220, 270, { frames: [{ face: 'furious' }] }),
      diary: bubble('亲爱的日记……', 160, 10, { tail: 1 }),
      endWordNode: text('日记不许看！', 0, 112, 56, { opacity: 0, colour: '#f4454f', outline: '#ffffff' }),
    },
    tip: nodes => glimpse(without(nodes, 'diary'), [-30, -190, 620, 430], [{ arrow: points('-160,-130 60,-130') }]),
    hint: '爸爸在看报纸，没有偷看。可是他后面……',
    answer: '按住看报纸的爸爸往右拖，后面躲着铁蛋。',
    caption: '日记第一条：弟弟很烦。',
    solve: (f, n) => f.drag(n.roleNode, [-30, n.roleNode.y]),
    fail: 'none',
  },
  (l, n) => {
    const { roleNode: father } = n
    denies(l, n.peeper, '嘘……')
    l.staysCalm(n.girl)
    l.drag(father, {
      bounds: { x: -450, y: -450, width: 450, height: 800 },
      move(touch) {
        const isInPlace = father.x <= -115 && father.x > -320 && Math.abs(father.y - l.home(father).y) < 130
        if (isInPlace && edgeAt(touch) >= 0) return
        l.isEnd = true
        // The father steps aside until he hides nothing of the peeper: to the left out of the picture.
        father.run(moveTo(father.x > -320 ? Math.max(father.x, -30) : -520, l.home(father).y, 0.2))
        n.peeper.frame(1)
        n.girl.frame(1)
        wordsOf(n.diary).text = '铁蛋！又是你！'
        l.sound('scream')
        n.endWordNode.run(fadeIn(0.3))
        l.after(0.7, () => l.playRightAction(l.root, v(-265, 75)))
      },
      drop: () => l.isEnd || father.run(moveTo(father.x, l.home(father).y, 0.2)),
    })
  },
)
