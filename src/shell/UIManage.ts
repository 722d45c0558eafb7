/** Opens, hides and destroys views by their paths; each has at most one node. */
import type { Node } from '../engine/index.ts'
import { insist, pictures } from '../engine/resources.ts'
import { common } from '../framework/index.ts'
import { uiPath, type ViewPath } from './uiPath.ts'
import type { OpenView, ViewFile } from './view.ts'
import { waitForArt } from './waitForArt.ts'

type Load = () => Promise<{ default: ViewFile }>
type Shown<Path extends ViewPath> = (view: OpenView<Path>) => void

class ViewManager {
  private loaders: Partial<Record<ViewPath, Load>> = {}
  private files = new Map<ViewPath, ViewFile>()
  private nodes = new Map<ViewPath, Node>()
  /** Views on their way. Hiding or destroying one takes it out. */
  private asked = new Map<ViewPath, object>()

  /** Where the views come from; any other answers that it is still to come. */
  addLoaders(loaders: Partial<Record<ViewPath, Load>>) {
    Object.assign(this.loaders, loaders)
  }

  isBuilt = (path: ViewPath) => path in this.loaders

  /** Its node, shown or hidden. */
  nodeOf(path: ViewPath) {
    const node = this.nodes.get(path)
    return node?.gone ? undefined : node
  }

  /** Asked for and not yet loaded. */
  get awaited() {
    return [...this.asked.keys()]
  }

  /**
   * The callback runs at once when the view is at hand, and never when the request was withdrawn or the parent has gone.
   * `failed`: what to do without it, when the player cannot simply tap again.
   */
  showUI<Path extends ViewPath>(path: Path, parent: Node, callback?: Shown<Path>, failed = () => {}) {
    const node = this.nodeOf(path)
    if (node) {
      node.active = true
      callback?.(node.script as OpenView<Path>)
      return
    }
    if (!this.isBuilt(path)) {
      common.sceneMgr?.showTipsUI('敬请期待!')
      return
    }
    if (this.asked.has(path)) return
    const request = {}
    this.asked.set(path, request)
    const arrive = () => {
      if (this.asked.get(path) !== request) return
      this.asked.delete(path)
      this.open(path, parent, callback)
    }
    if (this.isAtHand(path)) arrive()
    else
      this.prepare(path).then(arrive, error => {
        console.error(`[UIManage] ${path}:`, error)
        if (this.asked.get(path) !== request) return
        this.asked.delete(path)
        common.sceneMgr?.showTipsUI('加载失败，请重试')
        failed()
      })
  }

  hideUI(path: ViewPath) {
    this.asked.delete(path)
    const node = this.nodeOf(path)
    if (node) node.active = false
  }

  gotoDestroyUI(path: ViewPath) {
    this.asked.delete(path)
    this.nodeOf(path)?.remove()
    this.nodes.delete(path)
  }

  destroyAllUI() {
    for (const path of new Set([...this.nodes.keys(), ...this.asked.keys()])) this.gotoDestroyUI(path)
  }

  forgetCode() {
    this.files.clear()
  }

  /** Loads code only. Fails when one of them cannot be loaded; views still to come count as loaded. */
  async prestrainLoadUI(paths: readonly ViewPath[]) {
    await Promise.all(paths.map(path => this.load(path)))
  }

  /** Code and pictures: afterwards the view opens at once. */
  async prepare(path: ViewPath) {
    const file = await this.load(path)
    if (!file) return
    await waitForArt(file.art)
  }

  private isAtHand(path: ViewPath) {
    const file = this.files.get(path)
    if (!file) return false
    const items = [...new Set(file.art)].map(art => pictures.use(art))
    pictures.releaseAll(file.art)
    return items.every(item => item.thing !== undefined)
  }

  private async load(path: ViewPath) {
    const loader = this.loaders[path]
    const known = this.files.get(path)
    if (known || !loader) return known
    const { default: file } = await insist(loader)
    this.files.set(path, file)
    return file
  }

  private open<Path extends ViewPath>(path: Path, parent: Node, callback?: Shown<Path>) {
    if (parent.gone || !parent.stage) return
    const node = this.files.get(path)!.open(parent, uiPath.layerIndex[path] ?? 0)
    this.nodes.set(path, node)
    callback?.(node.script as OpenView<Path>)
  }
}

const instance = new ViewManager()
export const UIManage = { GetInstance: () => instance }
