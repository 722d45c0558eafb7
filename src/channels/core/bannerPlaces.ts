/** Where banners stand: in the host's units, from the upper left corner of its screen. */
import type { Node } from '../../engine/index.ts'
import { type BannerStyle, common } from '../../framework/index.ts'

export interface Size {
  width: number
  height: number
}
export interface BannerPlace {
  left: number
  top: number
  width: number
  height: number
}
/** Computes a banner's place; called again once the host reports the banner's real size. */
export type PlaceOf = (real?: Size) => BannerPlace

/** A banner's usual height, as a fraction of its width. */
const HEIGHT_RATIO = 0.285
/** The least width that hosts allow. */
const MIN_WIDTH = 300

const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max)

/** The stage's rectangle on the host's screen; `unit` is the length of one game unit there. */
function stageOnScreen() {
  const { stage } = common
  if (!stage) return { x: 0, y: 0, width: 750, height: 1334, unit: 1 }
  const screen = stage.onScreen({ x: 0, y: 0, width: stage.width, height: stage.height })
  return { ...screen, unit: screen.width / stage.width }
}

/** What the game fills of the host's screen. The stage may begin below its upper edge: there are phones with a camera there. */
function gameOnScreen(): Size {
  const { y, width, height } = stageOnScreen()
  return { width, height: y + height }
}

/** Places a banner over a node. The node's width is kept within the host's limits, and its height follows the banner's. */
export function overNode(node: Node, { min = MIN_WIDTH, shape = HEIGHT_RATIO } = {}): PlaceOf {
  return real => {
    const stage = node.stage!
    const { unit } = stageOnScreen()
    node.width = clamp(node.width, min / unit, stage.width)
    node.height = real ? real.height / unit : node.width * shape
    const point = node.toWorld()
    const { x, y, width, height } = stage.onScreen({
      x: point.x - node.width * node.anchorX,
      y: point.y - node.height * node.anchorY,
      width: node.width,
      height: node.height,
    })
    return { left: x, top: y, width, height }
  }
}

/** Centres a banner at the style's distance from the top or the bottom (in game units), else at the bottom. */
export function byStyle(
  { width, widthScale = 0, top, bottom }: BannerStyle = {},
  screen: Size = gameOnScreen(),
  shape = HEIGHT_RATIO,
): PlaceOf {
  const bannerWidth = width ? clamp(width, MIN_WIDTH, screen.width) : MIN_WIDTH + (screen.width - MIN_WIDTH) * widthScale
  return real => {
    const { y, unit } = stageOnScreen()
    const height = real?.height ?? bannerWidth * shape
    const edge = top ? y + top * unit : screen.height - height - (bottom ?? 0) * unit
    return { left: (screen.width - bannerWidth) / 2, top: edge, width: bannerWidth, height }
  }
}

/** Centres a banner that the caller shows and hides itself. Its style is in the host's units, not in game units. */
export function standAlone(style: BannerStyle = {}, screen: Size): BannerPlace {
  const width = clamp(style.width || MIN_WIDTH, MIN_WIDTH, screen.width)
  const height = HEIGHT_RATIO * width
  const lowest = screen.height - height
  const top = clamp(style.top || lowest - (style.bottom ?? 0), 0, lowest)
  return { left: (screen.width - width) / 2, top, width, height }
}

/** Moves the game's lower buttons above a banner at the screen's lower edge; without a banner, back down. */
export function makeRoom(place?: BannerPlace) {
  const { stage } = common
  if (!stage) return
  const { y, height, unit } = stageOnScreen()
  const isLow = !!place && place.top > y + height / 2
  stage.bannerHeight = isLow ? Math.max(0, (y + height - place.top) / unit) : 0
}
