/** Puts a stage on the page: canvas, fingers and the loop. */
import type { WebGLRenderer } from 'pixi.js'
import { STEP, type Stage, WIDTH } from '../stage.ts'
import { screen } from './drawing.ts'
import { listenToFingers } from './fingers.ts'
import { Mirror } from './mirror.ts'
import { drawPictures, startRenderer } from './renderer.ts'

const LOWEST = 1334
/** After a hiccup the game goes on where it was, and does not run after the lost time. */
const MOST_STEPS = 4
const SHARPEST = 3
const WIDEST = 1500

export interface ViewOptions {
  parent?: HTMLElement
  /** The page was hidden (the clock stands still) or is back. */
  onPause?: (paused: boolean) => void
  /** The stage has another height. */
  onResize?: () => void
}

export class GameView {
  readonly canvas = document.createElement('canvas')
  readonly mirror = new Mirror()
  /** Tests stop the loop and advance the clock by hand. */
  paused = false
  private renderer!: WebGLRenderer
  private last = 0
  private owed = 0
  private request = 0

  constructor(
    readonly stage: Stage,
    private options: ViewOptions,
  ) {}

  async start() {
    const { parent = document.body } = this.options
    Object.assign(this.canvas.style, { display: 'block', touchAction: 'none', userSelect: 'none', webkitUserSelect: 'none' })
    this.renderer = await startRenderer(this.canvas)
    drawPictures()
    parent.append(this.canvas)
    this.fit()
    new ResizeObserver(() => this.fit()).observe(parent)
    listenToFingers(this.canvas, this.stage)
    document.addEventListener('visibilitychange', () => this.pause(document.hidden))
    this.request = requestAnimationFrame(this.frame)
  }

  /** As wide as the parent, or as high as it where that is wider than the stage. */
  private fit() {
    const { clientWidth, clientHeight } = this.canvas.parentElement!
    if (clientWidth === 0 || clientHeight === 0) return
    const width = Math.min(clientWidth, (clientHeight * WIDTH) / LOWEST)
    const height = Math.max(LOWEST, Math.floor((clientHeight / width) * WIDTH))
    screen.ratio = Math.min(width * Math.min(devicePixelRatio, SHARPEST), WIDEST) / WIDTH
    Object.assign(this.canvas.style, { width: `${width}px`, height: `${(height / WIDTH) * width}px`, margin: '0 auto' })
    this.renderer.resize(Math.round(WIDTH * screen.ratio), Math.round(height * screen.ratio), 1)
    this.mirror.root.scale.set(screen.ratio)
    this.mirror.root.y = height * screen.ratio
    this.mirror.refresh()
    if (height !== this.stage.height) {
      this.stage.resize(height)
      this.options.onResize?.()
    }
    this.draw(0)
  }

  private pause(hidden: boolean) {
    this.last = 0
    this.options.onPause?.(hidden)
  }

  private frame = (now: number) => {
    this.request = requestAnimationFrame(this.frame)
    const passed = this.last === 0 ? STEP : (now - this.last) / 1000
    this.last = now
    if (this.paused) return
    this.owed = Math.min(this.owed + passed, MOST_STEPS * STEP)
    for (; this.owed > STEP * 0.5; this.owed -= STEP) this.stage.step()
    this.draw(Math.min(passed, MOST_STEPS * STEP))
  }

  draw(seconds: number) {
    this.mirror.draw(this.stage.top, seconds)
    this.renderer.render({ container: this.mirror.root })
  }

  stop() {
    cancelAnimationFrame(this.request)
  }
}

export async function startView(stage: Stage, options: ViewOptions = {}): Promise<GameView> {
  const view = new GameView(stage, options)
  await view.start()
  return view
}
