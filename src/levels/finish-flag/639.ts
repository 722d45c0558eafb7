import {
  bubble,
  call,
  FinishFlag,
  fadeOut,
  jumpBy,
  level,
  liesOn,
  moveTo,
  person,
  pic,
  picture,
  place,
  scaleTo,
  turnTo,
  v,
  wait,
  wiggle,
  wordsOf,
} from '../kit/index.ts'

const cloud = (x: number) => pic('white-cloud', x, 120, 200, { frames: [picture('storm-cloud', 200)] })

export default level(
  639,
  FinishFlag,
  {
    title: '救救她！',
    nodes: {
      street: place('street'),
      womanSprite: person('xiaomei', { pose: 'cry' }, -190, -225, 270, {
        button: ['clickMusic'],
        frames: [{ pose: 'hold', face: 'laugh', hold: 'backpack' }],
      }),
      shout: bubble('老天爷帮帮我', -185, 8, { wrong: '他都笑出声了' }),
      manSprite: person('thief', { pose: 'run', face: 'evil', hold: 'backpack' }, 130, -205, 290, {
        frames: [
          { pose: 'fall', face: 'dizzy', hold: 'nothing', wear: 'dirt' },
          { pose: 'lie', face: 'dizzy', hold: 'nothing', wear: 'dirt' },
        ],
      }),
      bagArray: [cloud(-210), cloud(140), pic('umbrella', -55, -385, 120), pic('banana-peel', 265, -390, 120)],
      lightning: pic('lightning', 0, 0, 190, { hidden: true, scale: 0 }),
    },
    hint: '抬头看看，两朵云撞在一起会怎样？',
    answer: '把一朵云横着推到另一朵云上，轰！闪电会教训小偷。',
    caption: '人在做，云在看。',
    checks: { alsoSolves: n => [n.bagArray[1]] },
    solve: (f, n) => f.drag(n.bagArray[0], n.bagArray[1]),
    fail: (f, n) => f.drag(n.bagArray[2], n.manSprite),
  },
  (l, n) => {
    const { bagArray, lightning, manSprite, womanSprite } = n
    const clouds = bagArray.slice(0, 2)
    const decoys = bagArray.slice(2)

    for (const [i, cloud] of clouds.entries()) {
      const other = clouds[1 - i]!
      l.drag(cloud, {
        axis: 'x',
        top: true,
        grow: true,
        // The clouds clash as soon as they touch, wherever the drag ends.
        move() {
          if (!cloud.meets(other)) return
          other.active = false
          l.solve(cloud)
        },
        drop() {
          l.clickMusic()
          for (const node of clouds) wiggle(node)
        },
      })
    }
    for (const decoy of decoys) {
      l.drag(decoy, {
        top: true,
        drop({ travelled }) {
          l.clickMusic()
          if (liesOn(decoy, manSprite)) manSprite.run(turnTo(18, 0.1), turnTo(-8, 0.1), turnTo(0, 0.1))
          l.wrongOn(decoy)
          l.after(travelled > 1 ? 0.5 : 0, () => l.goHome(decoy, 0.2))
        },
      })
    }

    l.onRight = cloud => {
      l.sound('thunder')
      cloud.frame(1)
      cloud.run(scaleTo(1.1, 0.2))
      lightning.active = true
      lightning.pos = cloud.pos
      lightning.run(wait(0.2), scaleTo(1, 0.1), moveTo(manSprite.x, manSprite.y, 0.3), fadeOut(0.1), call(saved))
    }
    function saved() {
      l.clickMusic()
      manSprite.frame(1)
      manSprite.run(
        jumpBy(40, 0, 0.3, { height: 50, count: 2 }),
        call(() => manSprite.frame(2)),
      )
      womanSprite.frame(1)
      wordsOf(n.shout).text = '书包回来啦！'
      l.playRightAction(l.root, v(205, 25))
    }
  },
)
