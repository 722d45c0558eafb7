/** Putting somebody large into a fridge: open it, make room, put the guest in, and close it again. */
import type { Art } from '../../../art/index.ts'
import { area, pic, picture } from '../../../art/scene.ts'
import { moveTo, type Node, par, type Scene, scaleTo } from '../../../engine/index.ts'
import { generatedLevel, type LevelTexts } from '../file.ts'
import { liesOn } from '../judge/liesOn.ts'
import { Level } from '../level.ts'
import { bubble } from '../scene/speech.ts'
import { debounced } from '../touch/anyGesture.ts'
import { NUDGE } from '../touch/finger.ts'

export interface Fridge extends LevelTexts {
  title: string
  /** What stands left of the fridge. The node `friend` shows a second look at the end; the bubble `says` disappears then. */
  scene: Scene & { friend: Scene[string]; says: Scene[string] }
  guest: Art
  /** An animal that already lives in the fridge. */
  lodger?: Art
  /** The guest's words from inside the fridge at the end. */
  thanks: string
}

interface Nodes {
  friend: Node
  says: Node
  fridge: Node
  door: Node
  seat: Node
  guest: Node
  lodger?: Node
  taken?: Node
  thanks: Node
}

const X = 205
/** Where an animal stands inside the fridge. */
const SEAT = { x: X - 4, y: -236 }
const OUTSIDE = { x: -235, y: -355 }
/** The scale of animals inside the fridge. */
const SQUEEZED = 0.66

export function fridge(id: number, { title, scene, guest, lodger, thanks, ...texts }: Fridge) {
  return generatedLevel<Nodes, Level>(
    id,
    Level,
    {
      ...texts,
      title,
      nodes: {
        ...scene,
        fridge: pic('fridge', X, -175, 350, { frames: [picture('fridge-open', 350)] }),
        door: pic('fridge-door', X - 138, -175, 360, { hidden: true }),
        seat: area(SEAT.x, -180, 150, 260),
        ...(lodger
          ? {
              lodger: pic(lodger, SEAT.x, SEAT.y, 210, { hidden: true, scale: SQUEEZED }),
              taken: bubble('有人啦！', 170, 70, { hidden: true, tail: 1 }),
            }
          : {}),
        guest: pic(guest, -60, -325, 210),
        thanks: bubble(thanks, 170, 70, { hidden: true, tail: 1 }),
      },
      solve(f, n) {
        if (!n.door.active) f.tap(n.fridge)
        if (n.lodger) f.drag(n.lodger, [-235, -350])
        f.wait(0.3)
        f.drag(n.guest, n.seat)
        f.wait(0.3)
        f.tap(n.door)
      },
      fail: lodger
        ? (f, n) => {
            f.tap(n.fridge)
            f.drag(n.guest, n.seat)
          }
        : 'none',
    },
    (l, n) => new Lodging(l, n).start(),
  )
}

class Lodging {
  private inside?: Node

  constructor(
    private l: Level,
    private n: Nodes,
  ) {
    this.inside = n.lodger
  }

  start() {
    const { l, n } = this
    const turn = debounced(l, () => this.swing())
    n.fridge.on('up', touch => {
      const isBrought = this.isOpen && this.inside !== n.guest && touch.maxDistance > NUDGE && n.guest.contains(touch)
      if (!l.ignoresTouches && !isBrought) turn()
    })
    n.door.on('up', () => l.ignoresTouches || turn())
    l.bothWays(n.guest, n.fridge, undefined, () => this.isOpen)
    for (const animal of n.lodger ? [n.guest, n.lodger] : [n.guest]) {
      l.drag(animal, { drop: drop => (drop.tapped && this.inside === animal ? turn() : this.drop(animal, drop.nudged)) })
    }
  }

  // The door

  private get isOpen() {
    return this.n.door.active
  }

  private swing() {
    const { l, n, inside } = this
    const opens = !this.isOpen
    l.sound(opens ? 'doorOpen' : 'doorClose')
    n.door.active = opens
    n.fridge.frame(opens ? 1 : 0)
    if (inside) inside.active = opens
    this.showTaken()
    if (!opens && inside === n.guest) this.win()
  }

  /** The lodger says that the fridge is taken. */
  private showTaken() {
    const { taken, lodger } = this.n
    if (taken) taken.active = this.isOpen && this.inside === lodger
  }

  // Who goes in and out

  private drop(animal: Node, isNudged: boolean) {
    const isDone = this.inside === this.n.guest
    if (!this.isPutIn(animal) || (isNudged && !isDone)) return this.leave(animal)
    if (!this.isOpen) return this.bump(animal)
    if (this.inside && this.inside !== animal) return this.refuse(animal)
    this.enter(animal)
  }

  /** An animal inside comes out as soon as it was moved off its place, even if it was dropped within the fridge. */
  private isPutIn(animal: Node) {
    const { seat, door } = this.n
    if (this.inside === animal) return seat.contains(animal.toWorld())
    return liesOn(animal, seat) || (this.isOpen && liesOn(animal, door))
  }

  private enter(animal: Node) {
    this.inside = animal
    this.l.sound('boing')
    animal.run(par(moveTo(SEAT.x, SEAT.y, 0.2), scaleTo(SQUEEZED, 0.2)))
  }

  private leave(animal: Node) {
    const isLodger = animal === this.n.lodger
    if (this.inside === animal) this.inside = undefined
    this.showTaken()
    const { x, y } = isLodger ? OUTSIDE : this.l.home(animal)
    animal.run(par(moveTo(x, y, 0.2), scaleTo(isLodger ? 0.8 : 1, 0.2)))
  }

  /** A drop on the closed fridge costs nothing: everybody forgets the door once. */
  private bump(animal: Node) {
    this.l.sound('boing')
    this.n.fridge.run(this.l.shake(2, { distance: 8, seconds: 0.12 }))
    this.leave(animal)
  }

  private refuse(animal: Node) {
    this.l.wrongOn(animal, () => this.leave(animal))
  }

  private win() {
    const { l, n } = this
    l.isEnd = true
    n.says.active = false
    n.friend.frame(1)
    n.fridge.run(l.shake(4, { distance: 8, seconds: 0.12 }))
    l.after(0.5, () => l.say(n.thanks))
    l.after(1.2, () => l.playRightAction(l.root, { x: -60, y: -340 }))
  }
}
