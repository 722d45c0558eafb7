/** Keeps PixiJS's containers in step with the engine's nodes, by comparing plain fields once a frame. */
import { Container } from 'pixi.js'
import type { Look } from '../look.ts'
import type { Node } from '../node.ts'
import { type Drawing, screen } from './drawing.ts'
import { MaskDrawing } from './mask.ts'
import { ParticlesDrawing } from './particles.ts'
import { PictureDrawing } from './picture.ts'
import { PlacedContainer, place } from './placed.ts'
import { ShapesDrawing } from './shapes.ts'
import { SnapshotDrawing } from './snapshot.ts'
import { TextDrawing } from './text.ts'
import { VisualScale } from './visualScale.ts'

const kinds: Record<Look['kind'], new () => Drawing<never>> = {
  picture: PictureDrawing,
  text: TextDrawing,
  shapes: ShapesDrawing,
  particles: ParticlesDrawing,
  snapshot: SnapshotDrawing,
}

const DEGREE = Math.PI / 180

class NodeView {
  /** PixiJS's container for the node; just its drawing, if the node has neither children nor a mask. */
  container: Container = new PlacedContainer()
  drawing: Drawing | null = null
  mask: MaskDrawing | null = null
  visualScale: VisualScale | null = null
  look: Look | null = null
  tint = ''
  x = 0
  y = 0
  scaleX = 1
  scaleY = 1
  angle = 0
  cos = 1
  sin = 0
  opacity = 255
  width = 0
  height = 0
  anchorX = 0
  anchorY = 0
  hasChildren = false
  isShown = true
  /** The last frame in which its node was in the tree. */
  lastFrame = 0

  constructor(readonly node: Node) {}
}

export class DisplayTree {
  readonly root = new Container()
  private frame = 0
  private seconds = 0
  private now = 0
  private fonts = 0
  /** Something has changed that is not painted yet. The code that paints it clears this. */
  changed = true
  private views = new WeakMap<Container, NodeView>()
  private removed: NodeView[] = []

  update(top: Node, seconds: number) {
    this.frame++
    this.seconds = seconds
    this.now += seconds
    if (this.fonts !== screen.loadedFonts) {
      this.fonts = screen.loadedFonts
      this.refresh()
    }
    const view = this.viewOf(top)
    this.updateNode(top, view)
    if (view.container.parent !== this.root) this.root.addChild(view.container)
    for (const gone of this.removed) if (gone.lastFrame !== this.frame) this.destroy(gone)
    if (this.removed.length > 0) this.removed = []
  }

  /** Disposes of everything that was made for a tree. */
  forget(top: Node) {
    if (top.view) this.destroy(top.view as NodeView)
  }

  /** Redraws every look, such as texts after the screen's resolution has changed. */
  refresh(container: Container = this.root) {
    const view = this.views.get(container)
    if (view) view.tint = ''
    for (const child of container.children) this.refresh(child)
  }

  private viewOf(node: Node) {
    if (node.view) return node.view as NodeView
    const view = new NodeView(node)
    node.view = view
    this.views.set(view.container, view)
    return view
  }

  private updateNode(node: Node, view: NodeView) {
    view.lastFrame = this.frame
    if (node.look !== view.look) this.applyLook(node, view)
    else if (
      node.width !== view.width ||
      node.height !== view.height ||
      node.anchorX !== view.anchorX ||
      node.anchorY !== view.anchorY ||
      node.tint !== view.tint
    )
      this.redraw(node, view)
    if (node.mask !== null || view.mask) this.applyMask(node, view)
    if (node.children.length > 0) this.wrapDrawing(view)
    if (view.visualScale || node.isPressed || node.visualScale !== 1) this.placeScaled(node, view)
    else this.placeNode(node, view)
    if (node.opacity !== view.opacity) this.applyOpacity(node, view)
    if (view.drawing?.tick?.(this.seconds)) this.applyOpacity(node, view)
    if (node.children.length > 0 || view.hasChildren) this.updateChildren(node, view)
  }

  // Place

  private placeNode(node: Node, view: NodeView) {
    if (!this.updateTransform(node, view)) return
    place(view.container, node.x, -node.y, node.scaleX, node.scaleY, view.cos, view.sin)
  }

  /** Whether the node stands elsewhere than in the last frame. */
  private updateTransform({ x, y, angle, scaleX, scaleY }: Node, view: NodeView) {
    if (x === view.x && y === view.y && angle === view.angle && scaleX === view.scaleX && scaleY === view.scaleY) return false
    this.changed = true
    view.x = x
    view.y = y
    // Few nodes change their scale, and comparing costs less than writing.
    if (scaleX !== view.scaleX) view.scaleX = scaleX
    if (scaleY !== view.scaleY) view.scaleY = scaleY
    if (angle === view.angle) return true
    view.angle = angle
    view.cos = Math.cos(angle * DEGREE)
    view.sin = Math.sin(angle * DEGREE)
    return true
  }

