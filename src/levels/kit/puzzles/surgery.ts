/** A vegetable is operated on: cut it open along the line, take out what is inside, zip it up again. No answer is wrong. */
import type { Art } from '../../../art/index.ts'
import { area, box, drawing, pic, picture } from '../../../art/scene.ts'
import type { Scene, Spec } from '../../../engine/index.ts'
import { generatedLevel, type LevelTexts } from '../file.ts'
import { FinishFlag } from '../presets/finishFlag.ts'
import { guideHand, shelf } from '../scene/places.ts'
import { points } from '../scene/points.ts'
import type { Finger } from '../test/finger.ts'
import { CUT } from './opening.ts'
import { Operation, type OperationNodes, tipOf } from './operation.ts'

export interface Surgery extends LevelTexts {
  title: string
  /** What stands around, left of the patient. `friend` shows a second look once all is well. */
  scene: Scene & { friend: Spec; says: Spec }
  patient: Art
  /** Colour of the patient's inside. */
  flesh: string
  /** What is taken out, around the middle of the cut. */
  things: readonly Spec[]
  tool: Art
  /** Where the things that were taken out are laid; without it the tool swallows them. */
  bed?: Art
  thanks: string
}

const { x: X, top: TOP, bottom: BOTTOM, middle: MIDDLE } = CUT
const dashes = Array.from({ length: 9 }, (_, i) => TOP - 15 - i * 24)
const zip = { kind: 'shapes', shapes: [{ box: [-13, -5, 26, 10], round: 4, fill: '#ffc93c' }] } as const

export function surgery(id: number, { title, scene, patient, flesh, things, tool, bed, thanks, ...texts }: Surgery) {
  return generatedLevel<OperationNodes, FinishFlag>(
    id,
    FinishFlag,
    {
      ...texts,
      title,
      nodes: {
        ...scene,
        patient: pic(patient, X, -105, 480),
        face: pic('patient-face-sad', X, 25, 150, {
          frames: [picture('patient-face-giggling', 150), picture('patient-face-happy', 150)],
        }),
        inside: area(X, MIDDLE, 2 * CUT.width, CUT.length, {
          hidden: true,
          children: { '#flesh': box(0, 0, 2 * CUT.width, CUT.length, { fill: flesh }), things },
        }),
        line: dashes.map(y => box(X, y, 8, 16, { fill: '#ffffff', round: 4, frames: [zip] })),
        arrow: drawing([{ outline: points('-17,10 17,10 0,-16'), fill: '#ffffff' }], X + 45, TOP - 30, [34, 26]),
        ...(bed ? { bed: pic(bed, 255, -365, 170, { z: 2 }) } : {}),
        '#shelf': shelf(-245, 5, 170),
        knife: pic('scissors', -245, 70, 130),
        tool: pic(tool, 270, -130, 210, { hidden: true, z: 1 }),
        marker: pic('zip-pull', X, BOTTOM, 84, { hidden: true }),
        hand: guideHand(X + 50, BOTTOM - 20, 100, { hidden: true }),
        heart: pic('red-heart', X, -100, 90, { hidden: true }),
      },
      solve,
      fail: 'none',
    },
    (l, n) => new Operation(l, n).start(thanks),
  )
}

function solve(f: Finger, n: OperationNodes) {
  f.wait(1)
  for (let i = 0; i < 3 && n.knife.active; i++) {
    const tip = tipOf(n.knife)
    f.drag(n.knife, [X, TOP + 20 + tip], [X, BOTTOM - 20 + tip])
    f.wait(1)
  }
  for (const thing of n.things) {
    if (thing.parent === n.inside) f.drag(n.tool, [X + thing.x, MIDDLE + thing.y + tipOf(n.tool)])
    f.wait(0.2)
  }
  if (n.bed && n.tool.active) f.drag(n.tool, [n.bed.x, n.bed.y + tipOf(n.tool)])
  f.wait(1.5)
  if (n.marker.active) f.swipe(n.marker, 0, CUT.length + 30)
}
