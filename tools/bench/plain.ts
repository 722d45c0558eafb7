/** The benchmark's scene in plain PixiJS. */
import 'pixi.js/graphics'
import 'pixi.js/text'
import { Container, Sprite, Text, Texture, WebGLRenderer } from 'pixi.js'
import { type Bench, measure, movers, paintings, SCALE, SCENES } from './scene.ts'

export async function plain(name: keyof typeof SCENES): Promise<Bench> {
  const renderer = new WebGLRenderer()
  await renderer.init({ width: 75, height: 134, antialias: true, skipExtensionImports: true })
  document.body.append(renderer.canvas)
  const { sprites, labels } = SCENES[name]
  const textures = paintings().map(canvas => Texture.from(canvas))
  const root = new Container({ scale: SCALE })
  const things = movers(sprites + labels).map((mover, i) => {
    const object =
      i < sprites
        ? new Sprite({ texture: textures[i % textures.length], width: 100, height: 100, anchor: 0.5 })
        : new Text({
            text: `第 ${i} 题`,
            anchor: 0.5,
            style: { fontSize: 40, fill: '#fff', stroke: { color: '#4a3426', width: 6 } },
          })
    root.addChild(object)
    return { object, ...mover }
  })
  let time = 0
  return measure(renderer.gl as WebGL2RenderingContext, () => {
    time += 1 / 60
    for (const { object, x, y, reach, pace, phase } of things) {
      const turn = time * pace + phase
      object.x = x + reach * Math.cos(turn)
      object.y = y + reach * Math.sin(turn)
      object.rotation = turn
    }
    renderer.render({ container: root })
  })
}
