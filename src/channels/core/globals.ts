/** Global objects of the hosts, and global functions that the game offers them. */

type Members = Record<string | symbol, unknown>

/** The host's global object; undefined where the game runs elsewhere. Some hosts spread their functions over two names. */
export function hostObject<Runtime extends object>(...names: string[]) {
  const found = names.map(name => (globalThis as Members)[name]).filter(Boolean) as Members[]
  return (new Set(found).size > 1 ? joined(found) : found[0]) as Runtime | undefined
}

/** One object out of several: each member comes from the first that has it. */
const joined = (parts: Members[]) =>
  new Proxy({} as Members, {
    get(_, member) {
      const part = parts.find(each => each[member] !== undefined)
      const value = part?.[member]
      return typeof value === 'function' ? value.bind(part) : value
    },
  })

// biome-ignore lint/suspicious/noExplicitAny: each shell passes what it likes, and every function checks it
type Functions = Record<string, (...args: any[]) => unknown>

/** Catches errors in the functions that a native app calls, as they could stop the app. */
export const guarded = (functions: Functions): Functions =>
  Object.fromEntries(
    Object.entries(functions).map(([name, call]) => [
      name,
      (...args) => {
        try {
          return call(...args)
        } catch (error) {
          console.error(`[${name}]`, error)
        }
      },
    ]),
  )

/** Functions that native shells and portals call by name. */
export const installGlobals = (functions: Functions) => void Object.assign(globalThis, guarded(functions))
