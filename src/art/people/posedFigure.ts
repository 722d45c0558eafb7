/** Draws a person in a pose, from back to front. */

import { oval, type Point, put, tidy } from '../svg.ts'
import { type ArmShape, drawArm, drawLeg, shadow } from './body.ts'
import { type Build, builds } from './builds.ts'
import { desk, effects } from './effects.ts'
import { drawCape, drawHead, drawHeadBack, drawHeadFromBehind, drawTorso, type Figure, torsoScale, wornAt } from './figure.ts'
import { drawHeld } from './held.ts'
import type { Pose } from './names.ts'
import { type ArmPose, type LegPose, type PoseShape, poses } from './poses.ts'

/**
 * Distance of each hip from the middle at girth 1. The jointed figures repeat this number for
 * their leg joints, so both must change together.
 */
const HIP_X = 11
/** Lowering the body by more than this means to sit or kneel. */
const SITTING = 8

/**
 * Turns offsets from the shoulder into places in the picture. With side -1 for the left and 1 for
 * the right, one pose serves both arms.
 */
export function armShape({ build, person }: Figure, pose: ArmPose, side: number): ArmShape {
  const shoulder: Point = [side * (build.halfWidth * (person.girth ?? 1) - 4), build.shoulder]
  const reach = ([out, down]: Point): Point => {
    // Long arms are stretched only where they hang, short ones are shortened everywhere. At arm
    // length 1.2 a hand 32 down comes to 38.4, but one at -84 stays there; at 0.8 it comes to
    // -67.2.
    const hangs = down > 8 || build.armLength < 1
    return [shoulder[0] + side * out, shoulder[1] + down * (hangs ? build.armLength : 1)]
  }
  const { elbow, hand, palm = 'fist', turn } = pose
  return { shoulder, elbow: reach(elbow), hand: reach(hand), palm, turn: turn && side * turn }
}

const legLength = (build: Build) => build.hip / builds.child.hip

/** How far the body comes down. Sitting poses measure it in lengths of the leg. */
function lowering(build: Build, { body }: PoseShape): number {
  // At leg length 1.5, sitting with 20 lowers the body by 30, while the 3 of a fighting stance
  // stays 3.
  const y = body?.y ?? 0
  return y > SITTING ? y * legLength(build) : y
}

/**
 * Sets the foot 2 further out than the hip. The square root makes stout people stand wider, but
 * less than their girth grows: 1.44 gives 11 * 1.2 + 2 = 15.2.
 */
export function standingLeg({ person }: Figure, side: number): LegPose {
  return { foot: [side * (HIP_X * Math.sqrt(person.girth ?? 1) + 2), 0] }
}

/**
 * `lowered` brings down only the hip, so the feet keep their place on the ground when the body
 * sinks.
 */
export function drawPosedLeg(figure: Figure, pose: LegPose, side: number, lowered = 0): string {
  const { build, person, outfit } = figure
  const { foot, knee, turn = 0, tucked } = pose
  if (outfit.legs.shoe === 'tail') return ''
  // A tucked leg ignores `knee` and `lowered`. Legwear longer than 0.6 covers the knee; otherwise
  // it shows skin.
  if (tucked) return oval(foot[0], -11, 14, 11.5, outfit.legs.length > 0.6 ? outfit.legs.colour : person.skin.light)
  const long = legLength(build)
  const widthScale = Math.sqrt(person.girth ?? 1)
  const hip: Point = [side * HIP_X * widthScale, build.hip - 3 + lowered]
  // Only heights grow with the leg, so a foot at -44, -30 goes to -44, -45 at leg length 1.5.
  const end: Point = [foot[0], foot[1] * long]
  // Without a knee the leg is straight, bending at the middle between hip and foot.
  const bend: Point = knee ? [knee[0], knee[1] * long] : [(hip[0] + end[0]) / 2, (hip[1] + end[1]) / 2]
  return drawLeg(
    { hip, knee: bend, foot: end, turn },
    { ...outfit.legs, width: (outfit.legs.width ?? 19) * widthScale },
    person.skin,
    side,
  )
}

interface Arm {
  pose: ArmPose
  shape: ArmShape
  /** The thing in this hand. */
  held: string
}

/**
 * With the grip 'both' neither hand's name matches, so both stay empty here and heldByBoth draws
 * the thing once.
 */
function makeArms(figure: Figure, { arms: [left, right = left], grip = 'right' }: PoseShape, hold?: string): [Arm, Arm] {
  const make = (pose: ArmPose, side: number, name: string): Arm => {
    const shape = armShape(figure, pose, side)
    return { pose, shape, held: hold && grip === name ? drawHeld(hold, shape.hand, 'hand') : '' }
  }
  return [make(left, -1, 'left'), make(right, 1, 'right')]
}

function heldByBoth([left, right]: [Arm, Arm], pose: Pose, hold: string): string {
  const middle: Point = [(left.shape.hand[0] + right.shape.hand[0]) / 2, (left.shape.hand[1] + right.shape.hand[1]) / 2]
  // `lies` is a place in the picture, not an offset from a shoulder. It keeps a book down while
  // the hands are up.
  const { lies = middle }: PoseShape = poses[pose]
  return drawHeld(hold, lies, pose === 'lift' ? 'overhead' : 'chest')
}

