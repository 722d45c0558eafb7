/** Keeps PixiJS's containers in step with the engine's nodes, by comparing plain fields once a frame. */
import { Container } from 'pixi.js'
import type { Look } from '../look.ts'
import type { Node } from '../node.ts'
import { type Drawing, screen } from './drawing.ts'
import { Image } from './image.ts'
import { Label } from './label.ts'
import { Cut } from './mask.ts'
import { Pen } from './pen.ts'
import { place, Shell } from './quad.ts'
import { Shot } from './shot.ts'
import { Shower } from './shower.ts'
import { VisualScale } from './visualScale.ts'

const kinds: Record<Look['kind'], new () => Drawing<never>> = {
  picture: Image,
  text: Label,
  shapes: Pen,
  particles: Shower,
  snapshot: Shot,
}

const DEGREE = Math.PI / 180

class View {
  /** PixiJS's container for the node; just its drawing, if the node has neither children nor a mask. */
  shell: Container = new Shell()
  drawing: Drawing | null = null
  cut: Cut | null = null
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
  seen = 0

  constructor(readonly node: Node) {}
}

export class Mirror {
  readonly root = new Container()
  private frame = 0
  private seconds = 0
  private now = 0
  private fonts = 0
  /** Something has changed that is not painted yet. The code that paints it clears this. */
  changed = true
  private views = new WeakMap<Container, View>()
  private left: View[] = []

  draw(top: Node, seconds: number) {
    this.frame++
    this.seconds = seconds
    this.now += seconds
    if (this.fonts !== screen.fonts) {
      this.fonts = screen.fonts
      this.refresh()
    }
    const view = this.viewOf(top)
    this.update(top, view)
    if (view.shell.parent !== this.root) this.root.addChild(view.shell)
    for (const gone of this.left) if (gone.seen !== this.frame) this.free(gone)
    if (this.left.length > 0) this.left = []
  }

  /** Disposes of everything that was made for a tree. */
  forget(top: Node) {
    if (top.view) this.free(top.view as View)
  }

  /** Draws every look anew, such as texts after the screen's resolution has changed. */
  refresh(container: Container = this.root) {
    const view = this.views.get(container)
    if (view) view.tint = ''
    for (const child of container.children) this.refresh(child)
  }

  private viewOf(node: Node) {
    if (node.view) return node.view as View
    const view = new View(node)
    node.view = view
    this.views.set(view.shell, view)
    return view
  }

  private update(node: Node, view: View) {
    view.seen = this.frame
    if (node.look !== view.look) this.dress(node, view)
    else if (
      node.width !== view.width ||
      node.height !== view.height ||
      node.anchorX !== view.anchorX ||
      node.anchorY !== view.anchorY ||
      node.tint !== view.tint
    )
      this.fit(node, view)
    if (node.mask !== null || view.cut) this.mask(node, view)
    if (node.children.length > 0) this.wrap(view)
    if (view.visualScale || node.isPressed || node.swell !== 1) this.placeScaled(node, view)
    else this.place(node, view)
    if (node.opacity !== view.opacity) this.fade(node, view)
    if (view.drawing?.tick?.(this.seconds)) this.fade(node, view)
    if (node.children.length > 0 || view.hasChildren) this.updateChildren(node, view)
  }

  // Place

  private place(node: Node, view: View) {
    if (!this.follow(node, view)) return
    place(view.shell, node.x, -node.y, node.scaleX, node.scaleY, view.cos, view.sin)
  }

