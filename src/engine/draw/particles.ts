/** Particle effects: showers of small pictures. Only drawing: no rule depends on them. */
import { Sprite, type Texture } from 'pixi.js'
import type { Particles } from '../look.ts'
import type { Node } from '../node.ts'
import { pictures } from '../resources.ts'
import type { Drawing } from './drawing.ts'
import { PlacedContainer } from './placed.ts'

const MAX_PARTICLES = 400

interface Particle {
  sprite: Sprite
  age: number
  life: number
  speedX: number
  speedY: number
  spin: number
}

const between = (low: number, high: number) => low + Math.random() * (high - low)
const pick = <T>(list: readonly T[]) => list[Math.floor(Math.random() * list.length)]!

export class ParticlesDrawing implements Drawing<Particles> {
  readonly object = new PlacedContainer()
  private look: Particles | null = null
  private particles: Particle[] = []
  private time = 0
  private due = 0

  show(look: Particles, node: Node) {
    this.object.tint = node.tint
    if (look === this.look) return
    for (const art of look.art) pictures.use(art)
    this.releaseArt()
    this.look = look
    this.appear()
  }

  appear() {
    for (const { sprite } of this.particles) sprite.destroy()
    this.particles = []
    this.time = 0
    this.due = 0
  }

  tick = (seconds: number) => {
    const look = this.look!
    const hadParticles = this.particles.length > 0
    if (look.duration === 0 || this.time < look.duration) this.due += look.rate * seconds
    this.time += seconds
    for (; this.due >= 1; this.due--) if (this.particles.length < MAX_PARTICLES) this.emit(look)
    const { x: pullX, y: pullY } = look.gravity ?? { x: 0, y: 0 }
    this.particles = this.particles.filter(grain => {
      grain.age += seconds
      const { sprite: picture, age, life } = grain
      if (age >= life) {
        picture.destroy()
        return false
      }
      grain.speedX += pullX * seconds
      grain.speedY += pullY * seconds
      picture.position.set(picture.x + grain.speedX * seconds, picture.y - grain.speedY * seconds)
      picture.rotation += grain.spin * seconds
      picture.scale.set((look.size[0] + ((look.size[1] - look.size[0]) * age) / life) / picture.texture.height)
      if (look.fade) picture.alpha = Math.min(1, 2 * (1 - age / life))
      return true
    })
    return hadParticles || this.particles.length > 0
  }

  private emit(look: Particles) {
    const texture = this.textureOf(pick(look.art))
    if (!texture) return
    const sprite = this.object.addChild(new Sprite({ texture, anchor: 0.5 }))
    sprite.tint = look.colours ? pick(look.colours) : '#ffffff'
    const [width, height] = look.area ?? [0, 0]
    sprite.position.set(between(-width / 2, width / 2), between(-height / 2, height / 2))
    const direction = ((look.direction + between(-look.spread, look.spread)) * Math.PI) / 180
    const speed = between(...look.speed)
    const spin = ((look.spin ?? 0) * between(-1, 1) * Math.PI) / 180
    const life = between(...look.life)
    this.particles.push({ sprite, age: 0, life, speedX: speed * Math.cos(direction), speedY: speed * Math.sin(direction), spin })
  }

  private textureOf(art: string) {
    const item = pictures.use(art)
    pictures.release(art)
    return item.thing as Texture | undefined
  }

  private releaseArt() {
    for (const art of this.look?.art ?? []) pictures.release(art)
  }

  destroy() {
    this.releaseArt()
    this.object.destroy({ children: true })
  }
}
