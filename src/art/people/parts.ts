/** Parts of jointed figures, each drawn around its joint. */

import { put } from '../svg.ts'
import { drawArm, shadow } from './body.ts'
import { drawHead, drawHeadBack, drawTorso, type Figure, torsoScale } from './figure.ts'
import type { Pose } from './names.ts'
import { armShape, drawPosedLeg, standingLeg } from './posedFigure.ts'
import { type PoseShape, poses } from './poses.ts'

/**
 * Shifts a head drawing so that the neck, not the middle of the head, is at 0,0. Face and hair
 * share this shift, or they would come apart when the neck turns.
 */
const fromNeck = ({ build }: Figure, svg: string) => put(svg, 0, build.head - build.neck, { scale: build.headScale })

export const partDrawings: { readonly [part: string]: (figure: Figure, look: string, side: string) => string } = {
  head: figure => fromNeck(figure, drawHead(figure)),
  hair: figure => fromNeck(figure, drawHeadBack(figure)),
  body: figure => {
    const [scaleX, scaleY] = torsoScale(figure)
    // The torso is scaled as a whole, so the distance from hip to ground is divided by that scale
    // first.
    return put(drawTorso(figure, false, -figure.build.hip / scaleY), 0, 0, { scale: [scaleX, scaleY] })
  },
  arm: (figure, pose, side) => {
    const { arms }: PoseShape = poses[pose as Pose]
    // A pose with one arm gives it to both sides; the sign mirrors it.
    const shape = armShape(figure, (side === 'right' && arms[1]) || arms[0], side === 'right' ? 1 : -1)
    return put(drawArm(shape, figure.outfit.sleeve, figure.person.skin), -shape.shoulder[0], -shape.shoulder[1])
  },
  leg: (figure, side) => {
    const sign = side === 'right' ? 1 : -1
    const { foot } = standingLeg(figure, sign)
    // The joint is at hip height straight above the foot.
    return put(drawPosedLeg(figure, { foot }, sign), -foot[0], -figure.build.hip)
  },
  shadow: ({ person }) => shadow(0, 37 * (person.girth ?? 1)),
}
