/**
 * Opens, hides and destroys views by their paths; each has at most one node. Screens replace each other, parts lie in a screen,
 * and popups lie over everything and belong to the screen on which they were asked for.
 */

import { environment } from '../engine/environment.ts'
import { type Node, pauseFor, retry, type Schedule } from '../engine/index.ts'
import { ignoreEarlyTaps } from '../engine/ui/controls.ts'
import { common } from '../framework/index.ts'
import { uiPath, type ViewPath } from './uiPath.ts'
import type { OpenView, ViewFile } from './view.ts'
import { isArtLoaded, prefetchArt, waitForArt } from './waitForArt.ts'
import { coverScreen, showWaiting } from './waitSign.ts'

const { gameView, classroomView } = uiPath.uiName
/** Milliseconds that a popup which the player taps for waits for its pictures. */
const POPUP_PATIENCE = 1500
/** Seconds until a part of the open screen is asked for again, if it did not come. */
const PART_PAUSE = 2

type Load = () => Promise<{ default: ViewFile }>
type Shown<Path extends ViewPath> = (view: OpenView<Path>) => void

interface Tap {
  button?: Node
}

interface Request {
  parent: Node
  kind: 'screen' | 'part' | 'popup'
  /** The tap that asked for a popup; none if the game opens it by itself. */
  tap?: Tap
  failed?: () => void
}

class ViewManager {
  private loaders: Partial<Record<ViewPath, Load>> = {}
  private files = new Map<ViewPath, ViewFile>()
  private nodes = new Map<ViewPath, Node>()
  /** Views that are still loading. Hiding or destroying one cancels its request. */
  private requests = new Map<ViewPath, Request>()
  /** The tap whose handler is running. */
  private tap?: Tap
  /** What the player was told when something did not load. */
  private apology = ''

  /** Says how to load each view. A view without a loader shows a "coming soon" toast instead. */
  addLoaders(loaders: Partial<Record<ViewPath, Load>>) {
    Object.assign(this.loaders, loaders)
  }

  isBuilt = (path: ViewPath) => path in this.loaders

  /** The view's node, shown or hidden. */
  nodeOf(path: ViewPath) {
    const node = this.nodes.get(path)
    return node?.removed ? undefined : node
  }

  /** Screens and parts of them that are not yet loaded. */
  get awaited() {
    return [...this.requests].flatMap(([path, { kind }]) => (kind === 'popup' ? [] : [path]))
  }

  /**
   * The callback runs when the view is open: at once if it is loaded, and never if the request was cancelled or the parent has
   * gone. So mark a reward that the view hands over as paid only in the callback, or it could be lost. If the view cannot be
   * loaded, a player who has tapped for it is told to try again, and a part of a screen is asked for until it comes; with
   * `failed`, that runs instead.
   */
  showUI<Path extends ViewPath>(path: Path, parent: Node, callback?: Shown<Path>, failed?: () => void) {
    const isPopup = parent === parent.stage?.top
    this.request(path, { parent, kind: isPopup ? 'popup' : 'part', tap: isPopup ? this.tap : undefined, failed }, callback)
  }

  /** Opens another screen, and closes the popups of the last one when it appears. */
  showScreen<Path extends ViewPath>(path: Path, parent: Node, callback?: Shown<Path>) {
    this.withdraw('screen', 'popup')
    this.request(path, { parent, kind: 'screen' }, callback)
  }

  /** Cancels the popups that are still loading, since the player is leaving the screen. */
  cancelPendingPopups() {
    this.withdraw('popup')
  }

  /** Runs a tap's handler. If the player taps for several popups before one has loaded, only the last one opens. */
  answerTap(answer: () => void, button?: Node) {
    const outer = this.tap
    this.tap = outer ?? { button }
    common.sceneMgr?.hideTipsUI?.(this.apology)
    try {
      answer()
    } finally {
      this.tap = outer
    }
  }

  /** Shows a spinner on the tapped button while what it asked for is loading. */
  keepWaiting(isWaiting: () => boolean) {
    const button = this.tap?.button
    if (button?.activeInTree) showWaiting(button, isWaiting)
  }

  /** Tells the player that something did not load. The words go when he tries again: then they would be untrue. */
  apologise(words = '加载失败，请重试') {
    this.apology = words
    common.sceneMgr?.showTipsUI(words)
  }

  private withdraw(...kinds: Request['kind'][]) {
    for (const [path, { kind }] of this.requests) if (kinds.includes(kind)) this.requests.delete(path)
  }

  private forgetOlderTaps() {
    for (const [path, { tap }] of this.requests) if (tap && tap !== this.tap) this.requests.delete(path)
  }

  /** Closes all popups, except the new screen itself and a popup in which it lies. */
  private closePopups(screen: ViewPath, parent: Node) {
    const around = new Set<Node>()
    for (let node: Node | null = parent; node; node = node.parent) around.add(node)
    for (const [path, node] of this.nodes) {
      const isPopup = path !== screen && node.parent === parent.stage?.top && !around.has(node)
      if (isPopup && !this.files.get(path)?.stays) this.gotoDestroyUI(path)
    }
  }

  private request<Path extends ViewPath>(path: Path, request: Request, callback?: Shown<Path>) {
    if (request.tap) this.forgetOlderTaps()
    if (this.nodeOf(path)) return this.show(path, request, callback)
    if (!this.isBuilt(path)) {
      console.warn(`[UIManage] There is no view ${path}: nobody has brought views/${path.split('/').pop()}.ts`)
      common.sceneMgr?.showTipsUI('敬请期待!')
      return
    }
    if (this.isAtHand(path)) {
      this.requests.delete(path)
      return this.show(path, request, callback)
    }
    // A newer request for the same view replaces the older one.
    this.requests.set(path, request)
    this.showLoading(path, request)
    void this.bring(path, request, callback)
  }

