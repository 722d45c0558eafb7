/** Stands in for the framework until its modules are there. */
import { Events, wallClock } from '../engine/index.ts'

export const gameEvents = new Events()
export const common = { sceneMgr: undefined as { showTipsUI(text: string): void } | undefined }
export const statsCtl = { sendMsg: (_name: string, _data?: unknown) => {} }
export const bmsCtl = { GetInstance: () => ({ getConditionByTagOutAudit: (_tag: string): boolean => false }) }
export const MyTimeTool = {
  getTime: () => Math.floor(wallClock.now() / 1000),
  getDate: (): string | number => new Date(wallClock.now()).toDateString(),
}

export class TConfig<Row extends { id: number }> {
  private rows = new Map<number, Row>()
  constructor(public _name: string) {}
  initByArray(rows: readonly Row[]) {
    this.rows = new Map([...rows].sort((a, b) => a.id - b.id).map(row => [row.id, row]))
  }
  initByMap(rows: Record<string, Row>) {
    this.initByArray(Object.values(rows))
  }
  get = (id: number | string) => this.rows.get(Number(id))
  getAll = (): Record<string, Row> => Object.fromEntries(this.rows)
  get count() {
    return this.rows.size
  }
  find = (query: Partial<Row>) => this.filter(query)[0]
  filter = (query: Partial<Row>) =>
    [...this.rows.values()].filter(row => Object.entries(query).every(([key, value]) => row[key as keyof Row] === value))
  forEach = (call: (row: Row) => void) => this.rows.forEach(row => void call(row))
}
