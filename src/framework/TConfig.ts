/** A configuration table: rows by id, read in the order of their ids. */
export class TConfig<Row extends { id: number }> {
  rows: readonly Row[] = []
  private byId = new Map<number, Row>()

  constructor(public _name = '') {}

  initByArray(rows: readonly Row[]) {
    this.rows = [...rows].sort((a, b) => a.id - b.id)
    this.byId = new Map(this.rows.map(row => [row.id, row]))
  }

  /** An id may also be given as text, such as '12'. */
  get(id: Row['id'] | string) {
    return this.byId.get(Number(id))
  }

  get count() {
    return this.rows.length
  }

  /** The first row with all these values; a text is never equal to a number. */
  find(query: Partial<Row>) {
    return this.rows.find(row => fits(row, query))
  }

  filter(query: Partial<Row>) {
    return this.rows.filter(row => fits(row, query))
  }
}

function fits<Row extends object>(row: Row, query: Partial<Row>) {
  return Object.entries(query).every(([field, value]) => row[field as keyof Row] === value)
}
