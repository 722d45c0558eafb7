/** A chapter's card: cover, title, level numbers, reward, and whether the chapter is finished, current or locked. */
import { buttons, INK, PAPER, SOFT_INK } from '../art/palette.ts'
import { area, drawing, group, pic, picture, text } from '../art/scene.ts'
import { cardLook, padlock, popIn, rattle, rimOf } from '../art/ui/index.ts'
import { Cfg, type ChapterCfg, MyConstans, startRun } from '../data/index.ts'
import { forever, type Node, type NodesOf, type Picture, type Shape, type Shapes, scaleTo } from '../engine/index.ts'
import { whenResized } from '../engine/ui/column.ts'
import { gameEvents } from '../framework/index.ts'
import { needsGuide } from '../popups/guides.ts'
import { item } from '../shell/item.ts'
import { type ChapterCard, cardsOfPage } from './chapterCards.ts'
import { BADGE_PICTURE, rewardBadge } from './rewardBadge.ts'

const { msg } = MyConstans
const WIDTH = 334
/** A card's height on the shortest screens; taller cards show more of their covers. */
const HEIGHT = 260
const COVER = { width: 314, low: 164, high: 262, inset: 10, round: 18 }
/** The greatest height of a cover that is shown: the rest is only ground. Still taller cards get larger text instead. */
const MAX_COVER = 236
const MAX_LETTERS = 1.2

/** Registered at import time, so that the build bundles these pictures. */
const chapters = [Cfg.Chapter, Cfg.ChapternewYear, Cfg.ChaptergaoKao].flatMap(({ rows }) => rows)
const coverArt = ({ Texture }: ChapterCfg) => `scene/cover/${Texture}` as const
const covers = new Map(chapters.map(row => [row.Texture, picture(coverArt(row), COVER.width) as Picture]))
export const coversOfPage = (page: number) => cardsOfPage(page).map(({ row }) => coverArt(row))
export const badgesOfPage = (page: number) => cardsOfPage(page).flatMap(({ row }) => rewardBadge(row)?.look.art ?? [])

const shapes = (list: readonly Shape[]): Shapes => ({ kind: 'shapes', shapes: list })

/** The tab with the chapter's number, in the card's upper left corner. */
const tab = (fill: string): Shape => ({
  path: 'M-53,21 V-2 Q-53,-21 -25,-21 H53 V7 Q53,21 39,21 Z',
  fill,
  stroke: INK,
  width: 4,
})

/** Shapes in the card's colour that round the lower corners of a cropped cover. */
function corners(fill: string): Shape {
  const x = COVER.width / 2 + 1
  const r = COVER.round + 1
  return { path: `M${-x},1 V${-r} Q${-x},0 ${r - x},0 H${x - r} Q${x},0 ${x},${-r} V1 Z`, fill }
}

const lookOf = (colour: string, paper: string) => ({
  colour,
  paper,
  tab: shapes([tab(colour)]),
  corners: shapes([corners(paper)]),
})
const looks = {
  finished: lookOf('#45ad5e', '#fffdf7'),
  current: lookOf(buttons.ribbon, '#fff3c4'),
  locked: lookOf('#a38f7d', '#f3ead9'),
}

function groundOf(state: ChapterCard['state'], height: number) {
  const sheet = (fill: string, grow = 0, round?: number) =>
    cardLook({ width: WIDTH + grow, height: height + grow, fill, round }).shapes
  const paper = sheet(looks[state].paper)
  return shapes(state === 'current' ? [...sheet('#ff8a3d', 18, 37), ...paper] : paper)
}

/** Dims the cover of a locked chapter, from its upper edge down. */
const veil = (height: number) =>
  shapes([{ box: [-COVER.width / 2, -height, COVER.width, height], round: COVER.round, fill: '#f6ecda84' }])

const left = { anchor: [0, 0.5] } as const

