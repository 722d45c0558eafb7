import type { Stage } from '../engine/index.ts'

/** Whether the screen is clearly taller than 16:9. */
export const isIphoneX = ({ width, height }: Stage) => height / width - 16 / 9 > 0.1
