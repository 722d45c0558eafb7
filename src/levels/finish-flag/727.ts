import { bubble, FinishFlag, fadeOut, leadsTo, level, moveBy, par, person, pic, place, v, wordsOf } from '../kit/index.ts'

const places = [255, -255, -85, 85]

export default level(
  727,
  FinishFlag,
  {
    title: '谁和别人不一样？',
    nodes: {
      playground: place('playground'),
      boys: places.map(x => person('boy', { pose: 'stand' }, x, -240, 260, { frames: [{ pose: 'point', face: 'surprised' }] })),
      sprout: pic('seedling', 255, -88, 80),
      hats: places.map(x => pic('top-hat', x, -98, 150)),
      says: bubble('我们四个一模一样！', -60, 45, { size: 30, wrong: '再看要收费！' }),
    },
    hint: '帽子底下，说不定藏着什么。',
    answer: '把最右边那个孩子的帽子拖开，他头上长了一棵小苗。',
    caption: '妈妈：叫你西瓜子别咽下去。',
    solve: (f, n) => f.drag(n.hats[0]!, [150, 60]),
    fail: (f, n) => f.tap(n.hats[1]!),
  },
  (l, n) => {
    const { hats, sprout } = n
    const touched = new Set<unknown>()
    l.tapWrong(...n.boys.slice(1))
    hats.forEach((hat, i) => {
      leadsTo(l, n.boys[i]!, hat)
      l.drag(hat, {
        top: true,
        drop({ tapped }) {
          l.clickMusic()
          if (!tapped) touched.add(hat)
          const covers = Math.abs(hat.x - sprout.x) < 60 && Math.abs(hat.y - sprout.y) < 60
          if (i === 0 && !covers) l.solve()
          else if (tapped && i > 0) l.wrongOn(n.boys[i]!)
        },
      })
    })
    l.onRight = () => {
      l.sound('swish')
      for (const hat of hats) hat.run(touched.has(hat) ? fadeOut(0.5) : par(moveBy(0, 130, 0.5), fadeOut(0.5)))
      l.after(0.5, () => {
        for (const boy of n.boys.slice(1)) boy.frame(1)
        l.pop(sprout)
        wordsOf(n.says).text = '你发芽了！'
        l.playRightAction(l.root, v(255, 20))
      })
    }
  },
)
