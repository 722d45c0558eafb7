import {
  area,
  build,
  FinishFlag,
  fadeTo,
  level,
  liesOn,
  minds,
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
  v,
  WalkPad,
} from '../kit/index.ts'

/** Distance between the two boxers within which a blow hits. */
const REACH = 190
const NEAREST = 110

/** The rival knocks the robot out with one blow: the player's, or his own once the robot has hit him three times. */
class Match {
  /** The boxer whom the player controls. */
  mine: Node
  /** Blows that the rival has taken. */
  private hits = 0
  private isPunching = false

  constructor(
    private l: FinishFlag,
    private robot: Node,
    private rival: Node,
    private pad: WalkPad,
  ) {
    this.mine = robot
  }

  private get gap() {
    return this.rival.x - this.robot.x
  }

  walk(distance: number) {
    const { mine, gap } = this
    const { x } = mine
    mine.x = Math.max(-290, Math.min(290, x + distance))
    if (this.gap < NEAREST && this.gap < gap) mine.x = x
  }

  punch() {
    if (this.isPunching) return
    const { l, mine: boxer, robot } = this
    const lands = this.gap < REACH
    this.isPunching = true
    l.clickMusic()
    boxer.frame(1)
    if (lands) l.sound('box')
    if (lands && boxer === robot) this.hitRival()
    const isOut = boxer === robot ? this.hits >= 3 : lands
    if (isOut) this.hitRobot()
    l.after(0.2, () => {
      this.isPunching = false
      if (isOut) this.knockOut()
      else boxer.frame(0)
    })
  }

  private hitRival() {
    this.hits++
    this.count(this.rival, 90, '-1')
  }

  private hitRobot() {
    this.count(this.robot, 160, '-9999')
    this.rival.frame(1)
    this.robot.frame(2)
  }

  /** Shakes a boxer, over whom a number rises. */
  private count(boxer: Node, y: number, points: string) {
    const { l } = this
    const look = { colour: '#f4454f', outline: '#ffffff', opacity: 0, z: 9 }
    const { label } = build({ label: text(points, boxer.x, y, 60, look) }, l.root)
    boxer.run(l.shake(2, { distance: 8, seconds: 0.1, axis: 'y' }))
    label.run(par(moveBy(0, 60, 0.5), fadeTo(255, 0.1)), removeSelf)
  }

  /** Only who controls the rival wins. */
  private knockOut() {
    const { l, robot, rival } = this
    const wins = this.mine === rival
    if (wins) l.isEnd = true
    else l.isPlaying = true
    this.pad.stop()
    l.sound('knockOut')
    rival.frame(0)
    robot.run(par(moveBy(-200, 300, 0.45), scaleTo(0, 0.45), turnBy(720, 0.45)))
    l.after(0.45, () => {
      if (!wins) return l.playWrongAction(l.root, l.home(robot), () => this.reset())
      rival.frame(2)
      l.playRightAction(l.root, v(rival.x + (rival.x > 0 ? -215 : 215), -60))
    })
  }

  private reset() {
    const { l, robot, rival } = this
    this.hits = 0
    this.mine = robot
    l.isPlaying = false
    for (const boxer of [robot, rival]) {
      boxer.pos = l.home(boxer)
      boxer.set({ scale: 1, angle: 0 })
      boxer.frame(0)
    }
  }
}

export default level(
  574,
  FinishFlag,
  {
    title: '怎样赢得这场拳击赛？',
    nodes: {
      ring: place('arena'),
      woman: pic('robot-awake', -210, -160, 240, {
        frames: [picture('robot-awake', 240), picture('robot-off', 240)],
        children: { '#gloves': [pic('boxing-glove', -76, -45, 62, { scaleX: -1 }), pic('boxing-glove', 78, -45, 62)] },
      }),
      trabecula: person('bigman', { pose: 'fight', clothes: 'boxer', wear: 'headband', flip: true }, 190, -140, 300, {
        frames: [
          { pose: 'push', face: 'angry', flip: true },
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
    const [rivalZone, robotZone] = n.bagArray
    const pad = new WalkPad(l, [n.moveArry[0], n.moveArry[1]], () => !l.isHeld(marker))
    minds(l, rival, '再练三年吧！')
    const match = new Match(l, robot, rival, pad)

    l.each(() => {
      if (l.ignoresTouches) return
      const { mine } = match
      match.walk(pad.direction * 4)
      if (!l.isHeld(marker)) marker.at(mine.x, mine.y + mine.height / 2 + 90)
    })
    // The boxer whom the player controls can also be dragged.
    for (const boxer of [robot, rival])
      boxer.on('move', ({ dx }) => {
        if (!l.ignoresTouches && boxer === match.mine) match.walk(dx)
      })
    l.drag(marker, {
      gate: () => pad.direction === 0,
      drop() {
        l.clickMusic()
        if (liesOn(marker, rivalZone)) match.mine = rival
        else if (liesOn(marker, robotZone)) match.mine = robot
      },
    })
    l.bothWays(marker, rival, () => {
      match.mine = rival
    })
    l.tap(n.jumpBtn, () => match.punch())
  },
)
