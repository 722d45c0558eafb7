import { bubble, call, forever, level, moveBy, OptionFlag, person, pic, picture, place, text, v, wordsOf } from '../kit/index.ts'

const HELD = 4

export default level(
  269,
  OptionFlag,
  {
    title: '叫醒小猪！',
    nodes: {
      farm: place('farm'),
      pig: pic('pig-asleep', 30, -90, 400, { frames: [picture('pig-awake', 400)] }),
      head2: pic('sweat-droplets', 190, 60, 110, { hidden: true }),
      zzz: text('Z z z', 195, 100, 70, { colour: '#7f8fd6', outline: '#ffffff' }),
      nose: pic('pig-snout', 30, -125, 130, { area: [175, 130] }),
      farmer: person('farmer', { pose: 'hips', face: 'worried' }, -234, -300, 230, {
        frames: [{ pose: 'cheer', face: 'laugh' }],
      }),
      says: bubble('呼噜真响！', -90, -330, { tail: 'left', size: 30, wrong: '睡得更香了' }),
      clock: pic('alarm-clock', 255, -350, 110),
    },
    hint: '它用鼻子打呼噜。要是鼻子不通气呢？',
    answer: '按住小猪的鼻子不放，等四秒钟。',
    caption: '闹钟叫不醒，捏鼻子最灵。',
    solve: (f, n) => f.hold(n.nose, 4.3),
    fail: (f, n) => f.tap(n.pig),
  },
  (l, n) => {
    const { nose, head2, pig } = n
    let held = 0
    let isHeld = false
    l.rightPause = 1.5
    n.zzz.run(forever(moveBy(10, 18, 0.8), moveBy(-10, -18, 0.8)))
    // The mark lies on the forehead.
    l.tap(pig, () => l.playWrongAction(pig, v(0, 118)))
    // The alarm clock rings, but does not wake the pig.
    l.drag(n.clock, {
      top: true,
      drop() {
        l.sound('alarm')
        n.clock.run(
          l.shake(4, { distance: 6, seconds: 0.08 }),
          call(() => l.goHome(n.clock, 0.2)),
        )
      },
    })
    nose.on('start', () => {
      if (l.isEnd) return
      isHeld = true
      nose.run(l.pulse(0.85, { seconds: 0.2 }))
    })
    nose.on('up', () => {
      isHeld = false
      held = 0
      head2.active = false
      n.zzz.active = !l.isEnd
    })
    l.each(seconds => {
      if (l.isEnd || !isHeld) return
      held += seconds
      head2.active = held > 1.5
      // With the pig's nose held shut the snoring soon stops.
      n.zzz.active = held < 0.3
      if (held < HELD) return
      head2.active = false
      n.zzz.active = false
      nose.active = false
      pig.frame(1)
      pig.run(l.hop(2, { seconds: 0.24, height: 30, silent: true }))
      l.sound('pig')
      n.farmer.frame(1)
      wordsOf(n.says).text = '醒啦！'
      l.playRightAction(l.root, v(230, 110))
    })
  },
)
