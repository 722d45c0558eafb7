/** A small scene with moving, touchable and masked things. */
import { build, forever, moveBy, type Shape, type Stage, scaleTo, spec, turnBy } from '../index.ts'

const pic = (art: string, x: number, y: number, size: number, more = {}) =>
  spec({ kind: 'picture', art }, x, y, [size, size], more)
const text = (words: string, x: number, y: number, size: number, more = {}) =>
  spec({ kind: 'text', text: words, size, colour: '#fff', outline: '#4a3426', outlineWidth: 6, ...more }, x, y)

export function demoScene(stage: Stage) {
  const nodes = build(
    {
      ground: spec({ kind: 'shapes', shapes: [{ box: [-375, -900, 750, 1800], fill: '#92d4f3' }] }, 0, 0, [750, 1800]),
      card: spec(
        { kind: 'shapes', shapes: [{ box: [-351, -395, 702, 790], round: 40, fill: '#fff6dc', stroke: '#4a3426', width: 5 }] },
        0,
        -55,
        [702, 790],
      ),
      title: text('小明真的忘带作业了吗？', 0, 285, 52),
      ball: pic('soccer-ball', -200, -300, 130),
      goal: pic('wrapped-gift', 200, -300, 160),
      spinner: pic('sunflower', 0, 80, 160),
      window: spec(
        null,
        -200,
        80,
        [180, 180],
        { mask: { shapes: [{ circle: [0, 0, 90] }] } },
        {
          sky: spec({ kind: 'shapes', shapes: [{ box: [-100, -100, 200, 200], fill: '#92d4f3' }] }, 0, 0, [200, 200]),
          rocket: pic('rocket', -60, -60, 110),
        },
      ),
      button: spec(
        { kind: 'shapes', shapes: [{ box: [-130, -50, 260, 100], round: 40, fill: '#43c463', stroke: '#4a3426', width: 4 }] },
        0,
        -560,
        [260, 100],
        {},
        { label: text('开始', 0, 0, 44, { outline: '#2a7d40' }) },
      ),
      note: spec(
        { kind: 'text', text: '得 <color=#f2697c><size=40>3</size></color> 颗<b>星</b>，<u>真棒</u>', size: 32, rich: true },
        200,
        80,
      ),
      scribble: spec({ kind: 'shapes', shapes: [] as Shape[] }, 0, 0, [702, 790]),
    },
    stage.top,
  )
  nodes.spinner.run(forever(turnBy(360, 4)))
  nodes.rocket.run(forever(moveBy(120, 120, 1.2), moveBy(-120, -120, 0)))
  nodes.title.run(forever(scaleTo(1.05, 0.8), scaleTo(1, 0.8)))
  nodes.ball.on('move', touch => nodes.ball.at(nodes.ball.x + touch.dx, nodes.ball.y + touch.dy))
  nodes.ball.on('up', () => {
    if (nodes.ball.meets(nodes.goal)) nodes.title.text = '进球了！'
  })
  let clicks = 0
  nodes.button.button = { call: () => (nodes.label.text = `${++clicks} 次`) }
  return nodes
}
