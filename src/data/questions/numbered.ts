/** Ids for the rows of a question bank that do not hang on its other sets. */

/** Where rows go on for which there is no room before the next set. */
const BEYOND = 1000

/** Each set stands under the id of its first row. One that has grown takes no id from its neighbours. */
export function numbered<Row extends object>(sets: Readonly<Record<number, readonly Row[]>>) {
  const firsts = Object.keys(sets).map(Number)
  return firsts.flatMap((first, set) => {
    const next = firsts[set + 1] ?? Infinity
    return sets[first]!.map((row, i) => ({ ...row, id: first + i < next ? first + i : first * BEYOND + i }))
  })
}
