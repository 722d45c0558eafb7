/** Numbers the rows of a question bank so that one set can grow without changing the ids of the others. */

/** A row whose id would collide with the next set gets its set's first id times this, plus its index. */
const SPARE_IDS = 1000

/** `sets`: the rows of each set, by the id of its first row. */
export function numbered<Row extends object>(sets: Readonly<Record<number, readonly Row[]>>) {
  const firsts = Object.keys(sets).map(Number)
  return firsts.flatMap((first, set) => {
    const next = firsts[set + 1] ?? Infinity
    return sets[first]!.map((row, i) => ({ ...row, id: first + i < next ? first + i : first * SPARE_IDS + i }))
  })
}
