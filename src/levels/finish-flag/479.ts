import {
  bubble,
  type Drop,
  FinishFlag,
  jumpBy,
  level,
  minds,
  moveTo,
  type Node,
  person,
  pic,
  place,
  quips,
  quipsAtTouch,
  standing,
  table,
  turnTo,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  479,
  FinishFlag,
  {
    title: '帮助乌鸦喝到水。',
    nodes: {
      yard: place('meadow'),
      '#table': table(-80, -20, 440, 110),
      bagArray: [
        pic('stone', -230, -350, 120),
        standing('blackbird', -200, -20, 170),
        pic('cup-with-straw', -70, -360, 110),
        pic('basin-full', 130, -170, 250),
      ],
      jar: standing('jar', 40, -20, 170, { button: ['clickMusic'] }),
      girl: person('guoguo', { pose: 'think' }, 240, -330, 190, { frames: [{ pose: 'cheer' }] }),
      says: bubble('瓶口太小了……', -62, 182, { by: 'bagArray1', size: 30 }),
    },
    hint: '课文里它往瓶子里扔石头。可是旁边就有一盆水呀！',
    answer: '别管瓶子和石头，把乌鸦直接拖到水盆里。',
    caption: '乌鸦：课本耽误了我两千年。',
    solve: (f, n) => f.drag(n.bagArray[1], n.bagArray[3]),
    fail: (f, n) => f.drag(n.bagArray[0], n.bagArray[3]),
  },
  (l, n) => {
    const [stone, crow, cup, water] = n.bagArray
    minds(l, crow, '我只想喝水！')
    quipsAtTouch(l, cup, crow, '我不会用吸管！')
    quips(l, stone, crow, '它也嫌瓶口小！', { onto: n.jar, point: n.says.pos })
    // The crow can also drink from the basin's rim.
    const isOnRim = () => Math.abs(crow.x - water.x) < 140 && crow.y < 0 && crow.y > water.y
    const finish = (thing: Node, on: readonly Node[], { nudged }: Drop) =>
      thing === crow && (on.includes(water) || (!nudged && isOnRim()))
    l.items({ moves: [stone, crow, cup], fixed: [water], unjudged: [crow], right: crow, goal: water, finish })
    l.onRight = () => {
      // In front of the basin, its beak in the water.
      crow.z = 1
      const nod = [15, 0, 15, 0].map(angle => turnTo(angle, 0.2))
      crow.run(moveTo(water.x - 50, water.y - 18, 0.1), ...nod, jumpBy(0, 0, 2, { height: 25, count: 5 }))
      l.sound('slurp')
      l.after(0.2, () => n.says.at(215, -30))
      wordsOf(n.says).text = '咕咚咕咚'
      n.girl.frame(1)
      for (let i = 1; i <= 5; i++) l.after(0.9 + i * 0.4, () => l.sound('jump'))
      l.after(2.9, () => l.playRightAction(l.root, v(-75, -225)))
    }
  },
)
