/** The card of a chapter: its cover, title and levels, what it brings, and how far the player is. */
import { buttons, INK, PAPER, SOFT_INK } from '../art/palette.ts'
import { box, drawing, group, pic, picture, text } from '../art/scene.ts'
import { card, rimOf } from '../art/ui/index.ts'
import { Cfg, type ChapterCfg, MyConstans, startRun } from '../data/index.ts'
import { forever, type Node, type Shape, type Shapes, scaleTo } from '../engine/index.ts'
import { gameEvents } from '../framework/index.ts'
import { needsGuide } from '../popups/guides.ts'
import { item } from '../shell/item.ts'
import { type ChapterCard, cardsOfPage } from './chapterCards.ts'
import { BADGE_PICTURE, rewardBadge } from './rewardBadge.ts'

const { msg } = MyConstans
const WIDTH = 334
const HEIGHT = 260

/** Read while the module loads: so the build learns of the pictures. */
const chapters = [Cfg.Chapter, Cfg.ChapternewYear, Cfg.ChaptergaoKao].flatMap(table => table.filter({}))
const coverArt = ({ Texture }: ChapterCfg) => `scene/cover/${Texture}` as const
const covers = new Map(chapters.map(row => [row.Texture, picture(coverArt(row), 314)]))
export const coversOfPage = (page: number) => cardsOfPage(page).map(({ row }) => coverArt(row))

const paper = (fill: string) => (card(0, 0, WIDTH, HEIGHT, undefined, { fill }).look as Shapes).shapes
const frame = (card(0, 0, WIDTH + 18, HEIGHT + 18, undefined, { fill: '#ff8a3d', round: 37 }).look as Shapes).shapes
const shapes = (list: readonly Shape[]): Shapes => ({ kind: 'shapes', shapes: list })
const states = ['finished', 'current', 'locked'] as const
const grounds = [shapes(paper('#fffdf7')), shapes([...frame, ...paper('#fff3c4')]), shapes(paper('#f3ead9'))]
const colours = ['#45ad5e', buttons.ribbon, '#a38f7d']

const lock: Shape[] = [
  { path: 'M-17,4 V-16 A17,17 0 0 1 17,-16 V4', stroke: INK, width: 19 },
  { path: 'M-17,4 V-16 A17,17 0 0 1 17,-16 V4', stroke: '#dcd8e6', width: 10 },
  { box: [-30, -38, 60, 48], round: 11, fill: '#ffc93c', stroke: INK, width: 4 },
  { box: [-24, -31, 48, 8], round: 4, fill: '#e9ad22' },
  { circle: [0, -9, 7], fill: INK },
  { box: [-3, -25, 6, 16], round: 3, fill: INK },
]

/** In the upper left corner, following its curve. */
const tab = (fill: string): Shape => ({
  path: 'M-53,21 V-2 Q-53,-21 -25,-21 H53 V7 Q53,21 39,21 Z',
  fill,
  stroke: INK,
  width: 4,
})

const left = { anchor: [0, 0.5] } as const

const scene = {
  ground: drawing([], 0, 0, [WIDTH, HEIGHT], { frames: grounds }),
  spriteCover: pic('scene/cover/1', 0, 38, 314),
  nodeLock: box(0, 38, 314, 164, { fill: '#f6ecda84', round: 18 }, { '#lock': drawing(lock, 0, 4, [60, 80], { scale: 0.84 }) }),
  tab: drawing(
    [],
    -114,
    109,
    [106, 42],
    { frames: colours.map(fill => shapes([tab(fill)])) },
    { labelOrder: text('', 0, 0, 27, { outlineWidth: 5 }) },
  ),
  nodeTitle: group(0, 0, { labelTitle: text('', -145, -72, 42, { ...left, outlineWidth: 0 }) }),
  labelLevels: text('', 0, 0, 37, { colour: SOFT_INK }),
  nodeFinish: pic('stamp-passed', 116, -74, 80),
  nodeReward: drawing(
    [
      { circle: [0, -5, 37], fill: INK, opacity: 0.22 },
      { circle: [0, 0, 37], fill: PAPER, stroke: INK, width: 4 },
    ],
    138,
    98,
    [74, 74],
    {},
    {
      spriteReward: pic('wrapped-gift', 0, 0, BADGE_PICTURE),
      labelReward: text('', 0, -42, 22, { outline: PAPER, outlineWidth: 8, align: 'center', lineHeight: 24 }),
    },
  ),
  nodeHand: pic('guide-hand', 118, -96, 86),
}

const style = (label: Node, more: object) => {
  if (label.look?.kind === 'text') label.look = { ...label.look, ...more }
  label.fitText()
}

export const levelItem = item([WIDTH, HEIGHT], scene, (v, n) => {
  let shown: ChapterCard
  v.click(v.node, function clickHandle() {
    if (shown.state === 'locked') {
      v.showTipsUI('请先通关上一章')
      return
    }
    startRun(shown.order - 1)
    gameEvents.emit(msg.showGameView)
    gameEvents.emit('nextGuide')
  })

  return (data: ChapterCard) => {
    shown = data
    const { order, row, state, levels } = data
    const kind = states.indexOf(state)
    const isLocked = state === 'locked'
    n.ground.frame(kind + 1)
    n.tab.frame(kind + 1)
    n.labelOrder.text = `第${order}章`
    style(n.labelOrder, { colour: PAPER, outline: rimOf(colours[kind]!) })
    n.spriteCover.look = covers.get(row.Texture) ?? null
    n.nodeLock.active = isLocked
    n.nodeFinish.active = state === 'finished'
    n.nodeTitle.active = !isLocked
    n.labelTitle.text = row.Title
    n.labelLevels.text = levels
    n.labelLevels.anchorX = isLocked ? 0.5 : 0
    const isLong = levels.length > 5
    if (isLocked) {
      style(n.labelLevels, { size: 37, outlineWidth: 0 })
      n.labelLevels.at(0, -88)
    } else {
      style(n.labelLevels, { size: isLong ? 24 : 27, outlineWidth: 0 })
      n.labelLevels.at(-137, -108)
    }

    const badge = rewardBadge(row)
    n.nodeReward.active = !!badge
    if (badge) {
      n.spriteReward.look = badge.look
      n.labelReward.text = badge.words ?? ''
    }
    n.nodeHand.active = state === 'current' && !needsGuide('first')
    if (n.nodeHand.active) n.nodeHand.run(forever(scaleTo(1.2, 0.3), scaleTo(1, 0.3)))
  }
})
