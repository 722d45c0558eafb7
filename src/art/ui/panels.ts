/** Panels, ribbons and cards, and the backdrop behind popups. */
import {
  type Action,
  call,
  fadeIn,
  fadeOut,
  type Holding,
  Node,
  type NodeOptions,
  removeSelf,
  type Shape,
  type Shapes,
  type Spec,
  seq,
  spec,
  timed,
} from '../../engine/index.ts'
import { buttons, CREAM, DIM, INK, INSET, PAPER } from '../palette.ts'
import { drawing, text, wideDrawing } from '../scene.ts'
import { darker, lettersOn } from './shade.ts'

/** Opacity of the modal backdrop, `dim`. */
const DARKNESS = 0.7
const FALL = 0.15

/** Fades the backdrop in whenever it is shown. */
export const fallSoftly = (node: Node) =>
  void node.attach({
    onEnable() {
      node.opacity = 0
      node.run(fadeIn(FALL))
    },
  })

/** Leaves a backdrop on the screen that fades out, when the popup closes. */
function liftSoftly(node: Node) {
  let screen: Node | null | undefined
  node.attach({
    onEnable() {
      screen = node.parent?.parent
    },
    onDisable() {
      // If the screen has closed with the popup, there is nothing to light up.
      if (!screen?.activeInTree || node.opacity === 0) return
      const shade = screen.add(new Node('', node.look))
      shade.set({ opacity: node.opacity, z: node.parent?.z ?? 0 })
      shade.run(fadeOut(FALL), removeSelf)
    },
  })
}

/** The modal backdrop: darkens the screen and keeps touches from what lies beneath. */
export const dim = (opacity = DARKNESS, options?: NodeOptions): Spec =>
  wideDrawing([{ box: [-375, -1200, 750, 2400], fill: DIM, alpha: opacity }], 0, 0, [750, 2400], {
    blocks: true,
    setUp(node) {
      fallSoftly(node)
      liftSoftly(node)
    },
    ...options,
  })

/** Fades one backdrop out while another fades in over it, so that both together stay evenly dark. */
export const giveWay = (): Action =>
  seq(
    timed(FALL, shade => {
      const dark = (DARKNESS * shade.opacity) / 255
      return fallen => {
        const both = dark + (DARKNESS - dark) * fallen
        shade.opacity = (255 * (1 - (1 - both) / (1 - DARKNESS * fallen))) / DARKNESS
      }
    }),
    call(shade => {
      shade.active = false
    }),
  )

/** The size of a part, and where its middle lies. */
export interface Bounds {
  x?: number
  y?: number
  width: number
  height: number
}

/** The big cream panel of popups. */
export function panel<const K = unknown>(options: Bounds & NodeOptions & Holding<K>): Spec<K> {
  const { x = 0, y = 0, width, height, ...rest } = options
  const [left, low] = [-width / 2, -height / 2]
  const shapes: Shape[] = [
    { box: [left, low - 8, width, height], round: 44, fill: INK, alpha: 0.25 },
    { box: [left, low, width, height], round: 44, fill: CREAM, stroke: INK, width: 5 },
    { box: [left + 17, low + 17, width - 34, height - 34], round: 30, stroke: '#ffe2a0', width: 5 },
  ]
  return spec({ kind: 'shapes', shapes }, x, y, [width, height], { blocks: true, ...rest })
}

/** A tinted area in a panel, for what belongs together. */
export function inset<const K = unknown>(options: Bounds & NodeOptions & { fill?: string } & Holding<K>): Spec<K> {
  const { x = 0, y = 0, width, height, fill = INSET, ...rest } = options
  return spec(
    { kind: 'shapes', shapes: [{ box: [-width / 2, -height / 2, width, height], round: 24, fill }] },
    x,
    y,
    [width, height],
    rest,
  )
}

