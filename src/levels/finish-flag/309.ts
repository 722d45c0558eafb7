import {
  bubble,
  FinishFlag,
  fadeOut,
  forever,
  leadsTo,
  level,
  minds,
  moveTo,
  person,
  pic,
  picture,
  place,
  thingsUnder,
  v,
  wordsOf,
} from '../kit/index.ts'

const REACH = 200 / 2

export default level(
  309,
  FinishFlag,
  {
    title: '让火山喷发吧！',
    nodes: {
      snow: place('winter'),
      mountainNode: pic('volcano-asleep', 15, -165, 460, { frames: [picture('volcano-awake', 460)] }),
      snore: pic('zzz', 135, 45, 90),
      volcanoNode: pic('eruption', 15, 45, 270, { hidden: true }),
      boy: person('tiedan', { pose: 'cold' }, -233, -295, 230, { frames: [{ pose: 'cheer', face: 'laugh' }] }),
      shiver: bubble('好冷啊…', -230, -112),
      dryPlaceNode: pic('firewood', 245, -375, 150),
      cloudNode: pic('white-cloud', 235, 130, 190),
      sunNode: pic('sun', -235, 125, 150),
    },
    hint: '火山冻得睡着了，谁能把它暖醒？',
    answer: '把太阳拖到火山上，雪一化，火山就喷发了。',
    caption: '起床气，有点大。',
    solve: (f, n) => f.drag(n.sunNode, n.mountainNode),
    fail: (f, n) => f.drag(n.cloudNode, n.mountainNode),
  },
  (l, n) => {
    const { sunNode: sun, cloudNode: cloud, dryPlaceNode: dryPlace, mountainNode: mountain, volcanoNode: volcano } = n
    l.rightPause = 1.5

    minds(l, n.boy, '鼻涕冻住了！')
    l.tapFree(sun)
    l.bothWays(sun, mountain, () => l.solve())
    leadsTo(l, mountain, n.snore, [n.shiver, '它也冷…'])
    for (const prop of [cloud, sun, dryPlace]) {
      let wasWrong = false
      l.drag(prop, {
        moves: () => !wasWrong,
        grab: () => {
          wasWrong = false
        },
        move() {
          const near =
            Math.abs(prop.x - mountain.x) < prop.width / 2 + REACH && Math.abs(prop.y - mountain.y) < prop.height / 2 + REACH
          if (!near || prop === dryPlace || wasWrong) return
          if (prop === sun) return l.solve()
          wasWrong = true
          l.wrongOn(prop)
        },
        drop({ tapped, nudged }) {
          // The sun may also be put in the sky right above the mountain.
          const isAbove = !nudged && Math.abs(sun.x - mountain.x) < REACH && sun.y > mountain.y
          if (prop === sun && (isAbove || thingsUnder(sun, [mountain, n.boy])[0] === mountain)) l.solve()
          else if (tapped) l.wrongOn(prop)
          if (!wasWrong) return
          // Out of the hand, too: so near the mountain the next move would be wrong once more.
          l.after(0.5, () => {
            l.release(prop)
            l.goHome(prop, 0.2)
          })
        },
      })
    }
    l.onRight = () => {
      sun.run(moveTo(10, -50, 0.3), fadeOut(0.2))
      l.after(0.5, () => {
        l.sound('boom')
        n.snore.active = false
        mountain.frame(1)
        volcano.active = true
        for (const shaking of [volcano, mountain, dryPlace]) shaking.run(forever(l.shake(1, { axis: 'y' })))
        n.boy.frame(1)
        wordsOf(n.shiver).text = '暖和啦！'
        l.playRightAction(l.root, v(225, -110))
      })
    }
  },
)
