import type { Stage } from '../engine/index.ts'

/** Taller than 16:9 by a good bit. */
export const isIphoneX = ({ width, height }: Stage) => height / width - 16 / 9 > 0.1
