/** Event emitter. A listener can have an owner: then `offAll` removes it with all others of that owner. */
import { faults } from './faults.ts'

// biome-ignore lint/suspicious/noExplicitAny: each event has arguments of its own
type Listener = (...args: any[]) => void
/** Event names, and the arguments of each. */
export type Table = Record<string, readonly unknown[]>
type NameIn<Payloads> = keyof Payloads & string

export class Events<Payloads extends { [Name in keyof Payloads]: readonly unknown[] } = Table> {
  private listeners = new Map<string, { call: Listener; owner?: object; once?: boolean }[]>()

  on<Name extends NameIn<Payloads>>(name: Name, call: (...args: Payloads[Name]) => unknown, owner?: object) {
    this.add(name, { call, owner })
  }

  once<Name extends NameIn<Payloads>>(name: Name, call: (...args: Payloads[Name]) => unknown, owner?: object) {
    this.add(name, { call, owner, once: true })
  }

  /** Without `call`, removes all listeners of that owner to this event; without an owner, all listeners to it. */
  off(name: NameIn<Payloads>, call?: Listener, owner?: object) {
    const kept = (this.listeners.get(name) ?? []).filter(l => (call && l.call !== call) || (owner && l.owner !== owner))
    this.listeners.set(name, kept)
  }

  /** Removes all listeners of `owner`. */
  offAll(owner: object) {
    for (const [name, list] of this.listeners) {
      this.listeners.set(
        name,
        list.filter(l => l.owner !== owner),
      )
    }
  }

  emit<Name extends NameIn<Payloads>>(name: Name, ...args: Payloads[Name]) {
    for (const listener of this.listeners.get(name) ?? []) {
      if (!this.listeners.get(name)!.includes(listener)) continue
      if (listener.once) this.off(name, listener.call, listener.owner)
      try {
        listener.call(...args)
      } catch (error) {
        faults.report(error, name)
      }
    }
  }

  private add(name: string, listener: { call: Listener; owner?: object; once?: boolean }) {
    this.listeners.set(name, [...(this.listeners.get(name) ?? []), listener])
  }
}
