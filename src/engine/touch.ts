/** Touch events, of a finger or the mouse. */
import type { Vec } from './geometry.ts'
import type { Node } from './node.ts'

export type Phase = 'start' | 'move' | 'end' | 'cancel'
/** `up` stands for both ends of a touch: lifted over the node (`end`) and elsewhere (`cancel`). */
export type TouchEventName = Phase | 'up'
/**
 * `capture`: hears first, before the node that owns the touch, even when that one stops the event.
 * `through`: hears the touch and leaves it to what lies beneath.
 */
export type ListenerMode = 'capture' | 'through'

export interface TouchListener {
  event: TouchEventName
  call: (touch: Touch) => void
  mode?: ListenerMode
}

export interface Touch extends Vec {
  phase: Phase
  id: number
  startX: number
  startY: number
  /** The farthest that the finger has been from where it came down. */
  maxDistance: number
  /** Movement since this finger's last event. */
  dx: number
  dy: number
  /** The node that owns the touch, and the one whose listener is running. */
  target: Node
  node: Node
  /** All fingers of this moment, this one included. */
  all: Touch[]
  /** No other node hears this event. */
  stop(): void
  /** Releases the button under the finger: it does not click any more. */
  unpress(): void
  /** Takes the touch away from its owner, who gets a `cancel`; all further events go to `by`. */
  claim(by: Node): void
}
