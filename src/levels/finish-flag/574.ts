import {
  area,
  build,
  FinishFlag,
  fadeTo,
  level,
  liesOn,
  moveBy,
  type Node,
  par,
  person,
  pic,
  picture,
  place,
  pushButton,
  removeSelf,
  scaleTo,
  text,
  tile,
  turnBy,
  WalkPad,
} from '../kit/index.ts'

/** Distance between the two boxers within which a blow hits. */
const REACH = 190
const NEAREST = 110

export default level(
  574,
  FinishFlag,
  {
    title: '怎样赢得这场拳击赛？',
    nodes: {
      ring: place('arena'),
      woman: pic(
        'robot-awake',
        -210,
        -160,
        240,
        { frames: [picture('robot-awake', 240), picture('robot-off', 240)] },
        { '#gloves': [pic('boxing-glove', -76, -45, 62, { scaleX: -1 }), pic('boxing-glove', 78, -45, 62)] },
      ),
      trabecula: person('bigman', { pose: 'fight', clothes: 'boxer', wear: 'headband', flip: true }, 190, -140, 300, {
        frames: [
          { pose: 'push', flip: true },
          { pose: 'cheer', face: 'laugh' },
        ],
      }),
      bagArray: [area(190, -80, 200, 420), area(-210, -110, 180, 360)],
      marker: tile('我', -210, 50, [96, 96], { face: '#43c463', foot: '#2c9a49', ink: '#ffffff' }),
      moveArry: [pic('left-arrow', -270, -385, 104), pic('right-arrow', -140, -385, 104)],
      jumpBtn: pushButton('出拳', 220, -385, 180),
    },
    hint: '谁说你一定是小机器人？看看头上的牌子。',
    answer: '把“我”的牌子拖到大个子头上，再走近机器人，出拳。',
    caption: '打不过他，就变成他。',
    solve(f, n) {
      f.drag(n.marker, n.bagArray[0])
      f.hold(n.moveArry[0], 2.5)
      f.tap(n.jumpBtn)
    },
    fail(f, n) {
      f.hold(n.moveArry[1], 1.2)
      for (let i = 0; i < 3; i++) {
        f.tap(n.jumpBtn)
        f.wait(0.3)
      }
    },
  },
  (l, n) => {
    const { woman: robot, trabecula: rival, marker } = n
    /** The boxer whom the player controls. */
    let mine: Node = robot
    /** Blows that the rival has taken. */
    let hits = 0
    let isPunching = false
    let isMarkerHeld = false
    const pad = new WalkPad(l, [n.moveArry[0], n.moveArry[1]], () => !isMarkerHeld)

    l.each(() => {
      if (l.ignoresTouches) return
      walk(pad.direction * 4)
      if (!isMarkerHeld) marker.at(mine.x, mine.y + mine.height / 2 + 90)
    })
    // The boxer whom the player controls can also be dragged.
    for (const boxer of [robot, rival])
      boxer.on('move', ({ dx }) => {
        if (!l.ignoresTouches && boxer === mine) walk(dx)
      })
    l.drag(marker, {
      gate: () => pad.direction === 0,
      grab: () => {
        isMarkerHeld = true
      },
      drop() {
        isMarkerHeld = false
        l.clickMusic()
        const place = n.bagArray.find(node => liesOn(marker, node))
        if (place) control(place === n.bagArray[0] ? rival : robot)
      },
    })
    l.bothWays(marker, rival, () => control(rival))
    l.tap(n.jumpBtn, punch)

    /** Only the rival can win. */
    function control(boxer: Node) {
      mine = boxer
      l.isFinsh = boxer === rival
    }

    function gap() {
      return rival.x - robot.x
    }

    function walk(distance: number) {
      const before = { gap: gap(), x: mine.x }
      mine.x = Math.max(-290, Math.min(290, mine.x + distance))
      if (gap() < NEAREST && gap() < before.gap) mine.x = before.x
    }

    /** The rival knocks the robot out with one blow: the player's, or his own once the robot has hit him three times. */
    function punch() {
      if (isPunching) return
      isPunching = true
      const boxer = mine
      const lands = gap() < REACH
      l.clickMusic()
      boxer.frame(1)
      if (lands) l.sound('box')
      if (lands && boxer === robot) {
        count(rival, '-1')
        hits++
      }
      const isOut = boxer === rival ? lands : hits >= 3
      if (isOut) {
        count(robot, '-9999')
        rival.frame(1)
        robot.frame(2)
      }
      l.after(0.2, () => {
        isPunching = false
        if (isOut) knockOut()
        else boxer.frame(0)
      })
    }

    function knockOut() {
      const wins = l.isFinsh
      rival.frame(0)
      l.sound('knockOut')
      if (wins) l.isEnd = true
      else l.isPlaying = true
      pad.stop()
      robot.run(par(moveBy(-200, 300, 0.45), scaleTo(0, 0.45), turnBy(720, 0.45)))
      l.after(0.45, () => {
        if (!wins) return l.playWrongAction(l.root, l.home(robot), reset)
        rival.frame(2)
        l.playRightAction()
      })
    }

    function reset() {
      hits = 0
      control(robot)
      isMarkerHeld = false
      l.isPlaying = false
      for (const boxer of [robot, rival]) {
        boxer.pos = l.home(boxer)
        boxer.set({ scale: 1, angle: 0 })
        boxer.frame(0)
      }
    }

    /** Shakes a boxer, over whom a number rises. */
    function count(boxer: Node, points: string) {
      boxer.run(l.shake(2, { distance: 8, seconds: 0.1, axis: 'y' }))
      const look = { colour: '#f4454f', outline: '#ffffff', opacity: 0, z: 9 }
      const { label } = build({ label: text(points, boxer.x, boxer === robot ? 160 : 90, 60, look) }, l.root)
      label.run(par(moveBy(0, 60, 0.5), fadeTo(255, 0.1)), removeSelf)
    }
  },
)
