/** The row of dots that tells how far the player is in the chapter: passed, current, to come. */
import { buttons, INK, PAPER, SOFT_INK } from '../../art/palette.ts'
import { drawing, text } from '../../art/scene.ts'
import { GameData } from '../../data/index.ts'
import { backOut, build, type Node, type Shape, scaleTo, sineOut } from '../../engine/index.ts'

/** Positions (x) of the dots, by the chapter's number of levels. */
export type Layout = { readonly [levels: number]: readonly number[] }
export const LevelStatusLayout: Layout = { 3: [10, 100, 190], 4: [10, 70, 130, 190], 5: [-5, 48, 100, 152, 205] }
export const MatchStatusLayout: Layout = { 3: [0, 130, 263], 4: [0, 90, 180, 263], 5: [-10, 60, 130, 200, 270] }

const FUTURE = '#efe3cb'
const PASSED = buttons.go
const CURRENT = '#ffa04d'
const TRACK = '#e6d8be'
const CURRENT_SCALE = 1.2
/** Least gap between two dots. */
const MIN_GAP = 16
/** Numbers of three digits need longer dots. */
const LONG_DOTS = { from: 100, width: 1.4 }

interface DotSize {
  width: number
  radius: number
}
const disc = ({ width, radius }: DotSize, fill: string): Shape => ({
  box: [-width / 2, -radius, width, 2 * radius],
  round: radius,
  fill,
  stroke: INK,
  width: 4,
})

function colourOf(index: number, current: number) {
  if (index === current) return CURRENT
  return index < current ? PASSED : FUTURE
}

/** The dot for one level. */
export class game_levelStatus {
  realIdx = 0
  level = 0
  private spriteStatus: Node
  private labelLevel: Node
  private nodeRight: Node

  constructor(
    parent: Node,
    x: number,
    private size: DotSize,
  ) {
    const { width, radius } = size
    const r = radius / 26
    const tick: Shape = { path: `M${-11 * r},0 L${-3 * r},${9 * r} L${12 * r},${-9 * r}`, stroke: PAPER, width: 7 * r }
    const nodes = build(
      {
        spriteStatus: drawing([disc(size, FUTURE)], x, 0, [width, radius * 2], {
          children: {
            labelLevel: text('', 0, 0, Math.max(28, radius), { outlineWidth: 0 }),
            nodeRight: drawing([tick], 0, 0, [radius, radius], { hidden: true }),
          },
        }),
      },
      parent,
    )
    this.spriteStatus = nodes.spriteStatus
    this.labelLevel = nodes.labelLevel
    this.nodeRight = nodes.nodeRight
  }

  /** `current`: the level that the player is at; `index`: this dot's level. Both count from the mode's first level. */
  init(current: number, index = this.realIdx, level = this.level) {
    this.realIdx = index
    this.level = level
    const { spriteStatus, labelLevel, nodeRight } = this
    const isPassed = index < current
    const isCurrent = index === current
    if (isPassed && !nodeRight.active) {
      nodeRight.scale = 0
      nodeRight.run(scaleTo(1, 0.3, backOut))
    }
    spriteStatus.show({ kind: 'shapes', shapes: [disc(this.size, colourOf(index, current))] })
    spriteStatus.z = isCurrent ? 1 : 0
    spriteStatus.stop()
    spriteStatus.run(scaleTo(isCurrent ? CURRENT_SCALE : 1, 0.25, backOut))
    nodeRight.active = isPassed
    labelLevel.text = isPassed ? '' : String(level)
    labelLevel.restyle({ colour: isCurrent ? INK : SOFT_INK })
  }
}

export interface RowLook {
  layout: Layout
  /** Scale factor for the positions in `layout`; it grows where the dots are long. */
  stretch: number
  radius: number
}

/** Builds the dots for the chapter's levels in the middle of `parent`, on a track that fills up as the player gets on. */
export function statusRow(parent: Node, current: number, { layout, stretch: minStretch, radius }: RowLook) {
  const game = GameData.GetInstance()
  const start = game.getChallengeStartLevels()
  const places = layout[game.getChallengeLevels().length] ?? layout[5]!
  const [first, last] = [places[0]!, places.at(-1)!]
  const count = game.getChallengeLevels().length
  const width = 2 * radius * (start + count < LONG_DOTS.from ? 1 : LONG_DOTS.width)
  const nearest = Math.min(...places.slice(1).map((position, i) => position - places[i]!))
  const stretch = Math.max(minStretch, (width + MIN_GAP) / nearest)
  const x = (index: number) => (places[Math.min(index, places.length - 1)]! - (first + last) / 2) * stretch
  const length = x(places.length - 1) - x(0)
  const height = radius * 0.76
  const line = (width: number, fill: string): Shape[] => [{ box: [0, -height / 2, width, height], fill, stroke: INK, width: 4 }]
  const { nodeBar } = build(
    {
      '#track': drawing(line(length, TRACK), x(0), 0, [length, height]),
      nodeBar: drawing([{ box: [0, -height / 2 + 2, length, height - 4], fill: '#8fdd86' }], x(0), 0, [length, height], {
        anchor: [0, 0.5],
      }),
    },
    parent,
  )
  const dots = game.getChallengeLevels().map((_, index) => {
    const dot = new game_levelStatus(parent, x(index), { width, radius })
    dot.init(current, start + index, start + index + 1)
    return dot
  })
  nodeBar.scaleX = Math.max(0, x(current - start) - x(0)) / length

  return {
    width: length + width,
    /** Marks the level that the player has reached. */
    update(now: number) {
      nodeBar.run(scaleTo({ x: (x(now - start) - x(0)) / length, y: 1 }, 0.35, sineOut))
      for (const dot of dots) dot.init(now)
    },
  }
}
