/** The scene of a popup: a person looks over a panel with a ribbon, and a button closes it. */
import type { PersonLook, Who } from '../art/people/names.ts'
import { group, person } from '../art/scene.ts'
import { dim, panel, ribbon, roundButton } from '../art/ui/index.ts'

export interface Frame {
  title: string
  colour: string
  height: number
  who: Who
  look: PersonLook
  /** Other looks, for `#figure`.frame(1) and so on. */
  looks?: readonly PersonLook[]
  /** Grown-ups stand lower behind the panel. */
  adult?: boolean
}

const WIDTH = 620
/** The heights of the figures, and how far their feet are below the panel's upper edge. */
const FIGURE = { child: { size: 215, feet: 42 }, adult: { size: 242, feet: 72 } }

export function frame<const K>({ title, colour, height, who, look, looks = [], adult }: Frame, children: K) {
  const { size, feet } = FIGURE[adult ? 'adult' : 'child']
  const top = height / 2
  return {
    '#dim': dim(),
    nodeContent: group(0, -50, {
      children: {
        '#figure': person(who, look, 0, top - feet + size / 2, size, { frames: looks }),
        '#panel': panel({ width: WIDTH, height, children }),
        ribbon: ribbon(title, 0, top + 3, { width: 370, colour }),
        nodeClose: roundButton('close', WIDTH / 2 - 10, top - 10, { radius: 34 }),
      },
    }),
  }
}
