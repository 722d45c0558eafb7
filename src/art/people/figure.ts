/** Puts a person together: body, clothes, head and what is held and worn, from back to front. */
import { type ArmShape, type Build, builds, drawArm, drawLeg, shadow } from './body.ts'
import { cast, type Person } from './cast.ts'
import { type Outfit, TORSO } from './cloth.ts'
import { clothes } from './clothes.ts'
import { desk, effects, type Spots } from './effects.ts'
import { drawFace } from './faces.ts'
import { earsShow, hairBehind, hairFromBehind, hairInFront, hairTuft } from './hair.ts'
import { drawHeld } from './held.ts'
import type { Clothes, Face, Pose, Wear, Who } from './names.ts'
import { type ArmPose, type LegPose, type PoseShape, poses } from './poses.ts'
import { area, mix, oval, type Point, put, shade } from './svg.ts'
import { type WearShape, wears } from './wears.ts'

export interface FigureLook {
  who: Who
  pose: Pose
  face: Face
  hold?: string
  wear: readonly (Wear | 'nothing')[]
  clothes?: Clothes
  hair?: string
}

interface Figure {
  person: Person
  build: Build
  outfit: Outfit
  worn: readonly WearShape[]
  hat: boolean
  face: Face
}

const HIP_X = 11
const SKULL = 'M0,-46 C29,-46 49,-27 50,0 C51.5,29 30,45 0,45 C-30,45 -51.5,29 -50,0 C-49,-27 -29,-46 0,-46Z'

/** The person's own things, without those that the new ones replace. */
function allWorn(person: Person, added: FigureLook['wear']): WearShape[] {
  const fresh: WearShape[] = added.flatMap(name => (name === 'nothing' ? [] : [wears[name]]))
  const own: WearShape[] = added.includes('nothing') ? [] : (person.wear ?? []).map(name => wears[name])
  return [...own.filter(({ covers }) => !covers || !fresh.some(one => one.covers === covers)), ...fresh]
}

const wornAt = ({ worn }: Figure, ...places: WearShape['place'][]) =>
  worn
    .filter(({ place }) => places.includes(place))
    .map(({ svg }) => svg)
    .join('')

export function makeFigure(look: Pick<FigureLook, 'who' | 'face'> & Partial<FigureLook>): Figure {
  const original = cast[look.who] as Person
  const person = look.hair ? { ...original, hair: { ...original.hair, colour: look.hair } } : original
  const worn = allWorn(person, look.wear ?? [])
  return {
    person,
    build: builds[person.build],
    outfit: clothes[look.clothes ?? person.clothes],
    worn,
    hat: worn.some(one => one.hat),
    face: look.face,
  }
}

function browColour({ hair }: Person): string {
  const light = Number.parseInt(hair.colour.slice(3, 5), 16) > 190
  return light ? shade(hair.colour, 0.25) : mix(hair.colour, '#2b1a20', 0.15)
}

/** Around the middle of the head. */
export function drawHead(figure: Figure): string {
  const { person, hat, build, face } = figure
  const { light, dark } = person.skin
  const ears = earsShow(person.hair)
    ? [-1, 1].map(side => oval(side * 50, 13, 8, 9.5, light) + oval(side * 51, 13, 4.5, 6, dark, 0.75)).join('')
    : ''
  const glasses = figure.worn.some(one => one.covers === 'eyes')
  const drawn = drawFace(face, {
    brow: browColour(person),
    nose: dark,
    lashes: !!person.girl && !glasses,
    eyeSize: build.eyeSize,
  })
  return [
    hairTuft(person.hair, hat),
    ears,
    area(SKULL, light),
    wornAt(figure, 'skin'),
    drawn,
    hairInFront(person.hair, hat),
    wornAt(figure, 'face', 'head'),
  ].join('')
}

