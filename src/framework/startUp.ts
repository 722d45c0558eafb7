/** Starts the framework, once in a run: platform, controllers, stored values, login. */
import { attempt } from './attempt.ts'
import { setting } from './buildSettings.ts'
import { cst } from './cst.ts'
import { dataSyncCtrler } from './dataSync.ts'
import { fw } from './fw.ts'
import type { GameControllers } from './gameControllers.ts'
import type { LoginResult } from './hostServices.ts'
import type { Host, Hosts } from './hosts.ts'
import { initLocalStorageData, type LocalValues } from './localValues.ts'
import { getHumanDate } from './MyTimeTool.ts'
import { tellNative } from './native.ts'
import { initPlatformConfig, MyPackageName } from './platformSetup.ts'
import { screenTapCtrler } from './screenTap.ts'
import { SOVCtrler } from './sov.ts'

export interface StartUpSettings {
  testMode: boolean
  backend: string
  bmsPlatformForDebug: string
  CustomPlatform: string
  myPackageName: number
}

const fromBuild = (): StartUpSettings => ({
  testMode: setting('TEST_MODE') === '1',
  backend: setting('BACKEND'),
  bmsPlatformForDebug: setting('DEBUG_BACKEND'),
  CustomPlatform: setting('PLATFORM'),
  myPackageName: MyPackageName[setting('PACKAGE') as keyof typeof MyPackageName] ?? 0,
})

export const StartUpRunner = {
  hasInit: false,
  hosts: {} as Hosts,

  async init(hosts: Hosts = {}, settings = fromBuild()) {
    if (this.hasInit) return
    this.hasInit = true
    this.hosts = hosts
    const { host, ...config } = await this.initFrameWorkConfig(hosts, settings)
    fw.startUp(config)
    fw.lsd = initLocalStorageData()
    void clearDailyLSD(fw.lsd)
    if (fw.isANDROID_ORLIX_BOX) tellNative('showTopRightButton')
    fw.cls = initCtrlers_after_startUp(host)
    this.login()
  },

  async initFrameWorkConfig(hosts: Hosts, settings: StartUpSettings) {
    const { bmsPlatformForDebug, CustomPlatform, myPackageName } = settings
    return {
      TestMode: settings.testMode,
      myPackageName,
      ...(await initPlatformConfig(bmsPlatformForDebug, CustomPlatform, myPackageName, hosts)),
      netMgrConfig: { backend: settings.backend },
      bbConfig: {},
    }
  },

  /** The answer comes later, or never on a host without accounts. */
  login() {
    fw.sdk.login((result?: LoginResult) => {
      if (!result) return
      const { bb } = fw
      bb.bms_token.value = result.token ?? ''
      bb.bms_isNew.value = Number(result.is_new) === 1
      bb.sys_openId.value = result.open_id ?? ''
      bb.sys_user_id.value = result.user_id ?? ''
      if (fw.isNeedSyncLocal2Server) this.dataSnyc()
    })
  },

  dataSnyc() {
    fw.cls.dataSync?.dataSyncServer2Local(() => clearDailyLSD(fw.lsd))
  },
}

/** If the host's own handler for videos and shares cannot be built, the default one is used. */
export function initCtrlers_after_startUp({ SOVHandler, ScreenRecorder }: Host = {}): GameControllers {
  checkForUpdate()
  return {
    sov: new SOVCtrler(SOVHandler && attempt('[initCtrler][share]', () => new SOVHandler())),
    screenTap: new screenTapCtrler(ScreenRecorder && attempt('[initCtrler][screenTap]', () => new ScreenRecorder())),
    dataSync: dataSyncCtrler.Instance,
  }
}

interface UpdateManager {
  onCheckForUpdate(answer: (result?: { hasUpdate?: boolean }) => void): void
  onUpdateReady(ready: () => void): void
  applyUpdate(): void
}

/** Hosts of the WeChat kind keep an old version until they are told to restart on the new one. */
function checkForUpdate() {
  const { wx } = globalThis as { wx?: { getUpdateManager?(): UpdateManager | undefined } }
  const restart = () => {
    const manager = wx?.getUpdateManager?.()
    manager?.onCheckForUpdate(result => {
      if (result?.hasUpdate) manager.onUpdateReady(() => manager.applyUpdate())
    })
  }
  if (wx) setTimeout(() => attempt('[StartUp][update]', restart))
}

/** On a new day the daily values start again. */
export async function clearDailyLSD(lsd: LocalValues) {
  const today = await dayKey()
  if (lsd.lastPlayDate.value === today) return
  lsd.shareCount.reset()
  lsd.signInState.value = Object.fromEntries(Object.entries(lsd.signInState.value).filter(([, state]) => state !== 2))
  lsd.lastPlayDate.value = today
}

/** Today's date: the server's, where that keeps a copy of the framework's stored values, else the device's. */
async function dayKey() {
  if (!fw.isNeedSyncLocal2Server) return getHumanDate()
  try {
    const answer = await fw.net.request(cst.Url.GET_DATE, { fields: { app_name: cst.AppConst.BMS_APP_NAME } })
    const time = Number(answer?.data?.time)
    // An answer of null would become 0.
    if (time > 0 && Number.isFinite(time)) return getHumanDate(new Date(time * 1000))
    console.error('获取服务器时间 error', answer)
  } catch (error) {
    console.error('获取服务器时间 error', error)
  }
  return getHumanDate()
}
