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
    this.keep(name, listener => !!((call && listener.call !== call) || (owner && listener.owner !== owner)))
  }

  /** Removes all listeners of `owner`. */
  offAll(owner: object) {
    for (const name of this.listeners.keys()) this.keep(name, listener => listener.owner !== owner)
  }

  emit<Name extends NameIn<Payloads>>(name: Name, ...args: Payloads[Name]) {
    for (const listener of this.listeners.get(name) ?? []) {
      if (!this.listeners.get(name)!.includes(listener)) continue
      if (listener.once) this.keep(name, other => other !== listener)
      try {
        listener.call(...args)
      } catch (error) {
        faults.report(error, name)
      }
    }
  }

  private keep(name: string, isKept: (listener: Listener) => boolean) {
    this.listeners.set(name, (this.listeners.get(name) ?? []).filter(isKept))
  }

  private add(name: string, listener: Listener) {
    this.listeners.set(name, [...(this.listeners.get(name) ?? []), listener])
  }
}
