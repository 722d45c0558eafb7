/** A configuration table: its rows are numbered from 1 in the order in which they are written. */
import { TConfig } from '../framework/index.ts'

export function table<Row extends { id: number }>(name: string, rows: readonly Omit<Row, 'id'>[]) {
  const reader = new TConfig<Row>(name)
  reader.initByArray(rows.map((row, index) => Object.assign(row, { id: index + 1 }) as Row))
  return reader
}
