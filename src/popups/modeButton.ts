/** The button that opens the choice of special modes. Apart from that popup, since the first download has the button alone. */
import { pic } from '../art/scene.ts'
import { button } from '../art/ui/index.ts'

export const modeButton = (x: number, y: number) =>
  button('往期回顾', x, y, {
    colour: 'ribbon',
    width: 260,
    height: 132,
    size: 36,
    shift: [0, -32],
    children: { '#envelope': pic('red-envelope', -30, 24, 64, { angle: -6 }), '#cap': pic('graduation-cap', 36, 24, 66) },
  })
