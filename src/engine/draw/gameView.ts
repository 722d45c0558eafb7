/** Puts a stage on the page: canvas, touches and the main loop. */
import type { WebGLRenderer } from 'pixi.js'
import { environment, type Surface } from '../environment.ts'
import type { Box, Vec } from '../geometry.ts'
import { STEP, type Stage, WIDTH } from '../stage.ts'
import { textFields } from '../ui/textFields.ts'
import { DisplayTree } from './displayTree.ts'
import { screen } from './drawing.ts'
import { fitStage } from './fitStage.ts'
import { Letterbox } from './letterbox.ts'
import { startRenderer } from './renderer.ts'
import { takeSnapshot } from './snapshot.ts'
import { takePhoto } from './takeSnapshot.ts'
import { drawPictures } from './textures.ts'

/**
 * Steps of the clock in one frame, at most. After a single long frame the game does not make up for the lost time; on a phone
 * that is always slow it does, to keep its speed.
 */
const [AFTER_HICCUP, WHERE_SLOW] = [4, 10]
const SHARPEST = 3
const MOST_PIXELS = 1500
/** The most pixels that the whole canvas may have, with the letterbox at the sides of the stage. */
const MOST_AREA = 8_000_000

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
  private last = 0
  private owed = 0
  private most = AFTER_HICCUP
  private isHidden = false
  private isStopped = false
  private mustFit = false

  constructor(
    readonly stage: Stage,
    private surface: Surface,
    private background: string,
  ) {}

  async start() {
    const { canvas } = this.surface
    this.renderer = await startRenderer(canvas, this.background)
    drawPictures(this.renderer)
    canvas.addEventListener('webglcontextrestored', this.restore)
    this.surface.listen(
      this.fit,
      (phase, finger, at, now) => {
        const point = this.toWorld(at)
        if (phase !== 'start' || this.takes(point)) this.stage.touch(phase, finger, point.x, point.y, now / 1000)
      },
      at => this.invites(this.toWorld(at)),
    )
    this.fit()
    textFields.lay = edit => environment.makeTextField(edit, this.onPage)
    this.stage.snapshot = (width, height) => takeSnapshot(this, width, height)
    this.stage.snapshotOf = (of, width, height) => takePhoto(this, of, width, height)
    this.stage.onScreen = this.onPage
    environment.watchPresence(this.hide)
    environment.nextFrame(this.frame)
  }

  /**
   * Fits the stage into the page: over its full width, or its full height with a letterbox at the sides if the page is wider.
   * Nothing moves away under a finger: the canvas keeps its size until all are lifted and the nodes have heard so.
   */
  private fit = () => {
    const timePasses = !this.paused && !this.stage.isFrozen
    this.stage.cancelTouches(FORGOTTEN)
    this.mustFit = this.stage.isTouched || (timePasses && this.stage.isBehind)
    const room = this.surface.room()
    if (!room || this.mustFit) return
    const { width, height, above } = fitStage(room)
    const whole = height + above
    const beside = this.surface.place(width) / width - 1
    screen.ratio = Math.min(
      Math.min(width * Math.min(this.surface.density, SHARPEST), MOST_PIXELS) / WIDTH,
      Math.sqrt(MOST_AREA / ((1 + beside) * WIDTH * whole)),
    )
    const border = Math.round((beside * WIDTH * screen.ratio) / 2)
    this.renderer.resize(Math.round(WIDTH * screen.ratio) + 2 * border, Math.round(whole * screen.ratio), 1)
    this.letterbox.resize(border, this.renderer, this.background)
    this.display.root.scale.set(screen.ratio)
    this.display.root.x = border
    this.display.root.y = whole * screen.ratio
    this.display.refresh()
    this.repaint()
    if (height !== this.stage.height) this.stage.resize(height)
    this.draw(0)
  }

  /** Converts a world point to the page's pixels. */
  toPage({ x, y }: Vec): Vec {
    const { left, bottom, width } = this.surface.stageBox()
    return { x: left + (x * width) / WIDTH, y: bottom - (y * width) / WIDTH }
  }

  toWorld = ({ x, y }: Vec): Vec => {
    const { left, bottom, width } = this.surface.stageBox()
    return { x: ((x - left) * WIDTH) / width, y: ((bottom - y) * WIDTH) / width }
  }

  /** Beside the stage touches reach only buttons that are drawn there. */
  private takes(point: Vec) {
    if (point.x >= 0 && point.x <= WIDTH) return true
    const node = this.stage.hit(point)
    return !!node?.button && node.look?.kind === 'shapes' && node.look.letterbox !== undefined
  }

  /** Whether the mouse cursor becomes a hand at this point. */
  private invites(point: Vec) {
    for (let node = this.stage.hit(point); node; node = node.parent) if (node.button) return !!node.button.invites && node.clicks
    return false
  }

  private onPage = ({ x, y, width, height }: Box): Box => {
    const [from, to] = [this.toPage({ x, y: y + height }), this.toPage({ x: x + width, y })]
    return { ...from, width: to.x - from.x, height: to.y - from.y }
  }

  /** Some hosts go on running frames while the game is hidden: these are skipped. */
  private hide = (isThere: boolean) => {
    this.isHidden = !isThere
    if (this.isHidden) this.stage.cancelTouches()
    this.last = 0
    this.repaint()
  }

  private frame = (now: number) => {
    if (this.isStopped) return
    environment.nextFrame(this.frame)
    if (this.isHidden) return
    if (this.mustFit) this.fit()
    const passed = this.last === 0 ? STEP : (now - this.last) / 1000
    this.last = now
    if (this.paused) return
    this.owed = Math.min(this.owed + passed, this.most * STEP)
    // A frame that comes a little early still gets its step: so a display of 60 Hz shows every step once.
    const steps = Math.round(this.owed / STEP)
    const begun = performance.now()
    for (let left = steps; left > 0; left--) this.stage.step(left)
    this.owed -= steps * STEP
    // If the steps themselves are slow, more of them to catch up would only make it worse.
    const isDear = performance.now() - begun > (passed * 1000) / 2
    this.most = isDear ? AFTER_HICCUP : Math.min(WHERE_SLOW, Math.max(AFTER_HICCUP, Math.round((2 * passed) / STEP)))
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

  private restore = () => {
    for (const takeAnew of this.stage.onSnapshotsLost) this.stage.guard(this.stage.top, takeAnew)
    this.repaint()
  }

  stop() {
    this.isStopped = true
  }
}

export async function startView(stage: Stage, { parent, background = '#92d4f3' }: ViewOptions = {}): Promise<GameView> {
  const surface = environment.openSurface(parent)
  const view = new GameView(stage, surface, background)
  try {
    await view.start()
  } catch (error) {
    surface.showError('这里暂时画不出游戏画面，换一个浏览器试试吧！')
    throw error
  }
  return view
}
