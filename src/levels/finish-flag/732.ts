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
  picture,
  place,
  scaleTo,
  v,
  wordsOf,
  zoom,
} from '../kit/index.ts'

export default level(
  732,
  FinishFlag,
  {
    title: '小鸡在哪里？',
    nodes: {
      layOutNode: group(0, 0, {
        children: {
          farm: place('farm', { scale: 2.2 }),
          pad: area(0, -110, 1400, 1560),
          nest: pic('empty-nest', 20, -260, 210),
          egg: pic('white-egg', 20, -215, 110, { frames: [picture('hatching-chick', 130)] }),
          bagArray: [
            pic('rooster-mother', 540, -300, 230, { offstage: true, z: 2 }),
            pic('hammer', -150, -390, 110, { z: 1 }),
            pic('woolly-hat', 190, -390, 110, { z: 1 }),
          ],
          boy: person('xiaoming', { pose: 'think' }, -240, -200, 270, { frames: [{ pose: 'cheer' }] }),
          says: bubble('鸡妈妈去哪儿了？', -160, 20, { size: 30, wrong: '它要的是妈妈！' }),
          '#cluck': bubble('咯咯！', 265, -190, { tail: 'right', by: '' }),
        },
      }),
      '#hands': faintHands(30, 140, 170),
    },
    hint: '画面外面还有地方。两根手指捏一捏。',
    answer: '两根手指往中间捏，把画面缩小，再把鸡妈妈拖到蛋上孵一孵。',
    caption: '小鸡：我一直在里面呀。',
    solve(f, n) {
      if (n.layOutNode.scale > 0.6) f.pinch(n.pad, 260, 120)
      f.wait(0.4)
      f.drag(n.bagArray[0], n.egg)
    },
    fail: (f, n) => f.drag(n.bagArray[1], n.egg),
  },
  (l, n) => {
    const { egg, layOutNode: layout } = n
    const hen = n.bagArray[0]
    zoom(l, n.pad, layout)
    l.items({
      moves: n.bagArray,
      fixed: [egg],
      right: hen,
      finish: (node, on, { nudged }) => node === hen && (on.includes(egg) || (!nudged && liesOn(hen, n.nest))),
      unjudged: [egg],
      limits: node => (node === hen ? { bounds: null } : {}),
    })
    for (const node of [egg, n.nest]) l.bothWays(hen, node)
    l.onRight = () => {
      layout.part('#cluck').active = false
      n.says.run(moveBy(0, 50, 0.2))
      n.says.run(scaleTo(1 / layout.scale, 0.2))
      wordsOf(n.says).text = '鸡妈妈来啦！'
      hen.run(moveTo(egg.x, egg.y + 25, 0.2))
      l.after(0.3, () => hen.run(l.pulse(0.92, { times: 2, seconds: 0.6 })))
      l.after(1.6, () => hen.run(moveTo(egg.x + 230, egg.y + 20, 0.5)))
      l.after(2.1, () => {
        l.sound('chick')
        egg.frame(1)
        egg.at(egg.x, egg.y + 25)
        egg.scale = 0
        egg.run(scaleTo(1.4, 0.3))
        n.boy.frame(1)
        wordsOf(n.says).text = '在这儿呢！'
        l.playRightAction(l.root, v(25 * layout.scale, -500 * layout.scale))
      })
    }
  },
)
