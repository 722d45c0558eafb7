/** Things that leave the picture sideways: the finger that pulls them cannot go further than the screen. */
import type { Vec } from '../../engine/index.ts'

const NEAR = 25

/** -1 when a touch is at the screen's left edge, 1 at the right, else 0. */
export const edgeAt = ({ x }: Vec) => (x < NEAR ? -1 : x > 750 - NEAR ? 1 : 0)