/** The body without its shadow and the marks around it, feet at 0,0. */
function drawBody(figure: Figure, pose: Pose, arms: [Arm, Arm], hold?: string): string {
  const { build, outfit, person } = figure
  const shape: PoseShape = poses[pose]
  const { body = {}, head = {}, fromBehind = false, legs = [standingLeg(figure, -1), standingLeg(figure, 1)] } = shape
  const lowered = lowering(build, shape)
  // How far the ground is below the hip, in the torso's own scaled units. A hip at -50 lowered by
  // 20, with a scale of 1.25, gives 30 / 1.25 = 24.
  const ground = tidy((-build.hip - lowered) / torsoScale(figure)[1])

  const atHead = (svg: string) => put(svg, head.x ?? 0, build.head + (head.y ?? 0), { turn: head.turn, scale: build.headScale })
  const atTorso = (svg: string) => put(svg, 0, build.hip, { scale: torsoScale(figure) })
  // The hip is brought to 0,0 before the turn and put back after it, so the body leans from the
  // hip.
  const lean = (...svg: string[]) => put(put(svg.join(''), 0, -build.hip), body.x ?? 0, build.hip + lowered, { turn: body.turn })
  const armsAt = (layer: ArmPose['layer']) =>
    arms
      .filter(arm => (arm.pose.layer ?? 'back') === layer)
      .map(arm => drawArm(arm.shape, outfit.sleeve, person.skin, arm.held))
      .join('')
  const cape = outfit.cape ? atTorso(drawCape(outfit.cape, ground)) : ''

  // Later drawings cover earlier ones. The legs stand between two leaning groups because they must
  // not lean along. From behind, cape and head move to the second group, over the torso.
  return [
    lean(
      put(wornAt(figure, 'behind'), 0, build.shoulder + 45),
      fromBehind ? '' : cape + atHead(drawHeadBack(figure)),
      armsAt('back'),
    ),
    drawPosedLeg(figure, legs[0], -1, lowered),
    drawPosedLeg(figure, legs[1], 1, lowered),
    lean(
      atTorso(drawTorso(figure, fromBehind, ground)),
      shape.desk ? desk() : '',
      hold && shape.grip === 'both' ? heldByBoth(arms, pose, hold) : '',
      armsAt('front'),
      fromBehind ? cape + atHead(drawHeadFromBehind(figure)) : atHead(drawHead(figure)),
      armsAt('top'),
    ),
  ].join('')
}

export interface DrawOptions {
  /** The name of a thing in the hands, or SVG text. */
  hold?: string
  /** In deep water or in the air: casts no shadow on the ground. */
  floats?: boolean
}

/** The whole picture, feet at 0,0. */
export function drawFigure(figure: Figure, pose: Pose, { hold, floats }: DrawOptions = {}): string {
  const { build, person } = figure
  const { head = {}, shadow: [x, width] = [0, 37], flat, sunk, lift = 0 }: PoseShape = poses[pose]
  const arms = makeArms(figure, poses[pose], hold)
  const body = drawBody(figure, pose, arms, hold)
  // The marks are drawn outside the moved body, so the lift has to be taken off their places here.
  const marks = effects[pose]?.({
    head: flat ? [-30, -55] : [head.x ?? 0, build.head + (head.y ?? 0) - lift],
    hand: [arms[1].shape.hand[0], arms[1].shape.hand[1] - lift],
    holds: arms[1].held !== '',
    isAsleep: figure.face === 'asleep' || figure.face === 'sleepy',
    otherHand: [arms[0].shape.hand[0], arms[0].shape.hand[1] - lift],
  })
  // Returns early: a sunken figure gets no shadow, and its `flat` and `lift` have no effect.
  if (sunk !== undefined) return riseAbove(figure, body, sunk, pose === 'peek') + (marks ?? '')
  const placed = flat ? put(put(body, 0, -build.hip), flat.hip[0], flat.hip[1], { turn: flat.turn }) : put(body, 0, -lift)
  return (width && !floats ? shadow(x, width * (person.girth ?? 1)) : '') + placed + (marks ?? '')
}

/** Cuts the body off at the height 0, as water or a wall does; the hands may hold on to that edge. */
function riseAbove({ build, person }: Figure, body: string, height: number, holdsOn: boolean): string {
  const { light, dark } = person.skin
  const edge = '<clipPath id="edge"><rect x="-200" y="-400" width="400" height="400"/></clipPath>'
  const hand = (side: number) =>
    `<ellipse cx="${side * 62}" cy="-3" rx="12" ry="9" fill="${light}" stroke="${dark}" stroke-width="1.5"/>`
  // Puts the middle of the head at -height: with 58, the head is 58 above the edge. The clip is on
  // the outer group, so it stays at 0 while the body moves. The holding hands come after it and
  // are not cut.
  return `${edge}<g clip-path="url(#edge)">${put(body, 0, -height - build.head)}</g>${holdsOn ? hand(-1) + hand(1) : ''}`
}
