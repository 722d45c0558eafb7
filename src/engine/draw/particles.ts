/** Draws particles: showers of small pictures. No rule depends on them. */
import { Sprite, type Texture } from 'pixi.js'
import type { Particles } from '../look.ts'
import type { Node } from '../node.ts'
import { type Item, pictures, RETRY_PAUSE } from '../resources.ts'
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
const radians = (degrees: number) => (degrees * Math.PI) / 180

export class ParticlesDrawing implements Drawing<Particles> {
  readonly object = new PlacedContainer()
  private look: Particles | null = null
  private items: Item<unknown>[] = []
  private particles: Particle[] = []
  private time = 0
  /** Particles to be born, with the fraction of the next one. */
  private due = 0

  show(look: Particles, node: Node) {
    this.object.tint = node.tint
    if (look === this.look) return
    const items = look.art.map(art => pictures.use(art))
    this.releaseArt()
    this.items = items
    this.look = look
    this.appear()
  }

  /** Begins anew, and asks once more for pictures that were lost. */
  appear() {
    for (const art of this.look!.art) pictures.tryAgain(art)
    for (const { sprite } of this.particles) sprite.destroy()
    this.particles = []
    this.time = 0
    this.due = 0
  }

  tick = (seconds: number) => {
    const look = this.look!
    // A short burst would be over before its pictures have come.
    if (this.time === 0 && this.items.some(({ asset, failed }) => asset === undefined && !failed)) return false
    // An endless shower that has lost all its pictures.
    if (look.duration === 0 && this.time > RETRY_PAUSE && this.items.every(({ failed }) => failed)) this.appear()
    const hadParticles = this.particles.length > 0
    if (look.duration === 0 || this.time < look.duration) this.due += look.rate * seconds
    this.time += seconds
    for (; this.due >= 1; this.due--) if (this.particles.length < MAX_PARTICLES) this.emit(look)
    this.particles = this.particles.filter(particle => {
      const isAlive = particle.age + seconds < particle.life
      if (isAlive) move(particle, look, seconds)
      else particle.sprite.destroy()
      return isAlive
    })
    return hadParticles || this.particles.length > 0
  }

  private emit(look: Particles) {
    const texture = pick(this.items).asset as Texture | undefined
    if (!texture) return
    const sprite = this.object.addChild(new Sprite({ texture, anchor: 0.5 }))
    sprite.tint = look.colours ? pick(look.colours) : '#ffffff'
    const [width, height] = look.area ?? [0, 0]
    sprite.position.set(between(-width / 2, width / 2), between(-height / 2, height / 2))
    const direction = radians(look.direction + between(-look.spread, look.spread))
    const speed = between(...look.speed)
    this.particles.push({
      sprite,
      age: 0,
      life: between(...look.life),
      speedX: speed * Math.cos(direction),
      speedY: speed * Math.sin(direction),
      spin: radians(look.spin ?? 0) * between(-1, 1),
    })
  }

  private releaseArt() {
    for (const art of this.look?.art ?? []) pictures.release(art)
  }

  destroy() {
    this.releaseArt()
    this.object.destroy({ children: true })
  }
}

function move(particle: Particle, { gravity, size, fade }: Particles, seconds: number) {
  particle.age += seconds
  if (gravity) {
    particle.speedX += gravity.x * seconds
    particle.speedY += gravity.y * seconds
  }
  const { sprite, speedX, speedY, spin } = particle
  const age = particle.age / particle.life
  sprite.position.set(sprite.x + speedX * seconds, sprite.y - speedY * seconds)
  sprite.rotation += spin * seconds
  sprite.scale.set((size[0] + (size[1] - size[0]) * age) / sprite.texture.height)
  if (fade) sprite.alpha = Math.min(1, 2 * (1 - age))
}
