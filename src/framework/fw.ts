/** The framework object: where the game runs, and access to host, backend and stored values. */
import type { Ability } from './abilities.ts'
import { fw_ruvo_BlackBoard } from './BlackBoard.ts'
import type { GameControllers } from './gameControllers.ts'
import type { SdkMgrConfig } from './hostServices.ts'
import { initLocalStorageData } from './localValues.ts'
import { fw_ruvo_NetMgr, type NetMgrConfig } from './NetMgr.ts'
import { Platform, platformNames, rowOf } from './platforms.ts'
import { isAmong, type Predicates, predicates } from './predicates.ts'
import { fw_ruvo_SdkMgr } from './SdkMgr.ts'
import { fw_ruvo_Util } from './Util.ts'

export interface FrameworkConfig {
  TestMode: boolean
  myPackageName: number
  /** The host's number in `Platform`; undefined in a plain browser. */
  platform?: number
  sdkMgrConfig: SdkMgrConfig
  netMgrConfig: NetMgrConfig
  bbConfig: { extendPropertys?: Record<string, unknown> }
}

/** Until the game has started up, this stands for a browser without any host. */
export class fw_ruvo_Framework {
  readonly Platform = Platform
  readonly Util = fw_ruvo_Util
  TestMode = false
  myPackageName = 0
  pf?: number
  bb = new fw_ruvo_BlackBoard()
  net = new fw_ruvo_NetMgr({ backend: '' })
  sdk = new fw_ruvo_SdkMgr({})
  lsd = initLocalStorageData()
  cls: GameControllers = {}

  startUp(config: FrameworkConfig) {
    console.info('[Framework][startUp]', config)
    if (config.TestMode) console.warn('[Framework][startUp] Framework is running with debug mode.')
    this.TestMode = config.TestMode
    this.myPackageName = config.myPackageName
    this.pf = config.platform
    this.bb = new fw_ruvo_BlackBoard(config.bbConfig.extendPropertys)
    this.net = new fw_ruvo_NetMgr(config.netMgrConfig)
    this.sdk = new fw_ruvo_SdkMgr(config.sdkMgrConfig)
    console.info(
      'Platform',
      platformNames[this.pf ?? -1],
      Object.keys(predicates).filter(name => fw[name as keyof Predicates]),
    )
  }

  /** Whether the host has this ability: so other folders need not know which host it is. */
  can(ability: Ability) {
    return !!rowOf(this.pf)?.can?.includes(ability)
  }
}

const instance = new fw_ruvo_Framework()
for (const [name, named] of Object.entries(predicates)) {
  Object.defineProperty(instance, name, { get: () => isAmong(named, instance.pf) })
}

/** `fw` also tells which platform it is, for the framework's own files only: `fw.isZJTD`, `fw.isANDROID` ... */
export const fw = instance as fw_ruvo_Framework & Predicates
