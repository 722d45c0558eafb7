/** Values that arrive while the game runs, such as the answers of login and backend. Other code may watch them. */
export interface Observable<Value> {
  value: Value
}

/** Has hooks named `on_` + value name + `_vc`, which get each new value. */
type Watcher = object

export class fw_ruvo_BlackBoard {
  private watchers = new Set<Watcher>()

  readonly bms_token = this.observable('bms_token', '')
  readonly bms_isNew = this.observable('bms_isNew', false)
  readonly sys_openId = this.observable('sys_openId', '')
  readonly sys_user_id = this.observable<string | number>('sys_user_id', '')
  readonly bms_launchConfig = this.observable<Record<string, unknown>>('bms_launchConfig', {})

  constructor(extendPropertys: Record<string, unknown> = {}) {
    Object.assign(this, extendPropertys)
  }

  watch(watcher: Watcher) {
    this.watchers.add(watcher)
  }

  private observable<Value>(name: string, value: Value): Observable<Value> {
    const tell = (fresh: Value) => {
      for (const watcher of this.watchers)
        (watcher as Record<string, ((value: Value) => void) | undefined>)[`on_${name}_vc`]?.(fresh)
    }
    return {
      get value() {
        return value
      },
      set value(fresh) {
        value = fresh
        tell(fresh)
      },
    }
  }
}