function drawHeadFromBehind(figure: Figure): string {
  const { person, hat } = figure
  const { light, dark } = person.skin
  const ears = [-1, 1].map(side => oval(side * 50, 13, 8, 9.5, dark)).join('')
  return [
    hairTuft(person.hair, hat),
    ears,
    area(SKULL, light),
    hairFromBehind(person.hair, hat),
    hairBehind(person.hair, hat),
    wornAt(figure, 'head'),
  ].join('')
}

export const drawHeadBack = (figure: Figure): string => wornAt(figure, 'behindHead') + hairBehind(figure.person.hair, figure.hat)

/** With its hem at y 0 and child's measures; `place` brings it to the body. */
export function drawTorso(figure: Figure, fromBehind: boolean): string {
  const { outfit, build } = figure
  const ground = (-build.hip * 50) / (build.hip - build.neck)
  return [
    area(TORSO, outfit.torso),
    outfit.around,
    !fromBehind && outfit.front,
    area('M25,-38 L27,-5 Q27,0 22,0 H18 L16.5,-48 C21,-47 24,-44 25,-38Z', '#321b41', 0.07),
    oval(0, -47, 20, 9, '#321b41', 0.13),
    outfit.skirt?.(ground),
    !fromBehind && wornAt(figure, 'torso'),
  ]
    .filter(Boolean)
    .join('')
}

export const torsoScale = ({ build, person }: Figure): Point => [
  (build.halfWidth / 25) * (person.girth ?? 1),
  (build.hip - build.neck) / 50,
]

const cape = (colour: string) => area('M-18,-48 C-34,-30 -42,4 -44,24 Q-22,16 0,24 Q22,16 44,24 C42,4 34,-30 18,-48Z', colour)

export function armShape(figure: Figure, pose: ArmPose, side: number): ArmShape {
  const { build, person } = figure
  const shoulder: Point = [side * (build.halfWidth * (person.girth ?? 1) - 4), build.shoulder]
  const reach = ([out, down]: Point): Point => [
    shoulder[0] + side * out,
    shoulder[1] + down * (down > 8 || build.armLength < 1 ? build.armLength : 1),
  ]
  return {
    shoulder,
    elbow: reach(pose.elbow),
    hand: reach(pose.hand),
    palm: pose.palm ?? 'fist',
    turn: pose.turn === undefined ? undefined : side * pose.turn,
  }
}

function legs(figure: Figure, shape: PoseShape): string {
  const { build, person, outfit } = figure
  if (outfit.legs.shoe === 'tail') return ''
  const tall = build.hip / builds.child.hip
  const apart = HIP_X * Math.sqrt(person.girth ?? 1)
  const standing = (side: number): LegPose => ({ foot: [side * (apart + 2), 0] })
  const [left, right] = shape.legs ?? [standing(-1), standing(1)]
  const hip = (side: number): Point => [
    side * apart + (shape.body?.x ?? 0),
    build.hip - 3 + (shape.body?.y ?? 0) * (shape.body?.y && shape.body.y > 8 ? tall : 1),
  ]
  const draw = ({ foot, knee, turn = 0, tucked }: LegPose, side: number) => {
    if (tucked) return oval(foot[0], -11, 14, 11.5, outfit.legs.length > 0.6 ? outfit.legs.colour : person.skin.light)
    const from = hip(side)
    const to: Point = [foot[0], foot[1] * tall]
    const bend: Point = knee ? [knee[0], knee[1] * tall] : [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2]
    const width = (outfit.legs.width ?? 19) * Math.sqrt(person.girth ?? 1)
    return drawLeg({ hip: from, knee: bend, foot: to, turn }, { ...outfit.legs, width }, person.skin, side)
  }
  return draw(left, -1) + draw(right, 1)
}

