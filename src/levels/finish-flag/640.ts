import {
  bubble,
  FinishFlag,
  fadeTo,
  faintHands,
  forever,
  inTurn,
  level,
  minds,
  moveTo,
  person,
  pic,
  picture,
  place,
  scaleTo,
  v,
  wantsTwo,
  withTwoFingers,
  wordsOf,
} from '../kit/index.ts'

export default level(
  640,
  FinishFlag,
  {
    title: '如何让花朵绽放？',
    nodes: {
      meadow: place('meadow'),
      sunNode: pic('sun-with-face', 0, 110, 190),
      bagArray: [pic('storm-cloud', 0, 90, 330)],
      halves: [
        pic('white-cloud', -60, 90, 230, { hidden: true, tint: '#8790b5' }),
        pic('white-cloud', 60, 90, 230, { hidden: true, tint: '#8790b5' }),
      ],
      '#hands': faintHands(0, 60, 190),
      flowerSprite: pic('seedling', 40, -210, 170, { frames: [picture('sunflower-bud', 190), picture('sunflower', 220)] }),
      girl: person('tiantian', { pose: 'think' }, -225, -260, 250, { frames: [{ pose: 'cheer' }] }),
      can: pic('bucket', 245, -350, 120, { button: ['onBtn', '1'] }),
      bottle: pic('water-bottle', -85, -375, 90, { button: ['onBtn', '1'] }),
      says: bubble('浇了水也不开', -150, -70, { size: 30 }),
    },
    hint: '水够了，缺的是太阳。谁挡着它？',
    answer: '用两根手指按住乌云，往左右两边拨开。',
    caption: '拨开云雾见太阳，两根手指就够。',
    solve: (f, n) => f.pinch(n.bagArray[0], 50, 160),
    fail: (f, n) => f.tap(n.can),
  },
  (l, n) => {
    const [cloud] = n.bagArray
    minds(l, n.girl, '早就浇过啦！')
    const part = () => {
      l.isFinsh = true
    }
    withTwoFingers(l, cloud, part, { aside: true })
    wantsTwo(l, cloud)
    inTurn(l, cloud, (_, isLast) => isLast && part())
    cloud.on('up', () => l.isFinsh && l.solve())
    l.onRight = () => {
      cloud.active = false
      n.halves.forEach((half, i) => {
        half.active = true
        half.run(moveTo(i ? 300 : -300, 90, 0.3))
        half.run(fadeTo(0, 0.6))
      })
      n.sunNode.run(forever(scaleTo(0.92, 0.3), scaleTo(1, 0.3)))
      l.sound('flower')
      wordsOf(n.says).text = '出太阳啦！'
      l.after(0.4, () => n.flowerSprite.frame(1))
      l.after(0.8, () => n.flowerSprite.frame(2))
      l.after(1, () => {
        n.girl.frame(1)
        wordsOf(n.says).text = '开花啦！'
        l.playRightAction(l.root, v(60, -370))
      })
    }
    l.createResult(() => l.solve(), 'spread')
  },
)
