/** Remote switches: three requests at the start of a run, and functions by which the views read their answers. */
import { setting } from './buildSettings.ts'
import { common, SHARE_POSITION, type ShareMaterial } from './common.ts'
import { cst } from './cst.ts'
import { fw } from './fw.ts'
import { tellNative } from './native.ts'
import { isObject } from './parse.ts'

type Payload = Record<string, unknown>

class BmsCtl {
  /** Which requests have succeeded, and whether the ad trace has begun: in this run none of them is repeated. */
  m_requestShieldIPSuccessFlag = false
  m_requestConfigSuccessFlag = false
  m_requestShareSuccessFlag = false
  m_loadAdTraceFlag = false

  async requestShieldIP() {
    if (this.m_requestShieldIPSuccessFlag) return
    // After a failed start the game starts anew: its screens have yet to hear of switches that have come already.
    if (this.m_requestConfigSuccessFlag) this.configSuccess()
    const payload = await fetchPayload(setting('BACKEND_SHIELD'))
    if (!isObject(payload)) return
    common.isShieldIP = toInteger(payload.is_enable)
    this.m_requestShieldIPSuccessFlag = true
  }

  async requestConfig(then?: () => void) {
    if (this.m_requestConfigSuccessFlag) return
    const config = await fetchConfig()
    // While this answer was decrypted, another may have come.
    if (!config || this.m_requestConfigSuccessFlag) return
    console.info('## 启动common.lauchConfig配置：', config)
    common.lauchConfig = config
    common.isAuditing = config.isAuditing
    common.isShowBanner = toInteger(config.banner)
    fw.bb.bms_launchConfig.value = config
    if (fw.isIOS && !common.getConditionByTag('fullScreenAd')) tellNative('fullScreenSDKConfig')
    then?.()
    this.configSuccess()
  }

  async requestShare() {
    if (this.m_requestShareSuccessFlag) return
    const payload = await fetchPayload(setting('BACKEND_SHARE_LIST'))
    if (!isObject(payload)) return
    console.info('## 分享信息：', payload)
    common.shareList = {}
    if (Array.isArray(payload.list) && payload.list.length > 0)
      common.shareList = { [SHARE_POSITION]: shareMaterials(payload.list) }
    this.m_requestShareSuccessFlag = true
  }

  /** Starts the iOS app's ad tracking, once a run, if the launch configuration asks for it. */
  adTrace() {
    if (this.m_loadAdTraceFlag || !this.m_requestConfigSuccessFlag) return
    this.m_loadAdTraceFlag = true
    if (fw.isIOS && common.getConditionByTag('isAdsTrack')) tellNative('adTrace')
  }

  private configSuccess() {
    this.m_requestConfigSuccessFlag = true
    common.applyLaunchConfig()
    this.adTrace()
  }
}

let instance: BmsCtl | undefined
export const bmsCtl = { GetInstance: () => (instance ??= new BmsCtl()) }

const inFlight = new Set<string>()

/** The payload of an answer, or nothing; also nothing while the same request is still in flight, as taps may repeat it. */
async function fetchPayload(path: string, fields: Payload = {}): Promise<unknown> {
  if (!fw.net.hasBackend || inFlight.has(path)) return undefined
  inFlight.add(path)
  try {
    const answer = await fw.net.request(path, { fields: { app_name: cst.AppConst.BMS_APP_NAME, ...fields } })
    return answer?.data
  } catch (error) {
    console.info(`[bmsCtl] ${path}:`, error)
    return undefined
  } finally {
    inFlight.delete(path)
  }
}

/** The launch configuration, or nothing where it is empty or unreadable. */
async function fetchConfig(): Promise<Payload | undefined> {
  const path = fw.isIOS ? 'common/stat-info/info' : setting('BACKEND_INFO')
  const payload = await fetchPayload(path, { version: cst.AppConst.BMS_VERSION })
  const config = fw.isIOS && typeof payload === 'string' ? await parseEncrypted(payload) : payload
  return isObject(config) && Object.keys(config).length > 0 ? config : undefined
}

/** For iOS the launch configuration comes as an encrypted text. */
async function parseEncrypted(text: string): Promise<unknown> {
  try {
    return JSON.parse(await decrypt(text, setting('CONFIG_KEY'), setting('CONFIG_VECTOR')))
  } catch (error) {
    console.warn('[bmsCtl] unreadable launch configuration:', error)
    return undefined
  }
}

/** Decrypts AES-128 in CBC mode from Base64; key and vector have 16 characters each. */
export async function decrypt(text: string, key: string, vector: string) {
  const { cbc } = await import('@noble/ciphers/aes.js')
  const bytes = (word: string) => new TextEncoder().encode(word)
  const cipher = Uint8Array.from(atob(text), letter => letter.charCodeAt(0))
  return new TextDecoder().decode(cbc(bytes(key), bytes(vector)).decrypt(cipher))
}

const toInteger = (value: unknown) => Number.parseInt(String(value), 10) || 0

function shareMaterials(list: unknown[]) {
  return (list as (ShareMaterial | null)[])
    .filter(entry => Number(entry?.position) === SHARE_POSITION)
    .map(entry => {
      const { id, position, title, image, weight } = entry!
      return { id, position, title, image, weight }
    })
}
