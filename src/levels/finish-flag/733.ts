import {
  bubble,
  FinishFlag,
  leadsTo,
  level,
  minds,
  moveTo,
  par,
  person,
  pic,
  place,
  quipsAtTouch,
  scaleTo,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  733,
  FinishFlag,
  {
    title: '冰要化了，怎么办？',
    nodes: {
      park: place('meadow'),
      '#sun': pic('sun-with-face', 240, 130, 130),
      ice: pic('ice', 60, -150, 210),
      quilt: pic('quilt-over-ice', 60, -140, 250, { hidden: true }),
      bagArray: [
        pic('quilt-folded', -120, -375, 140, { z: 1 }),
        pic('hammer', 20, -380, 100, { z: 1 }),
        pic('campfire', 145, -375, 110, { z: 1 }),
        pic('hot-beverage', 270, -375, 100, { z: 1 }),
      ],
      granny: person('granny', { pose: 'hips', face: 'worried' }, -235, -150, 270, {
        frames: [{ pose: 'raise', face: 'smirk' }],
      }),
      says: bubble('以前卖冰棍，靠它', -200, 80, { size: 28 }),
    },
    hint: '它能不让热气出去，也能不让热气进来。',
    answer: '把左下角的棉被拖到冰上，盖住它。',
    caption: '冰：我不冷，我是怕热。',
    solve: (f, n) => f.drag(n.bagArray[0], n.ice),
    fail: (f, n) => f.drag(n.bagArray[1], n.ice),
  },
  (l, n) => {
    const [folded, , fire, drink] = n.bagArray
    const sun = l.root.part('#sun')
    leadsTo(l, sun, folded)
    quipsAtTouch(l, sun, n.granny, '太阳可搬不走')
    l.items({ moves: n.bagArray, fixed: [n.ice], onto: [fire, drink, n.ice], right: folded, goal: n.ice })
    l.tapCounts(n.ice)
    minds(l, n.granny, '哎哟，作孽呀！')
    l.onRight = () => {
      folded.run(par(moveTo(n.ice.x, n.ice.y, 0.1), scaleTo(1.1, 0.1)))
      l.after(0.1, () => {
        folded.active = false
        l.swap(n.ice, n.quilt)
        l.sound('curtain')
        n.granny.frame(1)
        wordsOf(n.says).text = '老办法，真管用'
        l.playRightAction(l.root, v(255, -150))
      })
    }
  },
)
