/** The benchmark's scene in our engine: each thing moved by an action of its own, or all at rest. */
import { Texture, type WebGLRenderer } from 'pixi.js'
import { startView } from '../../src/engine/draw/gameView.ts'
import { Node, pictures, Stage, timed } from '../../src/engine/index.ts'
import { type Bench, type Mover, measure, movers, paintings, SCENES } from './scene.ts'

const circle = ({ x, y, reach, pace, phase }: Mover) =>
  timed(1e6, node => now => {
    const turn = now * 1e6 * pace + phase
    node.x = x + reach * Math.cos(turn)
    node.y = y + reach * Math.sin(turn)
    node.angle = (turn * 180) / Math.PI
  })

export async function ours(name: keyof typeof SCENES, moves: boolean): Promise<Bench> {
  const { sprites, labels } = SCENES[name]
  const stage = new Stage()
  const parent = document.createElement('div')
  Object.assign(parent.style, { width: '75px', height: '134px' })
  document.body.append(parent)
  const view = await startView(stage, { parent })
  view.stop()
  const textures = paintings().map(canvas => Texture.from(canvas))
  pictures.plug({ load: art => textures[Number(art)]!, unload() {} })
  movers(sprites + labels).forEach((mover, i) => {
    const node = stage.top.add(
      i < sprites
        ? new Node(`thing${i}`, { kind: 'picture', art: String(i % textures.length) })
        : new Node(`label${i}`, {
            kind: 'text',
            text: `第 ${i} 题`,
            size: 40,
            colour: '#fff',
            outline: '#4a3426',
            outlineWidth: 3,
          }),
    )
    if (i < sprites) node.width = node.height = 100
    else node.fitText()
    const place = { x: mover.x - 375, y: mover.y - 667 }
    if (moves) node.run(circle({ ...mover, ...place }))
    else node.pos = place
  })
  const { gl } = (view as unknown as { renderer: WebGLRenderer }).renderer
  return measure(gl as WebGL2RenderingContext, () => {
    stage.step()
    view.draw(1 / 60)
  })
}
