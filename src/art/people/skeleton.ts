/** Skeletal animation: the jointed figures of pupils, teachers and the bully, ready for the engine. */
import type { Part, SkeletonData } from '../../engine/skeleton.ts'
import { useArt } from '../index.ts'
import { type BuildName, builds } from './builds.ts'
import { animation, type GestureName, gestures } from './gestures.ts'
import { type Face, type PartName, type PersonArt, type Pose, partArt, personBox, type Who } from './names.ts'

/**
 * Only heads and arms change their picture during an animation. Any name but 'head' is taken as an
 * arm, and any but 'armLeft' as the right one.
 */
function lookOf(part: string, look: string): PartName {
  if (part === 'head') return `head/${look as Face}`
  return `arm/${look as Pose}/${part === 'armLeft' ? 'left' : 'right'}`
}

/**
 * Places each joint relative to its parent. Builds measure downward from the feet, with heights
 * above them negative, while the figure counts upward; hence -hip, and hip - shoulder for an arm
 * on the body.
 */
function jointed(who: Who, buildName: BuildName, names: readonly GestureName[], girth = 1): SkeletonData {
  const { height, hip, neck, shoulder, halfWidth } = builds[buildName]
  const part = (name: string, look: PartName, options: Partial<Part>): Part => {
    const art = partArt(who, look)
    return { name, art, extent: personBox(art).extent, width: height, height, x: 0, y: 0, ...options }
  }
  // Must equal the foot of standingLeg, around which the leg is drawn: girth 1.25 gives about
  // 14.3.
  const foot = 11 * Math.sqrt(girth) + 2
  // The same shoulder as in armShape; if they differ, arms come off the body.
  const arm = halfWidth * girth - 4
  const parts: Part[] = [
    part('shadow', 'shadow', { z: -5 }),
    { name: 'root', x: 0, y: 0 },
    part('body', 'body', { parent: 'root', y: -hip }),
    part('legLeft', 'leg/left', { parent: 'root', x: -foot, y: -hip, z: -1 }),
    part('legRight', 'leg/right', { parent: 'root', x: foot, y: -hip, z: -1 }),
    part('armLeft', 'arm/stand/left', { parent: 'body', x: -arm, y: hip - shoulder, z: -2 }),
    part('armRight', 'arm/stand/right', { parent: 'body', x: arm, y: hip - shoulder, z: -2 }),
    part('head', 'head/smile', { parent: 'body', y: hip - neck, z: 2 }),
    part('hair', 'hair', { parent: 'head', z: -3 }),
  ]
  const art = (name: string, look: string) => partArt(who, lookOf(name, look))
  return { height, parts, animations: Object.fromEntries(names.map(name => [name, animation(gestures[name], art)])) }
}

export const pupilFigure = (who: Who): SkeletonData =>
  jointed(who, 'child', ['stand', 'yes', 'no', 'oops', 'jushou', 'jushou02', 'win'])
export const teacherFigure = (who: Who): SkeletonData => jointed(who, 'adult', ['x_stand', 'x_yes', 'x_no', 'win'])
/**
 * The girth is passed by hand, while the drawings read it from the person, so the two have to
 * agree.
 */
export const bullyFigure = (): SkeletonData => jointed('bully', 'child', ['idle', 'attack', 'attacked', 'die'], 1.25)

/** All pictures that a figure ever shows. */
export function artOfFigure({ parts, animations }: SkeletonData): PersonArt[] {
  // Tracks that only move a part have no pictures and add nothing.
  const changing = Object.values(animations).flatMap(({ tracks }) =>
    Object.values(tracks).flatMap(({ art = [] }) => art.map(key => key[1])),
  )
  // The set drops repeats; the root adds an undefined, filtered out below.
  const arts = new Set([...parts.map(part => part.art), ...changing])
  return [...arts].filter(art => art !== undefined) as PersonArt[]
}

/** Registers a figure's pictures for the build: so call this at import time. `size` is the figure's height. */
export function useFigure(figure: SkeletonData, size: number): SkeletonData {
  // Every part is registered at the full height of the figure, because its box is that large too.
  for (const art of artOfFigure(figure)) useArt(art, size)
  return figure
}
