/** The maker's analytics and cross-promotion client. Nothing in the game calls it: the game's own events go through statsCtl. */
import type { Fields } from '../../engine/http.ts'
import { wallClock } from '../../engine/index.ts'
import { setting } from '../buildSettings.ts'
import { ApiRequst, apiUrl, FAILED, type OrlixCallback, type OrlixReply } from './orlixRequests.ts'

const platforms: Record<number, { code: string; name: string }> = {
  1: { code: 'weixin', name: '微信平台' },
  2: { code: 'taobao', name: '淘金币' },
  3: { code: 'qq', name: 'QQ平台' },
  4: { code: 'baidu', name: '百度小程序' },
  5: { code: 'ios', name: 'ios平台' },
  6: { code: 'oppo', name: 'oppo平台' },
  7: { code: 'vivo', name: 'vivo平台' },
}

export interface AdEntry {
  flag?: string
  id?: string | number
  ad_id?: string | number
  name?: string
  gender?: string | number
  weight?: string | number
}

export interface ShareEntry {
  position?: string | number
}

const isObject = (value: unknown): value is Fields => typeof value === 'object' && value !== null
const whole = (value: unknown) => Number.parseInt(String(value), 10)
/** In milliseconds, without the fraction of a second. */
const now = () => Math.floor(wallClock.now() / 1000) * 1000
/** The list inside a reply that succeeded. */
const listOf = (reply: OrlixReply) => (whole(reply?.code) === 0 && Array.isArray(reply.data?.list) ? reply.data.list : undefined)

export class OrlixJsSdk {
  static readonly apiRequest = new ApiRequst()
  readonly platform
  hasInit = false
  ads: AdEntry[] = []
  shoreList: ShareEntry[] = []
  formAppName?: string
  start_time = 0
  end_time = 0

  constructor(
    readonly pid: number,
    readonly app_name: string,
    isDebug: boolean,
  ) {
    const platform = platforms[pid]
    if (!platform) throw new Error('未支持渠道')
    this.platform = platform
    if (!app_name) console.error('orlix sdk', '统计SDK初始化失败，缺少参数app_name')
    else if (isDebug === undefined) console.error('orlix sdk', '统计SDK初始化失败，缺少参数isDebug')
    else if (typeof isDebug !== 'boolean') console.error('orlix sdk', '统计SDK初始化失败，参数isDebug类型错误')
    else OrlixJsSdk.apiRequest.address = setting(isDebug ? 'ANALYTICS_DEBUG' : 'ANALYTICS')
  }

  setLogin({ open_id }: { open_id?: string } = {}) {
    if (open_id) OrlixJsSdk.apiRequest.open_id = open_id
    console.info('orlix sdk: 设置用户open_id:', open_id)
  }

  init(source?: string, share_enter: object = {}, path?: string) {
    this.formAppName = source
    if (this.hasInit) return
    this.hasInit = true
    this.doStart(source, share_enter, path)
    console.info('OrlixSDK初始化成功')
  }

  doStart(source?: string, share_enter: object = {}, path?: string) {
    this.report('start_up', { source, path, share_enter })
  }

  statEvent() {
    console.info('事件统计')
  }
  logger() {}

  getvesion() {
    return '0.0.5'
  }

  getAds(callback: (ads: AdEntry[]) => void = ads => console.info(ads)) {
    OrlixJsSdk.apiRequest.callApi(apiUrl.gameAdsV2, 'POST', { app_name: this.app_name }, reply => {
      this.ads = listOf(reply) ?? this.ads
      callback(this.ads)
    })
  }

  getSuspendAds(callback?: (ads: AdEntry[]) => void, flag = 'sdk_suspend_ads') {
    const tell = () => callback?.(this.ads.filter(ad => ad.flag === flag))
    if (this.ads.length > 0) tell()
    else this.getAds(tell)
  }

