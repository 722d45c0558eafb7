/** A view in one file: its name, its scene, and its rules as a function over the nodes. */
import { artOf, build, Node, type NodesOf, type Scene } from '../engine/index.ts'
import { directorEvents, gameEvents } from '../framework/index.ts'
import { baseComponent } from './baseComponent.ts'
import type { ViewMethods, ViewPath } from './uiPath.ts'

/** A view as others see it: its common abilities, and methods of its own such as `initData`. */
export type OpenView<Path extends ViewPath = ViewPath> = baseComponent &
  (Path extends keyof ViewMethods ? ViewMethods[Path] : unknown)

/** Of the views that offer methods to others, the path of the one with this name: its last word, or all of it with an underline. */
type PathOf<Name extends string> = Extract<
  keyof ViewMethods,
  `${string}/${Name}` | (Name extends `${infer Room}_${infer Last}` ? `${Room}/${Last}` : never)
>

/** Returns the view's methods. */
type Rules<Name extends string, N> = (
  v: baseComponent,
  n: NodesOf<N>,
) => [PathOf<Name>] extends [never] ? unknown : ViewMethods[PathOf<Name>]

export interface ViewFile {
  name: string
  /** The view's pictures, to be loaded before it is seen. */
  art: readonly string[]
  /** A popup that stays open when the screen changes, and closes by itself. */
  stays?: boolean
  /** `path`: by which the view manager opens the view. */
  open(parent: Node, z?: number, path?: ViewPath): Node
}

/**
 * The root covers the screen, its point 0, 0 in the middle. `rules` runs once when all nodes are built, before anything shows;
 * it returns the view's methods, for other views and for buttons of the scene.
 */
export function view<const Name extends string, const N>(name: Name, nodes: N, rules?: Rules<Name, N>): ViewFile {
  return {
    name,
    art: [...artOf(nodes as Scene)],
    open(parent, z = 0, path) {
      const root = new Node(name)
      const { width, height } = parent.stage!
      root.set({ width, height, z })
      const script = new baseComponent(root, path)
      root.script = script
      const made = build(nodes, root)
      root.active = false
      parent.add(root)
      try {
        Object.assign(script, rules?.(script, made))
      } catch (error) {
        root.remove()
        throw error
      }
      const fill = () => {
        root.height = parent.stage!.height
      }
      root.attach({
        onResize: fill,
        onEnable: fill,
        onDestroy() {
          gameEvents.offAll(script)
          directorEvents.offAll(script)
        },
      })
      root.active = true
      return root
    },
  }
}
