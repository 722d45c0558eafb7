/** Pictures one after the other: the node's frames, each for a while. */
import type { Component, Node } from './node.ts'

export class FrameAnimation implements Component {
  private time = 0
  private playing: { loops: boolean; then?: () => void } | null = null

  constructor(
    readonly node: Node,
    /** Of each picture. */
    public seconds = 0.1,
  ) {}

  /** From the first picture to the last, which stays. */
  play_once(then?: () => void) {
    this.begin({ loops: false, then })
  }

  /** Round and round. */
  play() {
    this.begin({ loops: true })
  }

  /** Keeps the picture of the moment. */
  stop() {
    this.playing = null
  }

  update(seconds: number) {
    if (!this.playing) return
    this.time += seconds
    const { frames } = this.node
    const { loops, then } = this.playing
    const index = Math.floor(this.time / this.seconds + 1e-6)
    if (index < frames.length || loops) this.node.frame(index % frames.length)
    else {
      this.playing = null
      then?.()
    }
  }

  copy(node: Node) {
    const copy = new FrameAnimation(node, this.seconds)
    if (this.playing?.loops) copy.play()
    return copy
  }

  private begin(playing: NonNullable<typeof this.playing>) {
    this.playing = playing
    this.time = 0
    this.node.frame(0)
  }
}

export const frameAnimation = (node: Node, seconds?: number) => node.attach(new FrameAnimation(node, seconds))
