/** How a dropper moves colours, and the fewest taps that put a painting right, whatever has been done to it. */

export interface Paint {
  /** The colour that each area holds, -1 for none. */
  readonly fillTable: readonly number[]
  /** The colours in the dropper, the last one on top. */
  readonly fillStack: readonly number[]
}

/** How many colours the dropper holds. */
const HELD = 3

/** The colours after a tap on an area; null if the dropper has no room for its colour, or none to give. */
export function tapped({ fillTable, fillStack }: Paint, area: number): Paint | null {
  const colour = fillTable[area]!
  if (colour >= 0) {
    if (fillStack.length >= HELD) return null
    return { fillTable: fillTable.with(area, -1), fillStack: [...fillStack, colour] }
  }
  if (fillStack.length === 0) return null
  return { fillTable: fillTable.with(area, fillStack.at(-1)!), fillStack: fillStack.slice(0, -1) }
}

const nameOf = ({ fillTable, fillStack }: Paint) => `${fillTable} ${fillStack}`

// biome-ignore lint/plugin: the same question has the same answer in every level.
const found = new Map<string, readonly number[]>()

/** Which areas to tap, in order. */
export function leastTaps(paint: Paint): readonly number[] {
  const name = nameOf(paint)
  const taps = found.get(name) ?? search(paint)
  found.set(name, taps)
  return taps
}

interface Step {
  paint: Paint
  taps: readonly number[]
}

/** Tries all that one tap can do, then all that two can do, and so on. */
function search(paint: Paint): readonly number[] {
  const seen = new Set<string>()
  let steps: Step[] = [{ paint, taps: [] }]
  while (steps.length > 0) {
    const next: Step[] = []
    for (const { paint, taps } of steps) {
      if (paint.fillTable.every((colour, area) => colour === area)) return taps
      for (const area of paint.fillTable.keys()) {
        const after = tapped(paint, area)
        if (!after || seen.has(nameOf(after))) continue
        seen.add(nameOf(after))
        next.push({ paint: after, taps: [...taps, area] })
      }
    }
    steps = next
  }
  return []
}
