/** Lies on the card while a level loads: a page of an exercise book, on which a pencil sets the dots after "loading". */
import { SOFT_INK } from '../../art/palette.ts'
import { drawing, pic, text } from '../../art/scene.ts'
import { call, fadeIn, fadeOut, forever, jumpTo, type Node, type Shape, textWidth, wait } from '../../engine/index.ts'
import { CARD, type FollowFloor } from '../../levels/levelCard.ts'

/** Seconds until the page covers the old level: a shorter wait is not seen at all. */
const DELAY = 0.4

const WORDS = '加载中'
const SIZE = 54
/** The distance between two lines, and the y of the one on which the words stand, from the card's middle. */
const PITCH = 92
const LINE = -20
const wordsWidth = textWidth(WORDS, SIZE)
const dotWidth = textWidth('.', SIZE)
const START = -(wordsWidth + 3 * dotWidth) / 2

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
  const label = pencil.parent!.child('labelLoading')!
  const show = (dots: number) => call(() => void (label.text = WORDS + '.'.repeat(dots)))
  const hop = (dots: number) => {
    const x = START + wordsWidth + (dots - 0.5) * dotWidth
    return [jumpTo(x, LINE + 12, 0.25, { height: 16, count: 1 }), show(dots), wait(0.3)]
  }
  pencil.run(forever(show(0), ...hop(1), ...hop(2), ...hop(3), wait(0.6)))
}

export const loadingPage = (follow: FollowFloor) => ({
  nodeLoading: drawing(
    [],
    0,
    CARD.y + CARD.height / 2,
    [CARD.width, CARD.height],
    { hidden: true, blocks: true, setUp: follow((node, floor) => node.show({ kind: 'shapes', shapes: page(floor) })) },
    {
      labelLoading: text(WORDS, START, LINE + 32, SIZE, { anchor: [0, 0.5], colour: SOFT_INK, outlineWidth: 0 }),
      '#pencil': pic('pencil', 0, LINE + 12, 120, { anchor: [0.03, 0.05], setUp: write }),
    },
  ),
})

/** Covers the old level, which takes no more taps from now on. */
export function showLoading({ nodeLoading, nodeContainer }: Record<'nodeLoading' | 'nodeContainer', Node>) {
  nodeLoading.stop()
  nodeLoading.set({ active: true, blocks: true, opacity: 0 })
  nodeLoading.run(
    wait(DELAY),
    fadeIn(0.25),
    call(() => nodeContainer.removeChildren()),
  )
}

export function hideLoading({ nodeLoading }: Record<'nodeLoading', Node>) {
  nodeLoading.stop()
  nodeLoading.blocks = false
  nodeLoading.run(
    fadeOut(0.25),
    call(() => void (nodeLoading.active = false)),
  )
}
