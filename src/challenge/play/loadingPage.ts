/** Lies on the card while a level loads: a page of an exercise book, on which a pencil sets the dots after "loading". */
import { SOFT_INK } from '../../art/palette.ts'
import { drawing, pic, text } from '../../art/scene.ts'
import { call, fadeIn, fadeOut, forever, jumpTo, type Node, type Shape, textWidth, wait } from '../../engine/index.ts'
import { CARD, type FollowFloor } from '../../levels/levelCard.ts'

/** Seconds until the player is told: a shorter wait is not seen at all. */
const DELAY = 0.4

const WORDS = '加载中'
const SIZE = 54
/** The distance between two lines, and the y of the one on which the words stand, from the card's middle. */
const PITCH = 92
const LINE = -20
const wordsWidth = textWidth(WORDS, SIZE)
const dotWidth = textWidth('.', SIZE)

function page(floor: number): Shape[] {
  const { x, width, height, round } = CARD
  const low = -height / 2 - floor
  const lines: Shape[] = []
  for (let line = LINE + 3 * PITCH; line > low + 20; line -= PITCH) lines.push({ box: [x, line, width, 3], fill: '#cfe6f2' })
  return [
    { box: [x, low, width, height + floor], round, fill: '#fffaec' },
    ...lines,
    { box: [x + 84, low, 3, height + floor], fill: '#f6c3b8' },
  ]
}

/** The pencil's tip hops to where the next dot comes. */
function write(pencil: Node) {
  const label = pencil.parent!
  const show = (dots: number) => call(() => label.set({ text: WORDS + '.'.repeat(dots) }))
  const hop = (dots: number) => {
    const x = wordsWidth + (dots - 0.5) * dotWidth
    return [jumpTo(x, -20, 0.25, { height: 16, count: 1 }), show(dots), wait(0.3)]
  }
  pencil.run(forever(show(0), ...hop(1), ...hop(2), ...hop(3), wait(0.6)))
}

export const loadingPage = (follow: FollowFloor) => ({
  nodeLoading: drawing([], 0, CARD.y + CARD.height / 2, [CARD.width, CARD.height], {
    hidden: true,
    blocks: true,
    setUp: follow((node, floor) => node.show({ kind: 'shapes', shapes: page(floor) })),
    children: {
      labelLoading: text(WORDS, -(wordsWidth + 3 * dotWidth) / 2, LINE + 32, SIZE, {
        anchor: [0, 0.5],
        colour: SOFT_INK,
        outlineWidth: 0,
        children: { '#pencil': pic('pencil', wordsWidth, -20, 120, { anchor: [0.03, 0.05], setUp: write }) },
      }),
    },
  }),
})

type Nodes = Record<'nodeLoading' | 'labelLoading' | 'nodeContainer', Node>

/** Covers the old level, which takes no more taps from now on. */
export function showLoading({ nodeLoading, labelLoading, nodeContainer }: Nodes) {
  const hasLevel = nodeContainer.children.length > 0
  const appear = [wait(DELAY), fadeIn(0.25)]
  for (const node of [nodeLoading, labelLoading]) node.stop()
  nodeLoading.set({ active: true, blocks: true, opacity: hasLevel ? 0 : 255 })
  labelLoading.opacity = 0
  labelLoading.run(...appear)
  nodeLoading.run(
    ...appear,
    call(() => nodeContainer.removeChildren()),
  )
}

export function hideLoading({ nodeLoading }: Record<'nodeLoading', Node>) {
  nodeLoading.stop()
  nodeLoading.blocks = false
  nodeLoading.run(
    fadeOut(0.25),
    call(() => nodeLoading.set({ active: false })),
  )
}
