/** Requests of the maker's analytics client: those without a known player wait in a queue of 100. */
import { type Fields, type Reply, send } from '../../engine/http.ts'
import { setting } from '../buildSettings.ts'

/** What the client gets back: the reply's JSON. */
// biome-ignore lint/suspicious/noExplicitAny: what the backend sent; every caller checks what it takes from it
export type OrlixReply = any
export type OrlixCallback = (reply: OrlixReply) => void

export const apiUrl = {
  gameAdsV2: '/common/game/v2/ads',
  adShit: '/statistics/ad/hit',
  adsShow: '/statistics/ad/show',
  loginLog: '/statistics/login_log',
  statUrl: '/statistics/user_behavior_log',
  shoreList: '/common/game/share_list',
  addRmbPlayer: `/${setting('ANALYTICS_SEGMENT')}/v1/product/add_rmb_player`,
}

/** The code of a reply that never came. */
export const FAILED = 500
const NOT_LOGGED_IN = 'not setLogin'
const CAPACITY = 100
const QUEUE_PERIOD = 500
const PLAYER_INFO_PERIOD = 30000

interface Waiting {
  apiUrl: string
  method: string
  data: Fields
}

/** One for the whole program: a second client keeps the login and the queue of the first. */
export class ApiRequst {
  open_id = NOT_LOGGED_IN
  readonly requestQueue: Waiting[] = []
  private queueTimer?: ReturnType<typeof setInterval>
  private queueTicks = 0
  private playerInfo = ''
  private playerInfoIsNew = false
  private playerInfoTimer?: ReturnType<typeof setInterval>

  constructor(public address = '') {}

  /** Without an address nothing is sent. */
  async callApi(path: string, method: string, data: Fields, callback?: OrlixCallback) {
    if (!this.address) return
    if (data.open_id === NOT_LOGGED_IN) {
      console.warn('orlix sdk: data.open_id未定义，保存数据到缓冲区')
      this.wait({ apiUrl: path, method, data })
      return
    }
    let reply: Reply
    try {
      reply = await send(this.address + path, { method: 'POST', fields: data })
    } catch (error) {
      console.error('orlix sdk', error)
      callback?.({ code: FAILED, data: {}, msg: '服务器请求失败' })
      return
    }
    if (!reply.ok) console.error('请求失败', reply.text)
    else this.tell(reply.text, callback)
  }

  /** Sends the player's data: at once the first time, then at most every 30 s, and only the latest. */
  sendPlayerInfo(fields: Fields) {
    const text = JSON.stringify(fields)
    if (text === this.playerInfo) return
    this.playerInfo = text
    this.playerInfoIsNew = true
    if (this.playerInfoTimer) return
    const sendNew = () => {
      if (this.playerInfoIsNew) this.callApi(apiUrl.statUrl, 'POST', JSON.parse(this.playerInfo))
      this.playerInfoIsNew = false
    }
    sendNew()
    this.playerInfoTimer = setInterval(sendNew, PLAYER_INFO_PERIOD)
  }

  private tell(text: string, callback?: OrlixCallback) {
    let reply: OrlixReply
    try {
      reply = JSON.parse(text)
    } catch (error) {
      console.error('orlix sdk', error)
      return
    }
    callback?.(reply)
  }

  private wait(request: Waiting) {
    if (this.requestQueue.length >= CAPACITY) {
      console.warn(`orlix sdk: 缓存队列长度已大于最大容量[${CAPACITY}]，保存失败！`)
      return
    }
    console.info('save to queue', request)
    this.requestQueue.push(request)
    this.queueTimer ??= setInterval(() => this.sendNext(), QUEUE_PERIOD)
  }

  private sendNext() {
    this.queueTicks++
    if (this.open_id === NOT_LOGGED_IN) {
      if (this.queueTicks % 4 === 1) console.warn(`orlix sdk: open_id未初始化:${this.open_id}`)
      return
    }
    const next = this.requestQueue.shift()
    if (next) {
      this.callApi(next.apiUrl, next.method, { ...next.data, open_id: this.open_id }, reply => console.info('orlix sdk', reply))
      return
    }
    clearInterval(this.queueTimer)
    this.queueTimer = undefined
    console.info('orlix sdk: 缓冲区数据为空，取消定时发送任务')
  }
}