/** A ribbon with a panel's title, for its upper edge; its height grows with the font size. Its label is the child `#label`. */
export function ribbon(
  words: string,
  x: number,
  y: number,
  options: NodeOptions & { width?: number; colour?: string; size?: number } = {},
): Spec {
  const { width = 370, colour = buttons.ribbon, size = 50, ...rest } = options
  const height = Math.max(86, Math.round(size * 1.56))
  const half = width / 2
  const low = -height / 2
  const tail = (side: number): Shape => ({
    outline: [
      [side * (half - 26), low - 18],
      [side * (half + 44), low - 18],
      [side * (half + 20), 0],
      [side * (half + 44), -low - 20],
      [side * (half - 26), -low - 20],
    ],
    fill: darker(colour),
    stroke: INK,
    width: 4,
  })
  const shapes: Shape[] = [
    tail(-1),
    tail(1),
    { box: [-half, low - 7, width, height], round: 20, fill: INK, alpha: 0.22 },
    { box: [-half, low, width, height], round: 20, fill: darker(colour), stroke: INK, width: 4 },
    { box: [-half + 2, low + 10, width - 4, height - 12], round: 18, fill: colour },
  ]
  return spec({ kind: 'shapes', shapes }, x, y, [width, height], {
    ...rest,
    children: { '#label': text(words, 0, 3, size, lettersOn(colour, size)) },
  })
}

export type CardOptions = NodeOptions & { fill?: string; round?: number; line?: string; lineWidth?: number }

/** White, with an ink outline and a shadow. */
export function cardLook(options: Bounds & CardOptions): Shapes {
  const { width, height, fill = PAPER, round = 28, line = INK, lineWidth = 4 } = options
  const [left, low] = [-width / 2, -height / 2]
  return {
    kind: 'shapes',
    shapes: [
      { box: [left, low - 7, width, height], round, fill: INK, alpha: 0.22 },
      { box: [left, low, width, height], round, fill, stroke: line, width: lineWidth },
    ],
  }
}

export function card<const K = unknown>({ x = 0, y = 0, ...options }: Bounds & CardOptions & Holding<K>): Spec<K> {
  return spec(cardLook(options), x, y, [options.width, options.height], options)
}

/** A panel that rises from the lower edge of any screen; its point 0, 0 is the middle of its upper edge. */
export const sheet = <const K = unknown>(y: number, options?: NodeOptions & Holding<K>): Spec<K> =>
  spec(
    {
      kind: 'shapes',
      shapes: [
        { box: [-375, -1494, 750, 1500], round: 44, fill: INK, alpha: 0.2 },
        { box: [-375, -1500, 750, 1500], round: 44, fill: CREAM, stroke: INK, width: 5 },
      ],
    },
    0,
    y,
    [750, 1500],
    { anchor: [0.5, 1], blocks: true, ...options },
  )

/** A white card: a face or a thing on a coloured field (`#field`), and a name beneath (`#label`). `children` lie on top. */
export function portraitCard(
  words: string,
  options: Bounds & CardOptions & { field?: string; children?: Record<string, Spec>; size?: number },
): Spec {
  const { field = '#ffe9c4', children, size = 30, ...rest } = options
  const { width, height } = rest
  const strip = size * 1.7
  return card({
    ...rest,
    children: {
      '#field': drawing(fieldLook(width - 12, height - strip - 8, field), 0, strip / 2 - 2, [width - 12, height - strip - 8]),
      '#label': text(words, 0, -height / 2 + strip / 2 + 1, size, { outlineWidth: 0 }),
      ...children,
    },
  })
}

/** Makes a `portraitCard` higher or lower; the person on it stays in place. */
export function resizePortrait(node: Node, height: number) {
  const { look, children } = portraitCard('', { width: node.width, height })
  const { '#field': field, '#label': label } = children as Record<string, Spec>
  node.set({ look, height })
  node.part('#field').set({ look: field!.look, y: field!.y, height: field!.height })
  node.part('#label').y = label!.y
}

const fieldLook = (width: number, height: number, fill: string): Shape[] => [
  { box: [-width / 2, -height / 2, width, height], round: 20, fill },
]
