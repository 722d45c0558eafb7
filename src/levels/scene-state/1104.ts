import {
  area,
  box,
  call,
  type DragRules,
  forever,
  group,
  level,
  liesOn,
  minds,
  moveBy,
  onAnyGesture,
  person,
  pic,
  place,
  rightMark,
  SceneState,
  text,
  turnBy,
  wiggle,
} from '../kit/index.ts'

const shopper = { x: -222, y: -210, height: 280 }
/** From the middle of the shopper to the middle of his face. */
const face = 60
/** How near the shopper's face must come to the middle of the scanner's frame. */
const NEAR = 25
const scan = { x: -20, y: -125 }

export default level(
  1104,
  SceneState,
  {
    title: '买东西忘了带钱！',
    nodes: {
      shop: place('canteen'),
      machine: pic('vending-machine', 215, -165, 380, { button: ['onBtn', '1'] }),
      cokeNode: pic('soda-can', 172, -240, 70, { hidden: true }),
      scanner: box(-20, 95, 200, 76, {
        fill: '#2f8be6',
        line: '#fffdf5',
        lineWidth: 6,
        round: 24,
        children: { '#scan': text('刷脸', 0, 0, 42) },
      }),
      manNode: person('lele', { pose: 'shrug', face: 'worried' }, shopper.x, shopper.y, shopper.height, {
        frames: [{ pose: 'hug', face: 'laugh' }],
      }),
      screen: box(scan.x, scan.y, 196, 196, { fill: '#3d3a5c', round: 30, hidden: true }),
      maskNode: area(scan.x, scan.y, 168, 168, {
        mask: {},
        hidden: true,
        children: {
          '#glass': box(0, 0, 168, 168, { fill: '#cdeffa' }),
          faceNode: group(shopper.x - scan.x, shopper.y + face - scan.y, {
            children: {
              '#shopper': person('lele', { pose: 'stand', face: 'smile' }, 0, -face, shopper.height, { breathes: false }),
            },
          }),
          barNode: box(0, 40, 168, 8, { fill: '#4fc479' }),
        },
      }),
      hammerNode: pic('hammer', -70, -385, 100),
      screwdriverNode: pic('screwdriver', 50, -385, 100),
      rightNode: rightMark(-215, -190),
    },
    hint: '钱包没带，脸总带了吧？',
    answer: '点“刷脸”，再把小朋友拖到扫描框后面，让脸正好在框中间。',
    caption: '出门可以不带钱，不能不带脸。',
    solve(f, n) {
      f.tap(n.scanner)
      f.drag(n.manNode, [scan.x, scan.y - face])
    },
    fail: (f, n) => f.tap(n.machine),
  },
  (l, n) => {
    const { manNode: man, faceNode, maskNode: mask, machine, barNode: bar } = n
    let isOn = false
    minds(l, man, '我真没带钱！')
    l.setTouch([n.hammerNode, n.screwdriverNode])
    const show = () => {
      if (isOn) return
      isOn = true
      l.clickMusic()
      n.screen.active = true
      mask.active = true
      bar.run(forever(moveBy(0, -80, 0.5), moveBy(0, 80, 0.5)))
      // When the scanner starts, the shopper may already stand behind its frame.
      pay(3 * NEAR)
    }
    onAnyGesture(l, n.scanner, show)
    l.bothWays(man, n.screen, () => {
      man.at(mask.x, mask.y - face)
      pay(NEAR)
    })
    const walk: DragRules = {
      carrier: man,
      move: () => pay(NEAR),
      drop() {
        // Dropping the shopper on the button presses it.
        if (liesOn(man, n.scanner)) show()
        else if (!isOn && liesOn(man, machine)) wiggle(n.scanner)
        pay(3 * NEAR)
      },
    }
    l.drag(man, walk)
    // The scanner's picture of the shopper lies over him: dragging it moves him.
    l.drag(mask, { ...walk, gate: () => liesOn(man, n.screen) })

    function pay(near: number) {
      faceNode.at(man.x - mask.x, man.y + face - mask.y)
      const isFaceInMask = Math.abs(faceNode.x) < near && Math.abs(faceNode.y) < near
      if (l.isEnd || !isOn || !isFaceInMask) return
      l.isEnd = true
      faceNode.at(0, 0)
      man.at(mask.x, mask.y - face)
      bar.active = false
      l.clickMusic()
      machine.run(...[-5, 10, -5, -5, 10, -5].map(angle => turnBy(angle, 0.1)))
      l.at({
        0.6() {
          l.sound('machine')
          n.cokeNode.active = true
          n.cokeNode.run(
            moveBy(0, -40, 0.2),
            call(() => l.sound('yummy')),
          )
          mask.active = false
          n.screen.active = false
          man.frame(1)
        },
        1.1: () => l.playRightAction(),
      })
    }
  },
)
