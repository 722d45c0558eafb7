import {
  bubble,
  call,
  FinishFlag,
  fadeTo,
  forever,
  leadsTo,
  level,
  moveBy,
  onKnock,
  par,
  person,
  pic,
  picture,
  place,
  scaleTo,
  v,
  wordsOf,
} from '../kit/index.ts'

export default level(
  476,
  FinishFlag,
  {
    title: '把水桶装满水。',
    nodes: {
      bath: place('bathroom'),
      backetSprite: pic('bucket-empty', 96, -290, 220, { frames: [picture('bucket-full', 220)] }),
      bigWater: pic('water-stream', 96, -86, 246, { hidden: true }),
      water: pic('droplet', 96, 5, 40),
      allFaucet: pic('faucet', 20, 100, 210),
      boy: person('kid', { pose: 'sleep' }, -215, -260, 230, { frames: [{ pose: 'rejoice' }] }),
      says: bubble('一滴，两滴……', -190, -90, { size: 30 }),
    },
    hint: '龙头没拧开，一滴一滴要等到明年。',
    answer: '连着点四下水龙头，把它拧开。',
    caption: '节约用水：装满了记得关！',
    solve(f, n) {
      f.tap(n.allFaucet, 4)
    },
    fail: 'none',
  },
  (l, n) => {
    const { water, bigWater, allFaucet } = n
    l.staysCalm(n.boy)
    let clickNum = 0
    l.rightPause = 1.5
    water.run(
      forever(
        moveBy(0, -220, 0.7),
        fadeTo(0, 0.1),
        moveBy(0, 220, 0),
        fadeTo(255, 0.1),
        call(() => l.isEnd || l.sound('drip')),
      ),
    )
    leadsTo(l, n.backetSprite, allFaucet)
    // Turning the faucet to and fro with one finger counts like several taps.
    onKnock(l, allFaucet, turn)
    l.onRight = () => {
      n.boy.frame(1)
      wordsOf(n.says).text = '满啦！'
      l.playRightAction(l.root, v(240, -310))
    }

    function turn() {
      l.clickMusic()
      allFaucet.run(l.pulse(1.05, { seconds: 0.2 }))
      // The drops grow until they are a stream.
      water.scale = 1 + ++clickNum * 0.4
      if (clickNum !== 4) return
      l.sound('pour')
      water.active = false
      bigWater.active = true
      bigWater.run(forever(par(scaleTo(1.05, 0.1), fadeTo(255, 0.1)), par(scaleTo(1, 0.1), fadeTo(200, 0.1))))
      l.after(0.5, () => {
        n.backetSprite.frame(1)
        l.solve()
      })
    }
  },
)