  statAdClick(ad: AdEntry = {}) {
    this.reportAd('hit', ad)
  }
  statAdShow(ad: AdEntry, callback?: OrlixCallback) {
    this.reportAd('show', ad, callback)
  }

  share(parameter?: unknown) {
    this.report('share', parameter)
  }

  pageShow(page = this.getPageName()) {
    this.start_time = now()
    this.report('show', { page })
  }
  pageHidden(page = this.getPageName()) {
    this.end_time = now()
    this.report('hidden', { page, durtion: (this.end_time - this.start_time) / 1000 })
  }

  statevent(event: string, ...[parameter]: [parameter?: object]) {
    if (!event) console.error('事件名称不能为空')
    else if (parameter !== undefined && !isObject(parameter)) console.error('param类型错误，要是对象')
    else this.report(event, parameter)
  }

  loginLog({ is_new_user = false, is_auth = false } = {}) {
    this.statevent('login', { is_new: !!is_new_user, is_auth: !!is_auth })
  }

  getShoreList(callback: (list: ShareEntry[]) => void, failed = () => {}) {
    OrlixJsSdk.apiRequest.callApi(apiUrl.shoreList, 'GET', this.commonparam(), reply => {
      const list = listOf(reply)
      if (list) callback(list)
      else if (whole(reply?.code) === FAILED) failed()
    })
  }

  /** The share materials for one place. */
  shoreInfo(position: number, callback: (list: ShareEntry[]) => void) {
    if (position === undefined) {
      console.error('position不能为空')
      return
    }
    const tell = () => callback(this.shoreList.filter(entry => whole(entry.position) === position))
    if (this.shoreList.length > 0) tell()
    else
      this.getShoreList(
        list => {
          this.shoreList = list
          tell()
        },
        () => callback([]),
      )
  }

  updatePlayerInfo(info: Fields = {}) {
    if (!isObject(info)) console.error('info类型错误，必须是对象')
    else OrlixJsSdk.apiRequest.sendPlayerInfo(this.fields('player_info', { ...info, server_name: info.server_name ?? '' }))
  }

  playerAccountLog(log: Fields = {}) {
    if (!isObject(log)) console.error('log类型错误，必须是对象')
    else this.report('account', { ...log, server_name: log.server_name ?? '' })
  }

  statRequest(fields: Fields, callback?: OrlixCallback) {
    OrlixJsSdk.apiRequest.callApi(apiUrl.statUrl, 'POST', { ...fields, ...this.commonparam() }, callback)
  }

  commonparam() {
    return { app_name: this.app_name, open_id: OrlixJsSdk.apiRequest.open_id, platform_name: this.platform.code }
  }

  private fields(event: string, parameter?: unknown): Fields {
    return { event, ...(parameter === undefined ? {} : { param: JSON.stringify(parameter) }), ...this.commonparam() }
  }

  private report(event: string, parameter?: unknown, callback?: OrlixCallback) {
    OrlixJsSdk.apiRequest.callApi(apiUrl.statUrl, 'POST', this.fields(event, parameter), callback)
  }

  private reportAd(action: string, ad: AdEntry, callback?: OrlixCallback) {
    if (!isObject(ad)) {
      console.error('param类型错误，要是对象')
      return
    }
    const id = ad.ad_id ?? (ad.flag ? ad.id : undefined)
    if (id === undefined) console.error('param缺少ad_id')
    else this.report('ad', { action, name: ad.name, gender: ad.gender, ad_id: whole(id), weight: ad.weight }, callback)
  }

  /** In WeChat's mini programs the name of the open page; elsewhere that of the game's only scene. */
  private getPageName() {
    const { getCurrentPages } = globalThis as { getCurrentPages?(): { route?: string }[] }
    if (this.pid === 1 && getCurrentPages) return getCurrentPages().at(-1)?.route ?? ''
    return this.pid <= 2 ? 'orvex_start' : ''
  }
}
