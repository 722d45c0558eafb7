/** A configuration table: its rows are numbered from 1 in the order in which they are written. */
import { TConfig } from '../framework/TConfig.ts'

export function table<Row extends object>(name: string, rows: readonly Row[]) {
  const reader = new TConfig<Row & { id: number }>(name)
  reader.initByArray(rows.map((row, index) => Object.assign(row, { id: index + 1 })))
  return reader
}
