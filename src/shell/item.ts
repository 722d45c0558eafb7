/** A row of a list or a card of a page: its scene, and how it shows its data. */
import { artOf, build, Node, type NodesOf, type Scene } from '../engine/index.ts'
import { baseComponent } from './baseComponent.ts'

export interface Item<Row> {
  node: Node
  /** The row that the item shows, from 0. */
  itemID: number
  updateItem(index: number, data: Row): void
}

export interface ItemFile<Row> {
  width: number
  height: number
  /** The item's pictures, for views that preload them. */
  art: readonly string[]
  make(parent: Node): Item<Row>
}

/** `rules` runs once for each item; the function that it returns is called for every row that the item shows. */
export function item<Row, const N = unknown>(
  size: readonly [width: number, height: number],
  nodes: N,
  rules: (v: baseComponent, n: NodesOf<N>) => (data: Row, index: number) => void,
): ItemFile<Row> {
  const [width, height] = size
  return {
    width,
    height,
    art: [...artOf(nodes as Scene)],
    make(parent) {
      const node = parent.add(new Node('item').set({ width, height }))
      const script = new baseComponent(node)
      node.script = script
      const show = rules(script, build(nodes, node))
      return {
        node,
        itemID: -1,
        updateItem(index, data) {
          this.itemID = index
          show(data, index)
        },
      }
    },
  }
}
