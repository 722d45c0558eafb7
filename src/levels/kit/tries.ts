/** One try costs one heart, whatever it sets off: several fingers, layers under one finger, hasty taps. */
import type { Node } from '../../engine/index.ts'

export class Tries {
  private down = new Set<number>()
  /** They were down when a heart was taken; what else they do until they are lifted belongs to the same try. */
  private paid = new Set<number>()
  /** The finger that is being heard. */
  private heard: number | null = null
  private marked = -Infinity

  constructor(private root: Node) {
    root.on('start', ({ id }) => void (this.down.add(id) && this.paid.delete(id)), 'capture')
    root.on('up', ({ id }) => void this.down.delete(id), 'capture')
    for (const hear of ['start', 'move', 'up'] as const) root.on(hear, ({ id }) => void (this.heard = id), 'capture')
    root.attach({ update: () => void (this.heard = null) })
  }

  /** Whether a wrong answer given now costs a heart; its mark shows for so long. */
  costs(seconds: number) {
    const now = this.root.stage?.now ?? 0
    const isSameTry = now < this.marked - 1e-6 || (this.heard !== null && this.paid.has(this.heard))
    if (isSameTry) return false
    this.marked = now + seconds
    this.paid = new Set(this.down)
    if (this.heard !== null) this.paid.add(this.heard)
    return true
  }
}