/** The whole picture, feet at 0,0. */
export function drawFigure(look: FigureLook): string {
  const figure = makeFigure(look)
  const { build, outfit, person } = figure
  const shape: PoseShape = poses[look.pose]
  const { body = {}, head = {}, fromBehind = false, grip = 'right' } = shape
  const [leftPose, rightPose = leftPose] = shape.arms
  const arms = [
    { pose: leftPose, side: -1, name: 'left' },
    { pose: rightPose, side: 1, name: 'right' },
  ].map(one => ({ ...one, shape: armShape(figure, one.pose, one.side) }))
  const [leftHand, rightHand] = arms.map(one => one.shape.hand)

  const armsAt = (layer: ArmPose['layer']) =>
    arms
      .filter(({ pose }) => (pose.layer ?? 'back') === layer)
      .map(one =>
        drawArm(
          one.shape,
          outfit.sleeve,
          person.skin,
          look.hold && grip === one.name ? drawHeld(look.hold, one.shape.hand[0], one.shape.hand[1], 'hand') : '',
        ),
      )
      .join('')
  const heldByBoth =
    look.hold && grip === 'both'
      ? drawHeld(
          look.hold,
          (leftHand[0] + rightHand[0]) / 2,
          (leftHand[1] + rightHand[1]) / 2,
          look.pose === 'lift' ? 'overhead' : 'chest',
        )
      : ''

  const headAt: Point = [head.x ?? 0, build.head + (head.y ?? 0)]
  const placeHead = (svg: string) => put(svg, ...headAt, head.turn, ...build.headScale)
  const placeTorso = (svg: string) => put(svg, 0, build.hip, 0, ...torsoScale(figure))
  const tall = build.hip / builds.child.hip
  const lean = (svg: string) => {
    const y = (body.y ?? 0) * ((body.y ?? 0) > 8 ? tall : 1)
    return put(put(svg, 0, -build.hip), body.x ?? 0, build.hip + y, body.turn)
  }

  const backmost = wornAt(figure, 'behind') ? put(wornAt(figure, 'behind'), 0, build.shoulder + 45) : ''
  const behind =
    backmost +
    placeTorso(outfit.cape && !fromBehind ? cape(outfit.cape) : '') +
    (fromBehind ? '' : placeHead(drawHeadBack(figure)))
  const upper = [
    placeTorso(drawTorso(figure, fromBehind)),
    shape.desk ? desk() : '',
    heldByBoth,
    armsAt('front'),
    outfit.cape && fromBehind ? placeTorso(cape(outfit.cape)) : '',
    placeHead(fromBehind ? drawHeadFromBehind(figure) : drawHead(figure)),
    armsAt('top'),
  ].join('')
  const whole = lean(behind + armsAt('back')) + legs(figure, shape) + lean(upper)

  const spots: Spots = { head: headAt, hand: rightHand, otherHand: leftHand }
  const marks = effects[look.pose]
  const [x, width] = shape.shadow ?? [0, 37]
  const ground = width ? shadow(x, width * (person.girth ?? 1)) : ''
  if (shape.flat)
    return (
      ground +
      put(put(whole, 0, -build.hip), shape.flat.hip[0], shape.flat.hip[1], shape.flat.turn) +
      (marks?.({ ...spots, head: [-30, -55] }) ?? '')
    )
  if (shape.sunk !== undefined) return sunk(figure, whole, shape.sunk, look.pose) + (marks?.(spots) ?? '')
  return (
    ground +
    put(whole + (look.pose === 'run' ? '' : (marks?.(spots) ?? '')), 0, -(shape.lift ?? 0)) +
    (look.pose === 'run' ? marks(spots) : '')
  )
}

/** Only what rises above the edge at 0 can be seen. */
function sunk({ build, person }: Figure, whole: string, height: number, pose: Pose): string {
  const cut = `<clipPath id="edge"><rect x="-200" y="-400" width="400" height="400"/></clipPath><g clip-path="url(#edge)">${put(whole, 0, -height - build.head)}</g>`
  if (pose !== 'peek') return cut
  const { light, dark } = person.skin
  return (
    cut +
    [-1, 1]
      .map(side => `<ellipse cx="${side * 62}" cy="-3" rx="12" ry="9" fill="${light}" stroke="${dark}" stroke-width="1.5"/>`)
      .join('')
  )
}
