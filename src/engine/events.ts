/** Named events with owners: an owner's listeners leave together. */
// biome-ignore lint/suspicious/noExplicitAny: each event has arguments of its own
type Listener = (...args: any[]) => void
/** What is told with an event: what `Told` says, else nothing. Names reckoned at run time are not checked. */
export type ToldWith<Name extends string, Told> = string extends Name
  ? Parameters<Listener>
  : Name extends keyof Told
    ? Extract<Told[Name], readonly unknown[]>
    : []

export class Events<Told = unknown> {
  private listeners = new Map<string, { call: Listener; owner?: object; once?: boolean }[]>()

  on<Name extends string>(name: Name, call: (...told: ToldWith<Name, Told>) => unknown, owner?: object) {
    this.add(name, { call, owner })
  }

  once<Name extends string>(name: Name, call: (...told: ToldWith<Name, Told>) => unknown, owner?: object) {
    this.add(name, { call, owner, once: true })
  }

  /** Without `call`, every listener of that owner (or, without owner, of that name) leaves. */
  off(name: string, call?: Listener, owner?: object) {
    const kept = (this.listeners.get(name) ?? []).filter(l => (call && l.call !== call) || (owner && l.owner !== owner))
    this.listeners.set(name, kept)
  }

  /** Removes everything that `owner` listens to. */
  leave(owner: object) {
    for (const [name, list] of this.listeners) {
      this.listeners.set(
        name,
        list.filter(l => l.owner !== owner),
      )
    }
  }

  emit<Name extends string>(name: Name, ...told: ToldWith<Name, Told>) {
    for (const listener of this.listeners.get(name) ?? []) {
      if (!this.listeners.get(name)!.includes(listener)) continue
      if (listener.once) this.off(name, listener.call, listener.owner)
      listener.call(...told)
    }
  }

  private add(name: string, listener: { call: Listener; owner?: object; once?: boolean }) {
    this.listeners.set(name, [...(this.listeners.get(name) ?? []), listener])
  }
}