const scene = {
  ground: drawing([], 0, 0, [WIDTH, HEIGHT]),
  spriteCover: pic('scene/cover/1', 0, 0, COVER.width),
  corners: drawing([], 0, 0, [0, 0]),
  nodeLock: area(0, 0, 0, 0, { children: { lock: padlock(0, 0, 68) } }),
  tab: drawing([], -114, 0, [106, 42], { children: { labelOrder: text('', 0, 0, 27, { outlineWidth: 5 }) } }),
  nodeTitle: group(0, 0, { children: { labelTitle: text('', -145, 0, 42, { ...left, outlineWidth: 0 }) } }),
  labelLevels: text('', 0, 0, 37, { colour: SOFT_INK }),
  nodeFinish: pic('stamp-passed', 116, 0, 80),
  nodeReward: drawing(
    [
      { circle: [0, -5, 37], fill: INK, alpha: 0.22 },
      { circle: [0, 0, 37], fill: PAPER, stroke: INK, width: 4 },
    ],
    138,
    0,
    [74, 74],
    {
      children: {
        spriteReward: pic('wrapped-gift', 0, 0, BADGE_PICTURE),
        labelReward: text('', 0, -42, 26, { outline: PAPER, outlineWidth: 8, align: 'center', lineHeight: 28 }),
      },
    },
  ),
  nodeHand: pic('guide-hand', 118, 0, 86),
}

type Nodes = NodesOf<typeof scene>

/** Lays out the card for its height: the taller, the more of its cover shows. */
function layOut(n: Nodes, { state, row }: ChapterCard, height: number) {
  const cover = Math.min(MAX_COVER, COVER.low + height - HEIGHT)
  const top = height / 2
  const edge = top - COVER.inset - cover
  /** The middle of the strip under the cover, and the scale of the letters on it. */
  const strip = (edge - top) / 2
  const letters = Math.min(MAX_LETTERS, (edge + top) / (HEIGHT - COVER.inset - COVER.low))
  n.ground.show(groundOf(state, height))
  n.corners.show(looks[state].corners)
  n.spriteCover.show({ ...covers.get(row.Texture)!, fill: cover / COVER.high, fillFrom: 'top' })
  n.nodeLock.show(veil(cover))
  n.spriteCover.y = top - COVER.inset - COVER.high / 2
  n.corners.y = edge
  n.nodeLock.y = edge + cover
  n.lock.y = -cover / 2
  n.tab.y = top - 21
  n.nodeReward.y = top - 32
  n.labelTitle.scale = n.labelLevels.scale = letters
  n.labelTitle.y = strip + 15 * letters
  n.labelLevels.y = strip - (state === 'locked' ? 1 : 21 * letters)
  n.nodeFinish.y = strip + 13
  n.nodeHand.y = strip - 9
}

function showWords(n: Nodes, { order, row, state, levels }: ChapterCard) {
  const isLocked = state === 'locked'
  const { tab, colour } = looks[state]
  n.tab.show(tab)
  n.labelOrder.text = `第${order}章`
  n.labelOrder.restyle({ colour: PAPER, outline: rimOf(colour) })
  n.nodeTitle.active = !isLocked
  n.labelTitle.text = row.Title
  n.labelLevels.text = levels
  n.labelLevels.anchorX = isLocked ? 0.5 : 0
  n.labelLevels.x = isLocked ? 0 : -137
  n.labelLevels.restyle({ size: isLocked ? 37 : 27, outlineWidth: 0 })
}

function showReward({ nodeReward, spriteReward, labelReward }: Nodes, row: ChapterCfg) {
  const badge = rewardBadge(row)
  nodeReward.active = !!badge
  if (!badge) return
  spriteReward.look = badge.look
  labelReward.text = badge.words ?? ''
  // Keeps the text within the card, since the next card would cover the rest.
  labelReward.x = Math.min(0, WIDTH / 2 - 4 - nodeReward.x - labelReward.width / 2)
}

/** The hand points at the current chapter, unless a guide already does. */
function showHand(hand: Node, isCurrent: boolean) {
  hand.active = isCurrent && !needsGuide('first')
  hand.stop()
  if (hand.active) popIn(hand, forever(scaleTo(1.2, 0.3), scaleTo(1, 0.3)))
}

export const levelItem = item([WIDTH, HEIGHT], scene, (v, n) => {
  let shown: ChapterCard | undefined
  v.click(v.node, function clickHandle() {
    if (shown!.state === 'locked') {
      n.lock.stop()
      n.lock.run(rattle(13, 2))
      v.showTipsUI('请先通关上一章')
      return
    }
    startRun(shown!.order - 1)
    gameEvents.emit(msg.showGameView)
    gameEvents.emit(msg.nextGuide)
  })
  whenResized(v.node, height => {
    if (shown) layOut(n, shown, height)
  })

  return (chapter: ChapterCard) => {
    shown = chapter
    layOut(n, chapter, v.node.height)
    showWords(n, chapter)
    n.nodeLock.active = chapter.state === 'locked'
    n.nodeFinish.active = chapter.state === 'finished'
    showReward(n, chapter.row)
    showHand(n.nodeHand, chapter.state === 'current')
  }
})
