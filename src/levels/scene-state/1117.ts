import {
  box,
  bubble,
  directionOf,
  goesOn,
  group,
  headArt,
  leadsTo,
  level,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  swipe,
  turnBy,
  turns,
  type Vec,
} from '../kit/index.ts'

/** Seconds in which the clock moves on by an hour: short, so that strokes can follow quickly. */
const HOUR = 0.5
const ROUND = 2 * Math.PI
const boy = [60, -215, 310] as const

export default level(
  1117,
  SceneState,
  {
    title: '夜深了！该睡觉了！',
    nodes: {
      room: place('bedroom-night'),
      sceneNode: [
        group(0, 0, {
          children: {
            '#boy': person('xiaoming', { pose: 'dance', face: 'laugh' }, ...boy),
            '#says': bubble('才八点，不困！', 130, 5, { wrong: '送花也不睡！' }),
          },
        }),
        group(0, 0, {
          hidden: true,
          children: {
            '#boy': person('xiaoming', { pose: 'read', face: 'happy' }, ...boy),
            '#says': bubble('再看一页！', 130, 5, { wrong: '还是书香！' }),
          },
        }),
        group(0, 0, {
          hidden: true,
          children: {
            '#boy': person('xiaoming', { pose: 'eat', face: 'full' }, ...boy),
            '#says': bubble('再吃一口！', 130, 5, { wrong: '我不吃花！' }),
          },
        }),
        group(0, 0, {
          hidden: true,
          children: {
            '#boy': person('xiaoming', { pose: 'stand', face: 'sleepy' }, ...boy),
            '#says': bubble('再……再玩……', 130, 5, { wrong: '花……别吵……' }),
          },
        }),
        group(0, 0, {
          hidden: true,
          children: {
            // He lies in the room's own bed.
            '#boy': pic(headArt('xiaoming', 'asleep'), 246, -88, 165, { angle: -14 }),
            '#blanket': box(300, -190, 240, 76, { fill: '#7f9be0', round: 22 }),
            '#dream': pic('zzz', 285, 42, 100),
          },
        }),
      ],
      clockNode: pic(
        'clock-face',
        -225,
        85,
        210,
        // The touch area is larger than the clock, since a stroke over it may begin beside it.
        {
          area: [290, 290],
          children: {
            hourhandNode: pic('clock-hour-hand', 0, 0, 180, { angle: 240 }),
            minutehandNode: pic('clock-minute-hand', 0, 0, 190),
          },
        },
      ),
      roseNode: pic('rose', -280, -370, 110, { button: ['onBtn', '1'] }),
      moneyNode: pic('bank-note', 265, -385, 120),
      rightNode: rightMark(60, 40),
    },
    hint: '他说还早。那就让时间走快一点。',
    answer: '在钟上向右划四次，每划一次就过一个小时。',
    caption: '说不困的人，睡得最香。',
    solve(f, n) {
      for (let i = 0; i < 4; i++) {
        f.swipe(n.clockNode, 60, 0)
        f.wait(1.1)
      }
    },
    fail: (f, n) => f.tap(n.roseNode),
  },
  (l, n) => {
    let passed = 0
    l.setTouch([n.roseNode, n.moneyNode])
    leadsTo(
      l,
      n.sceneNode.map(scene => scene.children[0]!),
      n.clockNode,
    )
    swipe(l, n.clockNode, 2, direction => direction === 'right' && passHour())
    // The finger may go to and fro without lifting: each new stroke to the right passes an hour.
    let bends = 0
    n.clockNode.on('start', () => (bends = 0))
    turns(n.clockNode, () => ++bends % 2 === 0 && !l.ignoresTouches && passHour())
    // A long stroke to the right passes one hour after the other.
    goesOn(n.clockNode, 90, touch => {
      if (directionOf(touch) === 'right' && touch.dx > Math.abs(touch.dy) && !l.ignoresTouches) passHour()
    })
    // The clock's hands can also be dragged: an hour is a full turn of the long one, or the next number for the short one.
    let [turned, hour] = [0, ROUND]
    const fromMiddle = ({ x, y }: Vec) => {
      const middle = n.clockNode.toWorld()
      return [x - middle.x, y - middle.y] as const
    }
    n.clockNode.on('start', touch => {
      // While the clock's hands are still moving, a new stroke adds to the last one.
      if (l.ignoresTouches) return
      const [rx, ry] = fromMiddle(touch)
      const beside = Math.atan2(rx, ry) - (n.hourhandNode.angle * Math.PI) / 180
      turned = 0
      hour = Math.cos(beside) > 0.85 ? ROUND / 12 : ROUND
    })
    n.clockNode.on('move', touch => {
      const { dx, dy } = touch
      const [rx, ry] = fromMiddle(touch)
      // A stroke across the middle does not drag the short hand.
      if (Math.hypot(rx, ry) < 35) hour = ROUND
      turned += (ry * dx - rx * dy) / Math.max(400, rx * rx + ry * ry)
      turn(hour === ROUND ? 0.5 : hour / 2)
    })
    const turn = (minTurn: number) => {
      if (l.ignoresTouches || turned < minTurn) return
      turned = hour === ROUND ? Math.max(0, turned - hour) : turned - hour
      passHour()
    }

    function passHour() {
      l.isPlaying = true
      l.sound('ticking')
      if (++passed === 4) l.isEnd = true
      n.minutehandNode.run(turnBy(360, HOUR))
      n.hourhandNode.run(turnBy(30, HOUR))
      l.after(HOUR, () => {
        l.isPlaying = false
        n.sceneNode.forEach((scene, hour) => {
          scene.active = hour === passed
        })
        if (!l.isEnd) {
          l.clickMusic()
          // If a quick finger turned the clock's hands on during the animation, that counts, too.
          return turn(hour === ROUND ? hour : hour / 2)
        }
        l.sound('snore')
        l.after(0.8, () => l.playRightAction())
      })
    }
  },
)
