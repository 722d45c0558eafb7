/** Puts a stage on the page: canvas, touches and the main loop. */
import type { WebGLRenderer } from 'pixi.js'
import { environment, type Surface } from '../environment.ts'
import type { Box, Vec } from '../geometry.ts'
import { STEP, type Stage, WIDTH } from '../stage.ts'
import type { Phase } from '../touch.ts'
import { textFields } from '../ui/textFields.ts'
import { DisplayTree } from './displayTree.ts'
import { screen } from './drawing.ts'
import { fitStage } from './fitStage.ts'
import { FrameSteps } from './frameSteps.ts'
import { Letterbox } from './letterbox.ts'
import { startRenderer } from './renderer.ts'
import { takeSnapshot, takeSnapshotOf } from './takeSnapshot.ts'
import { drawPictures } from './textures.ts'

/** Device pixels in one pixel of the page, at most. */
const MAX_DENSITY = 3
/** Pixels across the stage, at most. */
const MAX_WIDTH = 1500
/** Pixels of the whole canvas with its letterbox, at most. */
const MAX_AREA = 8_000_000

/** Seconds until a silent finger no longer holds the canvas: some phones never report that one was lifted. */
const FORGOTTEN = 10

export interface ViewOptions {
  parent?: HTMLElement
  /** Colour of the canvas where the scene draws nothing. */
  background?: string
}

export class GameView {
  readonly display = new DisplayTree()
  /** Tests stop the loop and advance the clock by hand. */
  paused = false
  renderer!: WebGLRenderer
  private letterbox = new Letterbox()
  private frameSteps = new FrameSteps()
  private lastFrame = 0
  private isHidden = false
  private isStopped = false
  private mustFit = false

  constructor(
    readonly stage: Stage,
    private surface: Surface,
    private background: string,
  ) {}

  async start() {
    const { stage, surface } = this
    this.renderer = await startRenderer(surface.canvas, this.background)
    drawPictures(this.renderer)
    surface.canvas.addEventListener('webglcontextrestored', this.restore)
    surface.listen(this.fit, this.touch, point => this.hasHandCursor(this.toWorld(point)))
    this.fit()
    textFields.create = edit => environment.makeTextField(edit, this.onPage)
    stage.snapshot = (width, height) => takeSnapshot(this, { width, height })
    stage.snapshotOf = (node, width, height) => takeSnapshotOf(node, this, { width, height })
    stage.onScreen = this.onPage
    environment.watchPresence(this.followPresence)
    environment.nextFrame(this.frame)
  }

  stop() {
    this.isStopped = true
  }

  // Size

  /**
   * Fits the stage into the page: over its full width, or its full height with a letterbox at the sides if the page is wider.
   * Nothing moves away under a finger: the canvas keeps its size until all are lifted and the nodes have heard so.
   */
  private fit = () => {
    const timePasses = !this.paused && !this.stage.isFrozen
    this.stage.cancelTouches(FORGOTTEN)
    this.mustFit = this.stage.isTouched || (timePasses && this.stage.hasPendingTouches)
    const room = this.surface.availableArea()
    if (!room || this.mustFit) return
    const { width, height, above } = fitStage(room)
    const canvas = { width: (this.surface.place(width) / width) * WIDTH, height: height + above }
    screen.pixelRatio = Math.min(
      Math.min(width * Math.min(this.surface.density, MAX_DENSITY), MAX_WIDTH) / WIDTH,
      Math.sqrt(MAX_AREA / (canvas.width * canvas.height)),
    )
    this.resizeCanvas(canvas)
    if (height !== this.stage.height) this.stage.resize(height)
    this.draw(0)
  }

  /** In units of the stage. */
  private resizeCanvas({ width, height }: { width: number; height: number }) {
    const { pixelRatio: ratio } = screen
    const border = Math.round(((width - WIDTH) * ratio) / 2)
    this.renderer.resize(Math.round(WIDTH * ratio) + 2 * border, Math.round(height * ratio), 1)
    this.letterbox.resize(border, this.renderer, this.background)
    this.display.root.scale.set(ratio)
    this.display.root.position.set(border, height * ratio)
    this.display.refresh()
    this.repaint()
  }

  /** Converts a world point to the page's pixels. */
  toPage({ x, y }: Vec): Vec {
    const { left, bottom, width } = this.surface.stageBox()
    return { x: left + (x * width) / WIDTH, y: bottom - (y * width) / WIDTH }
  }

  toWorld({ x, y }: Vec): Vec {
    const { left, bottom, width } = this.surface.stageBox()
    return { x: ((x - left) * WIDTH) / width, y: ((bottom - y) * WIDTH) / width }
  }

  private onPage = ({ x, y, width, height }: Box): Box => {
    const [from, to] = [this.toPage({ x, y: y + height }), this.toPage({ x: x + width, y })]
    return { ...from, width: to.x - from.x, height: to.y - from.y }
  }

  // Touches

  private touch = (phase: Phase, finger: number, onPage: Vec, now: number) => {
    const point = this.toWorld(onPage)
    if (phase !== 'start' || this.accepts(point)) this.stage.touch(phase, finger, point.x, point.y, now / 1000)
  }

  /** In the letterbox touches reach only buttons that are drawn there. */
  private accepts(point: Vec) {
    if (point.x >= 0 && point.x <= WIDTH) return true
    const node = this.stage.hit(point)
    return !!node?.button && node.look?.kind === 'shapes' && node.look.letterbox !== undefined
  }

  /** Whether the mouse cursor becomes a hand at this point. */
  private hasHandCursor(point: Vec) {
    for (let node = this.stage.hit(point); node; node = node.parent)
      if (node.button) return !!node.button.handCursor && node.canClick
    return false
  }

  // Frames

  private frame = (now: number) => {
    if (this.isStopped) return
    environment.nextFrame(this.frame)
    // Some hosts go on running frames while the game is hidden.
    if (this.isHidden) return
    if (this.mustFit) this.fit()
    const passed = this.lastFrame === 0 ? STEP : (now - this.lastFrame) / 1000
    this.lastFrame = now
    if (!this.paused) this.advance(passed)
  }

  private advance(passed: number) {
    const steps = this.frameSteps.take(passed)
    const begun = performance.now()
    for (let left = steps; left > 0; left--) this.stage.step(left)
    this.frameSteps.adapt(passed, (performance.now() - begun) / 1000)
    if (steps > 0) this.draw(this.stage.isFrozen ? 0 : steps * STEP)
  }

  /** A scene at rest is not painted again: the canvas keeps its picture, and the phone stays cool. */
  draw(seconds: number) {
    this.display.update(this.stage.top, seconds)
    if (!this.display.changed) return
    this.display.changed = false
    this.renderer.render({ container: this.display.root })
    this.letterbox.draw(this.renderer, this.display.root)
  }

  /** Paints the next frame even if nothing has moved: the canvas may have lost its picture. */
  repaint = () => {
    this.display.changed = true
  }

  private followPresence = (isThere: boolean) => {
    this.isHidden = !isThere
    if (this.isHidden) this.stage.cancelTouches()
    this.lastFrame = 0
    this.repaint()
  }

  private restore = () => {
    for (const takeAnew of this.stage.onSnapshotsLost) this.stage.guard(this.stage.top, takeAnew)
    this.repaint()
  }
}

export async function startView(stage: Stage, { parent, background = '#92d4f3' }: ViewOptions = {}): Promise<GameView> {
  const view = new GameView(stage, environment.openSurface(parent), background)
  await view.start()
  return view
}
