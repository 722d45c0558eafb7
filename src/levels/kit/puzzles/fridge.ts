/** Putting somebody large into a fridge: open it, make room, put the guest in, and close it again. */
import type { Art } from '../../../art/index.ts'
import { area, pic, picture } from '../../../art/scene.ts'
import type { Node, Scene } from '../../../engine/index.ts'
import { moveTo, par, scaleTo } from '../../../engine/index.ts'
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
    put,
  )
}

function put(l: Level, n: Nodes) {
  const { fridge, door, seat, guest, lodger, taken } = n
  let inside = lodger

  const isOpen = () => door.active
  const turn = debounced(l, swing)
  fridge.on('up', touch => {
    const isBrought = isOpen() && inside !== guest && touch.far > NUDGE && guest.contains(touch)
    if (!l.ignoresTouches && !isBrought) turn()
  })
  door.on('up', () => l.ignoresTouches || turn())
  l.bothWays(guest, fridge, undefined, isOpen)
  for (const animal of lodger ? [guest, lodger] : [guest]) {
    l.drag(animal, {
      drop({ nudged, tapped }) {
        if (tapped && inside === animal) return turn()
        // An animal inside comes out as soon as it was moved off its place, even if it was dropped within the fridge.
        const isIn =
          inside === animal ? seat.contains(animal.toWorld()) : liesOn(animal, seat) || (isOpen() && liesOn(animal, door))
        const isDone = isIn && inside === guest
        if (!isIn || (nudged && !isDone)) return leave(animal)
        if (!door.active) return bump(animal)
        if (inside && inside !== animal) return refuse(animal)
        inside = animal
        l.sound('boing')
        animal.run(par(moveTo(SEAT.x, SEAT.y, 0.2), scaleTo(SQUEEZED, 0.2)))
      },
    })
  }

  function swing() {
    const opens = !door.active
    l.sound(opens ? 'doorOpen' : 'doorClose')
    door.active = opens
    fridge.frame(opens ? 1 : 0)
    if (inside) inside.active = opens
    if (taken) taken.active = opens && inside === lodger
    if (!opens && inside === guest) win()
  }
  function leave(animal: Node) {
    if (inside === animal) inside = undefined
    if (taken) taken.active = inside === lodger && door.active
    const { x, y } = animal === lodger ? OUTSIDE : l.home(animal)
    animal.run(par(moveTo(x, y, 0.2), scaleTo(animal === lodger ? 0.8 : 1, 0.2)))
  }
  /** A drop on the closed fridge costs nothing: everybody forgets the door once. */
  function bump(animal: Node) {
    l.sound('boing')
    fridge.run(l.shake(2, 8, 0.06))
    leave(animal)
  }
  function refuse(animal: Node) {
    l.wrongOn(animal, () => leave(animal))
  }
  function win() {
    l.isEnd = true
    n.says.active = false
    n.friend.frame(1)
    fridge.run(l.shake(4, 8, 0.06))
    l.after(0.5, () => l.say(n.thanks))
    l.after(1.2, () => l.playRightAction(l.root, { x: -60, y: -340 }))
  }
}
