/** Puts a stage on the page: canvas, fingers and the loop. */
import type { WebGLRenderer } from 'pixi.js'
import type { Box, Vec } from '../geometry.ts'
import { STEP, type Stage, WIDTH } from '../stage.ts'
import { layTextFields } from '../ui/domField.ts'
import { screen } from './drawing.ts'
import { listenToFingers } from './fingers.ts'
import { Mirror } from './mirror.ts'
import { takePhoto } from './photo.ts'
import { startRenderer } from './renderer.ts'
import { takeSnapshot } from './shot.ts'
import { drawPictures } from './textures.ts'

const LOWEST = 1334
/** After a hiccup the game goes on where it was, and does not run after the lost time. */
const MOST_STEPS = 4
const SHARPEST = 3
const MOST_PIXELS = 1500

export interface ViewOptions {
  parent?: HTMLElement
  /** What shows where the scene has nothing. */
  background?: string
  /** The page was hidden (the clock stands still), or is back. */
  onPause?: (paused: boolean) => void
  /** The stage has another height. */
  onResize?: () => void
}

export class GameView {
  readonly canvas = document.createElement('canvas')
  readonly mirror = new Mirror()
  /** Tests stop the loop and advance the clock by hand. */
  paused = false
  renderer!: WebGLRenderer
  private last = 0
  private owed = 0
  private request = 0

  constructor(
    readonly stage: Stage,
    private options: ViewOptions,
  ) {}

  async start() {
    const { parent = document.body, background = '#92d4f3' } = this.options
    this.renderer = await startRenderer(this.canvas, background)
    drawPictures(this.renderer)
    parent.append(this.canvas)
    this.canvas.addEventListener('webglcontextrestored', this.repaint)
    this.fit()
    new ResizeObserver(() => this.fit()).observe(parent)
    listenToFingers(this)
    layTextFields(this.canvas, () => this.stage.height)
    // Keyboards leave only half of the page: the game waits until they are gone.
    addEventListener('focusout', () => requestAnimationFrame(() => this.fit()))
    this.stage.snapshot = (width, height) => takeSnapshot(this, width, height)
    this.stage.photo = (of, width, height) => takePhoto(this, of, width, height)
    this.stage.onScreen = this.onPage
    document.addEventListener('visibilitychange', () => this.hide(document.hidden))
    this.play()
  }

  /** As wide as the parent, or as high as it where that is wider than the stage. */
  private fit() {
    const { clientWidth, clientHeight } = this.canvas.parentElement!
    if (clientWidth === 0 || clientHeight === 0 || document.activeElement instanceof HTMLInputElement) return
    const width = Math.min(clientWidth, (clientHeight * WIDTH) / LOWEST)
    const height = Math.max(LOWEST, Math.round((clientHeight / width) * WIDTH))
    screen.ratio = Math.min(width * Math.min(devicePixelRatio, SHARPEST), MOST_PIXELS) / WIDTH
    Object.assign(this.canvas.style, { display: 'block', margin: '0 auto', width: `${width}px`, height: `${clientHeight}px` })
    this.renderer.resize(Math.round(WIDTH * screen.ratio), Math.round(height * screen.ratio), 1)
    this.mirror.root.scale.set(screen.ratio)
    this.mirror.root.y = height * screen.ratio
    this.mirror.refresh()
    this.repaint()
    if (height !== this.stage.height) {
      this.stage.resize(height)
      this.options.onResize?.()
    }
    this.draw(0)
  }

  /** From a world point to the page's pixels. */
  toPage({ x, y }: Vec): Vec {
    const { left, bottom, width } = this.canvas.getBoundingClientRect()
    return { x: left + (x * width) / WIDTH, y: bottom - (y * width) / WIDTH }
  }

  toWorld = ({ x, y }: Vec): Vec => {
    const { left, bottom, width } = this.canvas.getBoundingClientRect()
    return { x: ((x - left) * WIDTH) / width, y: ((bottom - y) * WIDTH) / width }
  }

  private onPage = ({ x, y, width, height }: Box): Box => {
    const [from, to] = [this.toPage({ x, y: y + height }), this.toPage({ x: x + width, y })]
    return { ...from, width: to.x - from.x, height: to.y - from.y }
  }

  private hide(hidden: boolean) {
    this.last = 0
    this.repaint()
    this.options.onPause?.(hidden)
  }

  private frame = (now: number) => {
    this.request = requestAnimationFrame(this.frame)
    const passed = this.last === 0 ? STEP : (now - this.last) / 1000
    this.last = now
    if (this.paused) return
    this.owed = Math.min(this.owed + passed, MOST_STEPS * STEP)
    // A frame that comes a little early still gets its step: so a display of 60 Hz shows every step once.
    const steps = Math.round(this.owed / STEP)
    for (let i = 0; i < steps; i++) this.stage.step()
    this.owed -= steps * STEP
    if (steps > 0) this.draw(this.stage.isHeld ? 0 : steps * STEP)
  }

  /** A scene at rest is not painted again: the canvas keeps its picture, and the phone stays cool. */
  draw(seconds: number) {
    this.mirror.draw(this.stage.top, seconds)
    if (!this.mirror.changed) return
    this.mirror.changed = false
    this.renderer.render({ container: this.mirror.root })
  }

  /** The canvas may have lost its picture. */
  repaint = () => {
    this.mirror.changed = true
  }

  play() {
    this.request = requestAnimationFrame(this.frame)
  }

  stop() {
    cancelAnimationFrame(this.request)
  }
}

export async function startView(stage: Stage, options: ViewOptions = {}): Promise<GameView> {
  const view = new GameView(stage, options)
  try {
    await view.start()
  } catch (error) {
    const words = document.createElement('p')
    words.textContent = '这里暂时画不出游戏画面，换一个浏览器试试吧！'
    words.style.cssText = 'margin: 40vh 10% 0; text-align: center; font: 20px sans-serif; color: #4a3426'
    ;(options.parent ?? document.body).append(words)
    throw error
  }
  return view
}
