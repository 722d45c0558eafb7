/** Event emitter. A listener can have an owner: then `offAll` removes it with all others of that owner. */
import { faults } from './faults.ts'

// biome-ignore lint/suspicious/noExplicitAny: each event has arguments of its own
type Callback = (...args: any[]) => void

interface Listener {
  call: Callback
  owner?: object
  once?: boolean
}

type NameIn<Payloads> = keyof Payloads & string

/** `Payloads`: the names of all events, and the arguments of each. */
export class Events<Payloads extends { [Name in keyof Payloads]: readonly unknown[] } = Record<string, readonly unknown[]>> {
  private listeners = new Map<string, Listener[]>()

  on<Name extends NameIn<Payloads>>(name: Name, call: (...args: Payloads[Name]) => unknown, owner?: object) {
    this.add(name, { call, owner })
  }

  once<Name extends NameIn<Payloads>>(name: Name, call: (...args: Payloads[Name]) => unknown, owner?: object) {
    this.add(name, { call, owner, once: true })
  }

  /** Without `call`, removes all listeners of that owner to this event; without an owner, all listeners to it. */
  off(name: NameIn<Payloads>, call?: Callback, owner?: object) {
    const kept = (this.listeners.get(name) ?? []).filter(l => (call && l.call !== call) || (owner && l.owner !== owner))
    this.listeners.set(name, kept)
  }

  /** Removes all listeners of `owner`. */
  offAll(owner: object) {
    for (const [name, list] of this.listeners) {
      const others = list.filter(listener => listener.owner !== owner)
      this.listeners.set(name, others)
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

  private add(name: string, listener: Listener) {
    this.listeners.set(name, [...(this.listeners.get(name) ?? []), listener])
  }
}
