/** The shortest way to put a painting right, whatever has been done to it. */
const HELD = 3

interface Step {
  table: readonly number[]
  stack: readonly number[]
  taps: readonly number[]
}

/** Colours of areas and dropper after a tap on an area; null if the dropper has no room for its colour, or none to give. */
export function tapped(table: readonly number[], stack: readonly number[], area: number) {
  const filled = table[area]! >= 0
  if (filled ? stack.length >= HELD : stack.length === 0) return null
  const colour = filled ? -1 : stack.at(-1)!
  return { table: table.with(area, colour), stack: filled ? [...stack, table[area]!] : stack.slice(0, -1) }
}

const found = new Map<string, readonly number[]>()

/** Which areas to tap, in order. */
export function leastTaps(table: readonly number[], stack: readonly number[]): readonly number[] {
  const name = `${table} ${stack}`
  const taps = found.get(name) ?? search(table, stack)
  found.set(name, taps)
  return taps
}

function search(table: readonly number[], stack: readonly number[]): readonly number[] {
  const seen = new Set<string>()
  let steps: Step[] = [{ table, stack, taps: [] }]
  while (steps.length > 0) {
    const next: Step[] = []
    for (const step of steps) {
      if (step.table.every((colour, area) => colour === area)) return step.taps
      for (const area of table.keys()) {
        const then = tapped(step.table, step.stack, area)
        const name = then && `${then.table} ${then.stack}`
        if (!then || !name || seen.has(name)) continue
        seen.add(name)
        next.push({ ...then, taps: [...step.taps, area] })
      }
    }
    steps = next
  }
  return []
}
