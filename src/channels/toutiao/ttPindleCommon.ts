/** Promoters publish videos of the game, and are credited for the ads watched by players who came through these videos. */
import type { Fields } from '../../engine/http.ts'
import { common, cst, fw, isObject, parseObject } from '../../framework/index.ts'
import { ProjectConst } from '../../framework/projectConst.ts'
import type { LaunchOptions } from '../core/launchRecord.ts'
import { type Toutiao, toutiao } from './runtime.ts'

const fieldsOf = (value: unknown) => (isObject(value) ? value : {})
const isId = (value: unknown): value is string | number =>
  typeof value === 'number' || (typeof value === 'string' && value !== '')
const id = (value: unknown) => (isId(value) ? value : undefined)

export class Promotion {
  /** The address of the promotions' backend. Without it nothing is reported. */
  domain: string = ProjectConst.AppConst.AD_DATA_BACKEND
  launchOpt: LaunchOptions = {}
  query: Fields = {}
  drPid?: string | number
  /** "promote": the player is a promoter; "share": he came through a promoter's video. */
  drType?: unknown
  preVideoId?: string | number
  userInfo: { anonymous_openid?: unknown; openid?: unknown } = {}
  promoteOpenId?: unknown

  constructor(private host: Toutiao | undefined = toutiao()) {}

  get isPromoter() {
    return this.drType === 'promote' && this.drPid !== undefined
  }

  ttLogin() {
    try {
      this.readLaunch()
      if (this.isPromoter) this.signInPromoter()
      else this.signIn()
    } catch (error) {
      console.info('[ttPindleCommon][ttLogin]', error)
    }
  }

  /** A rewarded video was watched to the end. */
  playVideoEnd() {
    const who = { bms_app_name: cst.AppConst.BMS_APP_NAME, user_info: this.userInfo }
    const isGuest = this.drType === 'share'
    const promoter = { dr_pid: this.drPid, pre_video_id: this.preVideoId, play_type: 'daren' }
    this.uploadAdPlayDone({ ...who, ...(isGuest ? promoter : { play_type: 'normal' }) })
  }

  uploadAdPlayDone(fields: Fields) {
    this.report('/game/Video/apd', fields)
  }

  /** The promoter has published a video. */
  uploadVideoId(fields: Fields) {
    this.report('/game/Video/saveVideo', fields)
  }

  /** Fetches the id that the next published video sends as `pre_video_id`. */
  getPreVideoId(drPid: string | number) {
    this.report(`/game/Video/getPreVideoId?${fw.Util.objToPath({ dr_pid: drPid })}`, undefined, data => {
      this.preVideoId = id(data) ?? this.preVideoId
    })
  }

  uploadUserInfo(fields: Fields) {
    this.report('/game/user/auth', fields, data => {
      this.promoteOpenId = fieldsOf(data).open_id
    })
  }

  getOpenid(fields: Fields) {
    const header = { 'content-type': 'application/x-www-form-urlencoded;charset=utf-8' }
    this.send(fw.net.address(cst.Url.BMS_SIGN_IN_TT), { data: fields, header }, data => {
      const { anonymous_openid, openid } = fieldsOf(data)
      this.userInfo = { anonymous_openid, openid }
    })
  }

  private readLaunch() {
    this.launchOpt = this.host?.getLaunchOptionsSync?.() ?? {}
    this.query = fieldsOf(this.launchOpt.query)
    const { dr_pid, pre_video_id, dr_type, dr_params } = this.query
    this.drPid = id(dr_pid)
    this.preVideoId = id(pre_video_id)
    this.drType = dr_type
    common.dr_params = isObject(dr_params) ? dr_params : parseObject(dr_params)
  }

  private signInPromoter() {
    if (!this.domain) return
    this.getPreVideoId(this.drPid!)
    const upload = (code: string, raw_data: string) =>
      this.uploadUserInfo({ code, raw_data, dr_pid: this.drPid, bms_app_name: cst.AppConst.BMS_APP_NAME })
    this.host?.login?.({
      success: ({ code = '' }) =>
        this.host?.getUserInfo?.({ withCredentials: true, success: ({ rawData = '' }) => upload(code, rawData) }),
    })
  }

  private signIn() {
    if (!fw.net.hasBackend) return
    this.host?.login?.({
      force: false,
      success: ({ anonymousCode = '', code = '' }) =>
        this.getOpenid({ anonymous_code: anonymousCode, code, app_name: cst.AppConst.BMS_APP_NAME }),
    })
  }

  private report(path: string, data?: Fields, take?: (data: unknown) => void) {
    if (this.domain) this.send(this.domain.replace(/\/+$/, '') + path, { data }, take)
  }

  /** `take` gets the `data` field of the backend's reply. */
  private send(url: string, options: { data?: Fields; header?: Record<string, string> }, take?: (data: unknown) => void) {
    this.host?.request?.({
      url,
      method: options.data ? 'POST' : 'GET',
      ...options,
      success: reply => take?.(fieldsOf(reply.data).data),
      fail: error => console.info('[ttPindleCommon]', url, error),
    })
  }
}

export const ttPindleCommon = new Promotion()
