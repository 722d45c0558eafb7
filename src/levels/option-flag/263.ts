import {
  bubble,
  drawing,
  faintHands,
  forever,
  level,
  minds,
  OptionFlag,
  person,
  pic,
  place,
  scaleTo,
  v,
  wordsOf,
} from '../kit/index.ts'

const candle = (x: number) => pic('birthday-candle', x, -8, 120, { area: [96, 190] })
const flame = (x: number) => pic('fire', x, 71, 68, { hidden: true })

/** Seconds after the second finger in which a third one may still follow. */
const HASTY = 0.15

export default level(
  263,
  OptionFlag,
  {
    title: '今天是我两岁生日。',
    nodes: {
      party: place('party'),
      cake: pic('layer-cake', 0, -190, 380, { mask: { shapes: [{ box: [-190, -178, 380, 310] }] } }),
      // The middle candle stands in cream, in place of the strawberry.
      '#cream': drawing([{ oval: [0, 0, 28, 15], fill: '#ffffff' }], 0, -74, [0, 0]),
      btnNode: [candle(-90), candle(0), candle(90)],
      fireNode: [flame(-90), flame(0), flame(90)],
      '#hands': faintHands(0, 12, 215),
      baby: person('baby', { pose: 'raise' }, -265, -270, 200, { frames: [{ face: 'laugh' }] }),
      says: bubble('点蜡烛！', -240, -110),
      mother: person('mother', { face: 'happy' }, 265, -225, 270, { frames: [{ pose: 'pray', face: 'laugh' }] }),
    },
    hint: '两岁要点几根蜡烛？得同时亮着。',
    answer: '用两根手指同时按住两根蜡烛，点亮它们。第三根别碰。',
    caption: '第三根蜡烛：明年见。',
    solve(f, n) {
      const lift = f.press(n.btnNode[0])
      f.other().hold(n.btnNode[1], 0.2)
      lift()
    },
    fail: (f, n) => f.tap(n.cake),
  },
  (l, n) => {
    const { btnNode: candles, fireNode: flames } = n
    const held = new Set<number>()
    minds(l, n.baby, '我才两岁呀！')
    const judge = () => !l.isEnd && held.size === 2 && celebrate(held)
    n.cake.on('start', () => {
      if (!l.isEnd) l.wrongOn(n.cake)
    })
    candles.forEach((node, i) => {
      node.on('start', () => {
        if (l.isEnd) return
        held.add(i)
        flames[i]!.active = true
        l.clickMusic()
        if (held.size === 2) l.after(HASTY, judge)
        if (held.size < 3) return
        // Three candles are wrong for a second birthday.
        held.clear()
        for (const flame of flames) flame.active = false
        l.wrongOn(candles[1])
      })
      node.on('up', () => {
        judge()
        if (!held.delete(i) || l.isEnd) return
        // A candle goes out when its finger lifts.
        flames[i]!.active = false
      })
    })
    l.createResult(() => celebrate([0, 1]), 'together')

    function celebrate(lit: Iterable<number>) {
      l.isEnd = true
      for (const i of lit) {
        flames[i]!.active = true
        flames[i]!.run(forever(scaleTo(1.2, 0.15), scaleTo(1, 0.15)))
      }
      n.baby.frame(1)
      n.mother.frame(1)
      wordsOf(n.says).text = '两岁啦！'
      l.sound('cheer')
      l.after(2, () => l.playRightAction(l.root, v(200, 110)))
    }
  },
)
