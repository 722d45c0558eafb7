/** Keeps nodes at fixed distances from the edges; long screens have their own distances. Our scenes use `keepToEdges` instead. */
import type { Component, Node, Vec } from '../../engine/index.ts'
import { EdgeAlign, type Margins } from '../../engine/ui/edges.ts'
import { fw } from '../../framework/index.ts'
import { isIphoneX } from '../longScreen.ts'

/** Keeps a node at the screen's edges; on long screens at other distances. */
export class WidgetComponent implements Component {
  private edges: EdgeAlign

  constructor(
    private node: Node,
    private margins: Margins,
    private longScreen: Margins = {},
  ) {
    this.edges = node.attach(new EdgeAlign(node, margins))
  }

  start() {
    if (this.differs()) this.edges.margins = { ...this.margins, ...this.longScreen }
    this.edges.align()
  }

  /** Whether the distances for long screens apply. */
  protected differs() {
    return isIphoneX(this.node.stage!)
  }
}

export interface Transform {
  position?: Vec
  scale?: Vec
}

/** Moves and scales a node on long screens, and on hosts whose bars take room. */
export class TransformWidgetComponent extends WidgetComponent {
  constructor(
    private target: Node,
    private transform: Transform,
    margins: Margins = {},
    longScreen: Margins = {},
  ) {
    super(target, margins, longScreen)
  }

  override start() {
    const { position, scale } = this.transform
    if (this.differs()) {
      if (position) this.target.pos = position
      if (scale) this.target.set({ scaleX: scale.x, scaleY: scale.y })
    }
    super.start()
  }

  protected override differs() {
    return fw.can('bringBars') || super.differs()
  }
}
