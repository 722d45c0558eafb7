/** Huawei's players log in with their real names, and Huawei is told how long they play. */
import { environment } from '../../engine/environment.ts'
import { once, random, storage } from '../../engine/index.ts'
import { attempt, type fw_ruvo_ILoginCtrler, type LoginResult } from '../../framework/index.ts'
import { ProjectConst } from '../../framework/projectConst.ts'
import { huawei, type PlayerEvent } from './runtime.ts'

const EVENT_ID = 'orvex_eventId'
/** Characters for random ids, without those that look alike, such as O and 0. */
const SIGNS = 'ABCDEFGHIJKLMNPQRSTUVWXYZabcdefghijkmnpQrstuvwxyz23456789'

export class kiru_vemo_HuaWeiLoginCtrler implements fw_ruvo_ILoginCtrler {
  private transactionId = ''
  private reportPlay = once(() => {
    this.begin(answer => {
      this.transactionId ||= answer?.transactionId ?? ''
    })
    environment.watchPresence(isThere => (isThere ? this.begin() : this.end()))
  })

  constructor(private host = huawei()) {}

  login(callback: (result?: LoginResult) => void) {
    this.host?.gameLoginWithReal?.({
      forceLogin: 1,
      appid: ProjectConst.AppConst.HUAWEI_APP_ID,
      success: result => {
        callback(result)
        this.reportPlay()
      },
      fail: () => callback(),
    })
  }

  private begin(success: PlayerEvent['success'] = () => {}) {
    this.report({ eventId: eventId(), eventType: 'GAMEBEGIN', success })
  }

  private end() {
    const { transactionId } = this
    if (transactionId) this.report({ eventId: transactionId, eventType: 'GAMEEND', success() {} })
  }

  private report(event: PlayerEvent) {
    attempt('[HuaWeiLoginCtrler]', () => this.host?.submitPlayerEvent?.(event))
  }
}

/** A random id that stays the same for as long as the game is installed. */
function eventId() {
  const saved = storage.get(EVENT_ID)
  if (saved) return saved
  const length = Math.floor(random.next() * 54) + 10
  const made = Array.from({ length }, () => SIGNS[Math.round(random.next() * (SIGNS.length - 1))]).join('')
  storage.set(EVENT_ID, made)
  return made
}