  private placeScaled(node: Node, view: NodeView) {
    view.visualScale ??= new VisualScale()
    const isScaled = view.visualScale.move(node, this.seconds, this.now)
    if (this.updateTransform(node, view) || isScaled) {
      this.changed = true
      const { x, y, scaleX, scaleY } = view.visualScale
      const point = node.toParent({ x, y })
      place(view.container, point.x, -point.y, node.scaleX * scaleX, node.scaleY * scaleY, view.cos, view.sin)
    }
    if (view.visualScale.isDone) view.visualScale = null
  }

  /** The node's opacity applies to all below it, the fade-in of its picture only to that picture. */
  private applyOpacity(node: Node, view: NodeView) {
    const { container, drawing } = view
    const drawingAlpha = drawing?.alpha ?? 1
    this.changed = true
    view.opacity = node.opacity
    container.alpha = (node.opacity / 255) * (container === drawing?.object ? drawingAlpha : 1)
    if (drawing && container !== drawing.object) drawing.object.alpha = drawingAlpha
  }

  // Looks

  private applyLook(node: Node, view: NodeView) {
    const { look } = node
    this.changed = true
    if (view.drawing && look?.kind !== view.look?.kind) this.dropDrawing(view)
    view.look = look
    if (!look) return
    if (!view.drawing) {
      view.drawing = new kinds[look.kind]()
      const isLeaf = node.children.length === 0 && view.container.children.length === 0 && !view.mask
      if (isLeaf) this.replaceContainer(view, view.drawing.object)
      else view.container.addChildAt(view.drawing.object, 0)
    }
    if (look.kind === 'picture' && look.breathes) view.visualScale ??= new VisualScale()
    this.redraw(node, view)
    this.applyOpacity(node, view)
  }

  private redraw(node: Node, view: NodeView) {
    const { width, height, anchorX, anchorY, tint } = node
    this.changed = true
    Object.assign(view, { width, height, anchorX, anchorY, tint })
    view.drawing?.show(node.look as never, node)
    if (node.mask) view.mask?.show(node.mask, node)
  }

  private applyMask(node: Node, view: NodeView) {
    if (node.mask === view.mask?.mask && !view.mask?.isLoading) return
    this.changed = true
    if (node.mask) {
      this.wrapDrawing(view)
      view.mask ??= new MaskDrawing(view.container)
      view.mask.show(node.mask, node)
    } else {
      view.mask?.remove()
      view.mask = null
    }
  }

  private dropDrawing(view: NodeView) {
    const { drawing } = view
    if (view.container === drawing!.object) this.replaceContainer(view, new PlacedContainer())
    view.drawing = null
    drawing!.destroy()
  }

  /** Puts a drawing that stood alone into a container, which can also hold children and a mask. */
  private wrapDrawing(view: NodeView) {
    const object = view.drawing?.object
    if (!object || view.container !== object) return
    this.replaceContainer(view, new PlacedContainer())
    place(object, 0, 0, 1, 1, 1, 0)
    object.visible = true
    view.container.addChild(object)
    this.applyOpacity(view.node, view)
  }

  private replaceContainer(view: NodeView, container: Container) {
    const old = view.container
    this.views.delete(old)
    this.views.set(container, view)
    view.container = container
    container.visible = view.isShown
    if (old.parent) old.parent.addChildAt(container, old.parent.children.indexOf(old))
    old.removeFromParent()
    view.x = Number.NaN
    view.opacity = -1
  }

  // Children

  private updateChildren(node: Node, view: NodeView) {
    const { container } = view
    view.hasChildren = node.children.length > 0
    let index = (view.drawing ? 1 : 0) + (view.mask?.childCount ?? 0)
    for (const child of node.drawOrder) {
      const isShown = child.active && child.visible
      if (!isShown && !child.view) continue
      const childView = this.viewOf(child)
      if (isShown) this.updateNode(child, childView)
      else childView.lastFrame = this.frame
      if (isShown !== childView.isShown) {
        this.changed = true
        childView.isShown = isShown
        childView.container.visible = isShown
        if (isShown) this.appear(childView)
      }
      if (container.children[index] !== childView.container) {
        this.changed = true
        container.addChildAt(childView.container, index)
      }
      index++
    }
    while (container.children.length > index) {
      this.changed = true
      const gone = container.children.at(-1)!
      container.removeChild(gone)
      this.removed.push(this.views.get(gone)!)
    }
  }

  /** What comes back into sight begins anew, also where only a node around it was hidden. */
  private appear(view: NodeView) {
    view.drawing?.appear?.()
    for (const child of view.container.children) {
      const below = this.views.get(child)
      if (below?.isShown) this.appear(below)
    }
  }

  private destroy(view: NodeView) {
    for (const child of [...view.container.children]) {
      const below = this.views.get(child)
      if (below) this.destroy(below)
    }
    view.node.view = null
    view.mask?.remove()
    view.drawing?.destroy()
    if (!view.container.destroyed) view.container.destroy()
  }
}
