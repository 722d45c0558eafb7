import {
  box,
  bubble,
  FinishFlag,
  fadeTo,
  forever,
  leadsTo,
  level,
  moveBy,
  onAnyGesture,
  par,
  person,
  pic,
  place,
  pushButton,
  scaleTo,
  table,
  turnTo,
  v,
  wordsOf,
} from '../kit/index.ts'

const beam = (x: number, y: number, length: number) =>
  box(x, y, length, 20, { fill: '#ffd24a', round: 10, anchor: [0, 0.5], scaleX: 0, opacity: 220 })
const mirror = (x: number, y: number, angle: number) =>
  box(x, y, 130, 130, {
    angle: -angle,
    area: [165, 165],
    children: { '#glass': box(0, 0, 128, 18, { fill: '#bfeaff', line: '#5a557f', lineWidth: 5, round: 8 }) },
  })
/** Direction of the beam after each mirror, by the mirror's angle. */
const first: { readonly [angle: number]: number } = { 45: 270, 225: 270, 90: 0, 270: 0, 135: 90, 315: 90 }
const second: { readonly [angle: number]: number } = { 45: 180, 225: 180, 90: 270, 270: 270, 135: 0, 315: 0 }

export default level(
  690,
  FinishFlag,
  {
    title: '他的咖啡凉了。',
    nodes: {
      office: place('office'),
      '#window': box(-258, 120, 168, 168, { fill: '#bfe9ff', line: '#ffffff', lineWidth: 12, round: 14 }),
      sun: pic('sun-with-face', -260, 120, 130),
      beams: [beam(190, 120, 270), beam(190, -150, 250), beam(-195, 120, 385)],
      mirrors: [mirror(190, 120, 90), mirror(190, -150, 0)],
      '#stand': table(-110, -212, 140, 100),
      cup: pic('hot-beverage', -110, -165, 110),
      fume: pic('smoke-puff', -110, -80, 80, { hidden: true }),
      man: person('worker', { pose: 'sit', face: 'sad' }, -255, -190, 240, {
        frames: [{ face: 'laugh' }],
      }),
      says: bubble('微波炉坏了', -240, -20, { size: 30, wrong: '快结冰了！' }),
      clickButton: pushButton('照射', 0, -370, 230, { button: ['clickBtn'] }),
    },
    hint: '光只走直线，遇到镜子才肯转弯。',
    answer: '点镜子让它转：上面的转成“\\”，下面的转成“/”，再点“照射”。',
    caption: '太阳能咖啡，阴天不供应。',
    solve(f, n) {
      f.wait(2)
      const goals = [135, 45]
      n.mirrors.forEach((node, i) => {
        const now = () => ((-node.angle % 180) + 180) % 180
        for (let k = 0; k < 8 && Math.abs(now() - goals[i]!) > 2; k++) {
          f.tap(node)
          f.wait(0.2)
        }
      })
      f.tap(n.clickButton)
    },
    fail: (f, n) => f.tap(n.clickButton),
  },
  (l, n) => {
    const start = [90, 0]
    const angles = [...start]
    let isRunning = false
    l.init = () => {
      isRunning = false
      start.forEach((angle, i) => {
        angles[i] = angle
        n.mirrors[i]!.angle = -angle
      })
      for (const node of n.beams) node.scaleX = 0
    }
    leadsTo(l, n.sun, n.mirrors[0])
    n.mirrors.forEach((node, i) => {
      onAnyGesture(l, node, () => {
        if (isRunning) return
        l.clickMusic()
        angles[i] = (angles[i]! + 45) % 360
        node.run(turnTo(-angles[i], 0.1))
      })
    })
    l.onRight = () => {
      const { fume } = n
      fume.active = true
      fume.run(forever(par(moveBy(0, 50, 0.6), fadeTo(0, 0.6)), par(moveBy(0, -50, 0), fadeTo(255, 0))))
      l.sound('sizzle')
      n.man.frame(1)
      wordsOf(n.says).text = '热乎了！'
      l.playRightAction(l.root, v(60, -270))
    }
    return {
      clickBtn() {
        if (isRunning || l.isEnd) return
        isRunning = true
        l.sound('beam')
        const [down, left, out] = n.beams
        down.angle = first[angles[0]!] ?? 180
        left.angle = second[angles[1]!] ?? 90
        const isRight = angles[0]! % 180 === 135
        const isWarm = angles[1]! % 180 === 45
        out.run(scaleTo(1, 0.4))
        l.after(0.4, () => down.run(scaleTo(1, 0.4)))
        if (!isRight) return l.after(0.8, () => l.wrongOn(down))
        l.after(0.8, () => left.run(scaleTo(1, 0.4)))
        l.after(1.2, () => (isWarm ? l.solve() : l.wrongOn(left)))
      },
    }
  },
)
