/** Things that leave the picture: the finger that pulls them cannot go further than the screen. */
import type { Vec } from '../../engine/index.ts'
import { ROOM } from '../levelCard.ts'

const NEAR = 35

/** -1 when a touch is at the screen's left edge, 1 at the right, else 0. */
export const edgeAt = ({ x }: Vec) => (x < NEAR ? -1 : x > 750 - NEAR ? 1 : 0)

/** Whoever is to leave the picture may be pulled out over its upper or lower edge as well: the middle of the thing is there. */
export const overTopOrBottom = ({ y }: Vec) => y > ROOM.y + ROOM.height - NEAR || y < ROOM.y + NEAR
