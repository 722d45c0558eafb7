/** A small scene with moving, touchable and masked things; tests play it with and without a browser. */
import { build, forever, type Holding, type Mask, moveBy, type Picture, type Stage, scaleTo, spec, turnBy } from '../index.ts'
import { physics } from '../physics/index.ts'

const INK = '#4a3426'

const picture = (art: string, x: number, y: number, size: number, look: Partial<Picture> = {}) =>
  spec({ kind: 'picture', art, ...look }, x, y, [size, size])

const text = (words: string, x: number, y: number, size: number, outline = INK) =>
  spec({ kind: 'text', text: words, size, colour: '#fff', outline, outlineWidth: 6 }, x, y)

interface BoxStyle {
  fill: string
  round?: number
  stroke?: string
  width?: number
}

function box<const K = unknown>(
  x: number,
  y: number,
  size: readonly [width: number, height: number],
  { children, ...style }: BoxStyle & Holding<K>,
) {
  const [width, height] = size
  return spec({ kind: 'shapes', shapes: [{ box: [-width / 2, -height / 2, width, height], ...style }] }, x, y, size, {
    children,
  })
}

/** A red box, wider than its mask. */
const masked = (x: number, mask: Mask) =>
  spec(null, x, 150, [120, 120], { mask, children: { '#red': box(0, 0, [200, 200], { fill: '#ff0000' }) } })

const scene = {
  ground: box(0, 0, [750, 1800], { fill: '#92d4f3' }),
  card: box(0, -55, [702, 790], { fill: '#fff6dc', round: 40, stroke: INK, width: 5 }),
  title: text('把足球放进礼物里', 0, 285, 52),
  boxMask: masked(-260, {}),
  holeMask: masked(-90, { shapes: [{ circle: [0, 0, 60] }], inverted: true }),
  ovalMask: masked(80, { shapes: [{ oval: [0, 0, 60, 30] }], ripple: { size: 120, amp: 1.5, time: 0 } }),
  artMask: masked(250, { art: 'red-heart' }),
  spinner: picture('sunflower', -250, -40, 130),
  living: picture('teddy-bear', -90, -40, 130, { breathes: true }),
  half: picture('watermelon', 70, -40, 130, { fill: 0.5, fillFrom: 'bottom' }),
  share: picture('watermelon', 230, -40, 130, { fill: 0.7, fillFrom: 'right' }),
  rich: spec(
    { kind: 'text', text: '得 <color=#f2697c><size=50>3</size></color> 颗<b>星</b>，<u>真棒</u>', size: 36, rich: true },
    0,
    -160,
  ),
  bar: box(270, -215, [130, 14], { fill: '#b7a08d', round: 7 }),
  marble: picture('blue-circle', 270, -100, 50),
  ball: picture('soccer-ball', -200, -320, 130),
  gift: picture('wrapped-gift', 200, -320, 160),
  button: box(0, -560, [260, 100], {
    fill: '#43c463',
    round: 40,
    stroke: INK,
    width: 4,
    children: { label: text('开始', 0, 0, 44, '#2a7d40') },
  }),
  photo: spec(null, -280, 520, [150, 200]),
  stars: spec(
    {
      kind: 'particles',
      art: ['star'],
      rate: 20,
      duration: 0,
      life: [1, 2],
      speed: [100, 200],
      direction: 90,
      spread: 40,
      size: [40, 10],
      spin: 200,
      fade: true,
    },
    0,
    420,
    [0, 0],
  ),
}

export function demoScene(stage: Stage) {
  const nodes = build(scene, stage.top)
  const world = physics(stage.top)
  world.body(nodes.bar, { type: 'static' })
  world.body(nodes.marble, { area: { circle: [0, 0, 25] }, restitution: 0.5 })
  nodes.spinner.run(forever(turnBy(360, 4)))
  nodes.title.run(forever(scaleTo(1.05, 0.8), scaleTo(1, 0.8)))
  nodes.ball.run(forever(moveBy(0, 20, 0.3), moveBy(0, -20, 0.3)))
  nodes.ball.on('start', () => nodes.ball.stop())
  nodes.ball.on('move', ({ dx, dy }) => nodes.ball.at(nodes.ball.x + dx, nodes.ball.y + dy))
  nodes.ball.on('up', () => {
    if (nodes.ball.meets(nodes.gift)) nodes.title.text = '进球了！'
  })
  let clicks = 0
  nodes.button.button = {
    call() {
      nodes.label.text = `${++clicks} 次`
      nodes.photo.look = stage.snapshot(750, 1000)
    },
  }
  return nodes
}