  /** Whether the node stands elsewhere than in the last frame. */
  private follow({ x, y, angle, scaleX, scaleY }: Node, view: View) {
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

  private placeScaled(node: Node, view: View) {
    view.visualScale ??= new VisualScale()
    const isScaled = view.visualScale.move(node, this.seconds, this.now)
    if (this.follow(node, view) || isScaled) {
      this.changed = true
      const { x, y, scaleX, scaleY } = view.visualScale
      const at = node.toParent({ x, y })
      place(view.shell, at.x, -at.y, node.scaleX * scaleX, node.scaleY * scaleY, view.cos, view.sin)
    }
    if (view.visualScale.isDone) view.visualScale = null
  }

  /** The node's opacity applies to all below it, the fade-in of its picture only to that picture. */
  private fade(node: Node, view: View) {
    const { shell, drawing } = view
    const own = drawing?.alpha ?? 1
    this.changed = true
    view.opacity = node.opacity
    shell.alpha = (node.opacity / 255) * (shell === drawing?.object ? own : 1)
    if (drawing && shell !== drawing.object) drawing.object.alpha = own
  }

  // Looks

  private dress(node: Node, view: View) {
    const { look } = node
    this.changed = true
    if (view.drawing && look?.kind !== view.look?.kind) this.undress(view)
    view.look = look
    if (!look) return
    if (!view.drawing) {
      view.drawing = new kinds[look.kind]()
      const isLeaf = node.children.length === 0 && view.shell.children.length === 0 && !view.cut
      if (isLeaf) this.setShell(view, view.drawing.object)
      else view.shell.addChildAt(view.drawing.object, 0)
    }
    if (look.kind === 'picture' && look.breathes) view.visualScale ??= new VisualScale()
    this.fit(node, view)
    this.fade(node, view)
  }

  private fit(node: Node, view: View) {
    const { width, height, anchorX, anchorY, tint } = node
    this.changed = true
    Object.assign(view, { width, height, anchorX, anchorY, tint })
    view.drawing?.show(node.look as never, node)
    if (node.mask) view.cut?.show(node.mask, node)
  }

  private mask(node: Node, view: View) {
    if (node.mask === view.cut?.mask && !view.cut?.waits) return
    this.changed = true
    if (node.mask) {
      this.wrap(view)
      view.cut ??= new Cut(view.shell)
      view.cut.show(node.mask, node)
    } else {
      view.cut?.free()
      view.cut = null
    }
  }

  private undress(view: View) {
    const { drawing } = view
    if (view.shell === drawing!.object) this.setShell(view, new Shell())
    view.drawing = null
    drawing!.free()
  }

  /** Puts a drawing that stood alone into a container, which can also hold children and a mask. */
  private wrap(view: View) {
    const object = view.drawing?.object
    if (!object || view.shell !== object) return
    this.setShell(view, new Shell())
    place(object, 0, 0, 1, 1, 1, 0)
    object.visible = true
    view.shell.addChild(object)
    this.fade(view.node, view)
  }

  private setShell(view: View, shell: Container) {
    const old = view.shell
    this.views.delete(old)
    this.views.set(shell, view)
    view.shell = shell
    shell.visible = view.isShown
    if (old.parent) old.parent.addChildAt(shell, old.parent.children.indexOf(old))
    old.removeFromParent()
    view.x = Number.NaN
    view.opacity = -1
  }

  // Children

  private updateChildren(node: Node, view: View) {
    const { shell } = view
    view.hasChildren = node.children.length > 0
    let place = (view.drawing ? 1 : 0) + (view.cut?.places ?? 0)
    for (const child of node.drawn) {
      const isShown = child.active && child.visible
      if (!isShown && !child.view) continue
      const own = this.viewOf(child)
      if (isShown) this.update(child, own)
      else own.seen = this.frame
      if (isShown !== own.isShown) {
        this.changed = true
        own.isShown = isShown
        own.shell.visible = isShown
        if (isShown) own.drawing?.appear?.()
      }
      if (shell.children[place] !== own.shell) {
        this.changed = true
        shell.addChildAt(own.shell, place)
      }
      place++
    }
    while (shell.children.length > place) {
      this.changed = true
      const gone = shell.children.at(-1)!
      shell.removeChild(gone)
      this.left.push(this.views.get(gone)!)
    }
  }

  private free(view: View) {
    for (const child of [...view.shell.children]) {
      const below = this.views.get(child)
      if (below) this.free(below)
    }
    view.node.view = null
    view.cut?.free()
    view.drawing?.free()
    if (!view.shell.destroyed) view.shell.destroy()
  }
}
