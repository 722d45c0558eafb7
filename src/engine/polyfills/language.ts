/**
 * A polyfill for each function of the language that the game uses and older phones lack. All are loaded before anything else.
 */

/** Adds those functions that `owner` lacks. */
export function complete(owner: object, functions: Record<string, unknown>) {
  for (const name of Object.keys(functions))
    if (!(name in owner)) Object.defineProperty(owner, name, { value: functions[name], writable: true, configurable: true })
}

type Test = (one: unknown, index: number, all: unknown[]) => unknown

/** Negative indexes count from the end. */
const fromStart = ({ length }: ArrayLike<unknown>, index: number) => (index < 0 ? length + index : index)

function flat(list: unknown[], depth = 1): unknown[] {
  const all: unknown[] = []
  for (const one of list) {
    if (depth > 0 && Array.isArray(one)) for (const each of flat(one, depth - 1)) all.push(each)
    else all.push(one)
  }
  return all
}

function findLastIndex(list: unknown[], test: Test) {
  let index = list.length - 1
  while (index >= 0 && !test(list[index], index, list)) index--
  return index
}

complete(Array.prototype, {
  at(this: unknown[], index = 0) {
    return this[fromStart(this, index)]
  },
  flat(this: unknown[], depth?: number) {
    return flat(this, depth)
  },
  flatMap(this: unknown[], change: Test) {
    return flat(this.map(change))
  },
  findLast(this: unknown[], test: Test) {
    return this[findLastIndex(this, test)]
  },
  findLastIndex(this: unknown[], test: Test) {
    return findLastIndex(this, test)
  },
  with(this: unknown[], index: number, one: unknown) {
    const changed = this.slice()
    changed[fromStart(this, index)] = one
    return changed
  },
})

complete(String.prototype, {
  at(this: string, index = 0) {
    return this[fromStart(this, index)]
  },
  replaceAll(this: string, old: string | RegExp, fresh: string) {
    return this.replace(typeof old === 'string' ? new RegExp(old.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&'), 'g') : old, fresh)
  },
  matchAll(this: string, pattern: RegExp) {
    const matches: RegExpExecArray[] = []
    const search = new RegExp(pattern.source, pattern.flags)
    for (let match = search.exec(this); match; match = search.exec(this)) {
      matches.push(match)
      if (match[0] === '') search.lastIndex++
    }
    return matches[Symbol.iterator]()
  },
})

complete(Object, {
  hasOwn: (owner: object, name: string) => Object.getOwnPropertyDescriptor(owner, name) !== undefined,
  fromEntries(pairs: Iterable<[string, unknown]>) {
    const made: Record<string, unknown> = {}
    for (const [name, value] of pairs) made[name] = value
    return made
  },
})
