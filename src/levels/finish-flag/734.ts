import {
  area,
  bubble,
  FinishFlag,
  faintHands,
  group,
  level,
  liesOn,
  moveBy,
  moveTo,
  person,
  pic,
  place,
  scaleTo,
  v,
  wordsOf,
  zoom,
} from '../kit/index.ts'

export default level(
  734,
  FinishFlag,
  {
    title: '帮我找到另一只袜子！',
    nodes: {
      layOutNode: group(0, 0, {
        children: {
          room: place('living-room', { scale: 2.2 }),
          pad: area(0, -110, 1400, 1560),
          dog: pic('dog', 533, -307, 250, { offstage: true }),
          bagArray: [
            pic('sock', 430, -265, 110, {
              offstage: true,
              z: 1,
              children: { '#ring': pic('red-ring', 0, 0, 170, { hidden: true }) },
            }),
            pic('washing-machine', 200, -275, 210),
            pic('pillow', -70, -400, 130, { z: 1 }),
            pic('teddy-bear', 60, -385, 120, { z: 1 }),
          ],
          boy: person('xiaoming', { pose: 'hold', hold: 'sock', face: 'worried' }, -225, -230, 280, {
            frames: [{ pose: 'cheer', face: 'laugh' }],
          }),
          says: bubble('光着一只脚……', -150, 0, { size: 30, wrong: '脚趾冻哭了！' }),
          '#bark': bubble('汪！', 275, -90, { tail: 'right', by: '' }),
        },
      }),
      '#hands': faintHands(110, 100, 170),
    },
    hint: '屋子比画面大。两根手指捏一捏看看。',
    answer: '两根手指往中间捏，把画面缩小，点小狗嘴边的袜子。',
    caption: '小狗：我闻着挺香的。',
    solve(f, n) {
      if (n.layOutNode.scale > 0.6) f.pinch(n.pad, 260, 120)
      f.wait(0.4)
      f.tap(n.bagArray[0])
    },
    fail: (f, n) => f.tap(n.bagArray[2]),
  },
  (l, n) => {
    const { layOutNode: layout } = n
    zoom(l, n.pad, layout)
    const [sock, ...others] = n.bagArray
    l.drag(sock, { top: true, drop: ({ tapped }) => (tapped || liesOn(sock, n.boy)) && l.solve() })
    for (const item of others) l.drag(item, { top: true, drop: ({ tapped }) => tapped && l.wrongOn(item) })
    l.onRight = () => {
      l.sound('dog')
      // Brought to the boy, it ends up in his free hand.
      const isHis = liesOn(sock, n.boy)
      const { x, y } = isHis ? v(n.boy.x - 125, n.boy.y + 95) : sock
      sock.run(moveTo(x, y, 0.2))
      sock.part('#ring').active = !isHis
      n.boy.frame(1)
      layout.part('#bark').active = false
      n.says.run(moveBy(0, 50, 0.2))
      n.says.run(scaleTo(1 / layout.scale, 0.2))
      wordsOf(n.says).text = '又是你！'
      l.playRightAction(l.root, v((x - 60) * layout.scale, (y - 190) * layout.scale))
    }
  },
)