  private async bring<Path extends ViewPath>(path: Path, request: Request, callback?: Shown<Path>) {
    const isWanted = () => this.requests.get(path) === request
    try {
      await this.prepare(path, request.tap && POPUP_PATIENCE)
    } catch (error) {
      // After a new release the server lacks the old files: no retry helps, only reloading the page. That would end a race.
      if (request.tap && this.requests.has(path) && !this.isJudged) await environment.reloadIfOutdated(true)
      if (isWanted()) this.giveUp(path, request, error, callback)
      return
    }
    if (!isWanted()) return
    this.requests.delete(path)
    this.show(path, request, callback)
  }

  /** In a race or a lesson, where taps count as answers. */
  private get isJudged() {
    return !!(this.nodeOf(gameView) || this.nodeOf(classroomView))
  }

  /** Tells the player that what he has tapped for is loading. */
  private showLoading(path: ViewPath, request: Request) {
    const isWaiting = () => this.requests.get(path) === request
    if (request.tap && this.isJudged) coverScreen(request.parent, isWaiting, () => this.requests.delete(path))
    else this.keepWaiting(() => this.requests.has(path))
  }

  private giveUp<Path extends ViewPath>(path: Path, request: Request, error: unknown, callback?: Shown<Path>) {
    console.error(`[UIManage] ${path}:`, error)
    if (request.kind === 'part' && !request.failed && !request.parent.removed) {
      void pauseFor(PART_PAUSE).then(() => {
        if (this.requests.get(path) === request) void this.bring(path, request, callback)
      })
      return
    }
    this.requests.delete(path)
    if (request.failed) request.failed()
    else if (request.tap) this.apologise()
  }

  /** Shows a view that is loaded: its node, or a new one if it has none. */
  private show<Path extends ViewPath>(path: Path, { parent, kind, tap }: Request, callback?: Shown<Path>) {
    if (kind === 'screen') this.closePopups(path, parent)
    const node = this.nodeOf(path) ?? this.open(path, parent)
    if (!node) return
    if (!node.active) ignoreEarlyTaps(node)
    node.active = true
    if (tap) this.lift(path, node)
    callback?.(node.script as OpenView<Path>)
  }

  hideUI(path: ViewPath) {
    this.requests.delete(path)
    const node = this.takeLeave(path)
    if (node) node.active = false
  }

  gotoDestroyUI(path: ViewPath) {
    this.requests.delete(path)
    this.takeLeave(path)?.remove()
    this.nodes.delete(path)
  }

  /** If a view closes by itself, late taps that were meant for its buttons are ignored; not if a tap closes it. */
  private takeLeave(path: ViewPath) {
    const node = this.nodeOf(path)
    if (!this.tap && node?.activeInTree) node.stage!.ignoreLateTaps(node)
    return node
  }

  destroyAllUI() {
    for (const path of new Set([...this.nodes.keys(), ...this.requests.keys()])) this.gotoDestroyUI(path)
  }

  forgetCode() {
    this.files.clear()
  }

  /** Preloads the code of views, without their pictures. Fails if one cannot be loaded; views without a loader are skipped. */
  async prestrainLoadUI(paths: readonly ViewPath[], schedule?: Schedule) {
    await Promise.all(paths.map(path => this.load(path, schedule)))
  }

  /** Preloads a view's code and pictures, so that it then opens at once. */
  async prepare(path: ViewPath, patience?: number) {
    const file = await this.load(path)
    if (file) await waitForArt(file.art, patience)
  }

  /** Prefetches code and pictures of views, one view after the other. `schedule`: `downloads.soon` or `downloads.later`. */
  async prefetch(paths: readonly ViewPath[], schedule: Schedule) {
    for (const path of paths) {
      try {
        const file = await this.load(path, schedule)
        if (file) await prefetchArt(file.art, schedule)
      } catch (error) {
        console.warn('[UIManage]', error)
      }
    }
  }

  private isAtHand(path: ViewPath) {
    const file = this.files.get(path)
    return !!file && isArtLoaded(file.art)
  }

  private async load(path: ViewPath, schedule?: Schedule) {
    const loader = this.loaders[path]
    const loaded = this.files.get(path)
    if (loaded || !loader) return loaded
    const { default: file } = await retry(loader, {}, schedule)
    this.files.set(path, file)
    return file
  }

  /** A popup that the player taps for lies over all open views, whatever its place in `uiPath`. */
  private lift(path: ViewPath, node: Node) {
    const others = [...this.nodes].filter(([other, { parent, active }]) => {
      return active && parent === node.parent && other !== path && !this.files.get(other)?.stays
    })
    node.z = Math.max(uiPath.layerIndex[path] ?? 0, ...others.map(([, { z }]) => z + 0.5))
  }

  /** Opens a new node, unless the parent has gone meanwhile. */
  private open(path: ViewPath, parent: Node) {
    if (parent.removed || !parent.stage) return
    const node = this.files.get(path)!.open(parent, uiPath.layerIndex[path] ?? 0, path)
    this.nodes.set(path, node)
    ignoreEarlyTaps(node)
    return node
  }
}

const instance = new ViewManager()
export const UIManage = { GetInstance: () => instance }
