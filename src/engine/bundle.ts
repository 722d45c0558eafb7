/**
 * Packs several small files into one, since each request takes its time on a slow network. A first line of text holds their names
 * and lengths.
 */
type Row = readonly [name: string, length: number]

export function bundle(files: readonly (readonly [name: string, content: Uint8Array])[]): Uint8Array {
  const rows = files.map(([name, { length }]): Row => [name, length])
  const parts = [new TextEncoder().encode(`${JSON.stringify(rows)}\n`), ...files.map(([, content]) => content)]
  const whole = new Uint8Array(parts.reduce((sum, { length }) => sum + length, 0))
  let index = 0
  for (const part of parts) {
    whole.set(part, index)
    index += part.length
  }
  return whole
}

export function unbundle(whole: Uint8Array<ArrayBuffer>): Map<string, Uint8Array<ArrayBuffer>> {
  const head = whole.indexOf(10)
  const rows: Row[] = JSON.parse(new TextDecoder().decode(whole.subarray(0, head)))
  const files = new Map<string, Uint8Array<ArrayBuffer>>()
  let index = head + 1
  for (const [name, length] of rows) {
    files.set(name, whole.subarray(index, index + length))
    index += length
  }
  return files
}
