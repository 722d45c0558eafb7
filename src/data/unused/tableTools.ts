/** Operations on the configuration tables that nothing calls yet: all tables come with the program. */
import { environment } from '../../engine/environment.ts'
import type { TConfig } from '../../framework/index.ts'
import { Cfg } from '../Cfg.ts'

interface Row {
  id: number
}
type Rows = Record<string, Row>
type Table = Pick<TConfig<Row>, 'initByArray'>

/** The tables by the last part of their documents' paths. */
const tables = new Map<string, Table>([
  ...Object.entries(Cfg),
  ['Chapter_newYear', Cfg.ChapternewYear],
  ['Chapter_gaoKao', Cfg.ChaptergaoKao],
])
/** Seconds that a document may take. */
const LIMIT = 5
/** The percentage of a loading bar that loading tables fills at most. */
const SHARE = 10

/** Rows by their ids. An error page or a message of the server must not empty a table. */
function isRows(answer: unknown): answer is Rows {
  const entries = Object.entries(answer ?? {})
  return entries.length > 0 && entries.every(([id, row]) => Number(id) > 0 && row?.id === Number(id))
}

async function fetchRows(address: string): Promise<Rows | undefined> {
  try {
    const { status, text } = await environment.request(address, { method: 'GET', type: 'application/json' }, LIMIT)
    const answer: unknown = status === 200 ? JSON.parse(text) : undefined
    if (isRows(answer)) return answer
    console.warn(`${address} answered ${status}, without rows`)
  } catch (error) {
    console.warn(`${address}:`, error)
  }
  return undefined
}

const initByMap = (table: Table, rows: Rows) => table.initByArray(Object.values(rows))

export const unusedOfCfg = {
  initByMap,
  getAll: <R extends Row>(table: TConfig<R>) => Object.fromEntries(table.rows.map(row => [row.id, row])),
  forEach: <R extends Row>(table: TConfig<R>, call: (row: R) => void) => table.rows.forEach(row => void call(row)),

  /** How many tables `initRemoteJson` has loaded. */
  cfgLoadNum: 0,

  /** Replaces a table's rows by those of the document at `path` + '.json', or of the release's own one. */
  async initRemoteJson(path: string, label?: { text: string }, progressBar?: { progress: number }) {
    const name = path.split('/').at(-1)!
    const remote = await fetchRows(`${path}.json`)
    const rows = remote ?? (await fetchRows(`config/${name}.json`))
    if (!rows) return
    const table = tables.get(name)
    if (!table) {
      console.warn(`Cfg.initRemoteJson null, ${name}`)
      if (remote) return
      throw new Error(`There is no table ${name}`)
    }
    initByMap(table, rows)
    const percent = Math.min(++this.cfgLoadNum, SHARE)
    if (label) label.text = `${percent}%`
    if (progressBar) progressBar.progress = percent / 100
  },

  HasTag: ({ tags }: { tags?: readonly unknown[] }, tag: unknown) => tags?.includes(tag) ?? false,

  /** An element of one of the record's lists; `fallback` where it is missing, 0, false or empty. */
  selectArray: <Value>(record: Record<string, readonly Value[] | undefined>, key: string, index: number, fallback: Value) =>
    record[key]?.[index] || fallback,
}
