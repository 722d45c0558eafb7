import {
  box,
  bubble,
  call,
  distance,
  drawing,
  FinishFlag,
  forever,
  leadsTo,
  level,
  minds,
  moveTo,
  par,
  person,
  pic,
  picture,
  place,
  points,
  scaleTo,
  seq,
  trembles,
  turnTo,
  v,
  wait,
  wantsPull,
  wiped,
  wordsOf,
} from '../kit/index.ts'

export default level(
  717,
  FinishFlag,
  {
    title: '让这辆车停下来！',
    nodes: {
      meadow: place('meadow', { ground: 60 }),
      '#road': drawing(
        [
          {
            path: 'M-351 250C-150 250 30 230 30 165S-90 60 -90 -40L-50 -40C-40 40 170 60 170 180S0 400 -351 400Z',
            fill: '#8d93a8',
          },
        ],
        0,
        0,
        [702, 700],
      ),
      '#pole': box(255, -120, 13, 110, { fill: '#6d86b5' }),
      car: pic('automobile', -240, -310, 210, { scaleX: -1 }),
      aerial: drawing(
        [
          { line: points('0,-40 14,40'), stroke: '#5a557f', width: 7 },
          { circle: [14, 42, 11], fill: '#f4454f' },
        ],
        250,
        -320,
        [30, 90],
      ),
      bagArray: [
        pic('traffic-cone', 30, -385, 100),
        pic('brick', 100, -40, 100),
        pic('traffic-light-green', 255, 20, 170),
        pic('bush', 235, -370, 190, { frames: [picture('monkey-with-remote', 200)] }),
      ],
      granny: person('granny', { pose: 'point', face: 'shock' }, -250, -40, 200, { frames: [{ pose: 'hips', face: 'angry' }] }),
      says: bubble('车里没有人！', -190, 160, { size: 30 }),
    },
    hint: '没人开的车，是谁在遥控？草丛里竖着根天线。',
    answer: '在右下角的草丛上划一下，拿遥控器的猴子就露出来了。',
    caption: '猴子：我还没拿驾照，所以用遥控。',
    checks: { alsoSolves: n => [n.aerial] },
    solve: (f, n) => f.swipe(n.bagArray[3], 0, 90),
    fail: (f, n) => f.tap(n.bagArray[0]),
  },
  (l, n) => {
    const { car } = n
    const [cone, brick, light, bush] = n.bagArray
    const home = { x: car.x, y: car.y }
    car.run(
      forever(
        seq(
          par(moveTo(91, -196, 3), turnTo(-20, 3), scaleTo({ x: -0.9, y: 0.9 }, 3)),
          par(moveTo(-51, 62, 5), turnTo(-30, 5), scaleTo({ x: -0.4, y: 0.4 }, 5)),
          call(() => l.wrongOn(car)),
          wait(0.5),
          call(() => car.set({ ...home, angle: 0, scaleX: -1, scaleY: 1 })),
        ),
      ),
    )
    minds(l, n.granny, '奶奶追不动啦！')
    trembles(l, bush, 1.5)
    trembles(l, n.aerial, 1.5)
    leadsTo(l, car, n.aerial)
    wantsPull(l, bush, n.aerial)
    l.onRight = () => {
      n.aerial.active = false
      car.stop()
      bush.frame(1)
      n.granny.frame(1)
      l.sound('monkey')
      wordsOf(n.says).text = '又是你！'
      l.playRightAction(l.root, v(195, -245))
    }
    l.items({
      moves: [cone, brick],
      fixed: [light, bush, n.aerial],
      onto: [light],
      right: [bush, n.aerial],
      finish: (node, _, { travelled }) => (node === bush || node === n.aerial) && travelled > 30,
    })
    // A stroke across the bush finds the monkey, too, if it began beside it.
    let swept = 0
    wiped(l, bush, (from, to) => {
      swept += distance(from, to)
      if (swept >= 60) l.solve()
    })
  },
)
