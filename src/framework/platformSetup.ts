/** Sets up the host on which the game runs: its names at the backend and its controllers. */
import { insist } from '../engine/resources.ts'
import type { SdkMgrConfig } from './controllers.ts'
import { cst } from './cst.ts'
import { getPlatform } from './getPlatform.ts'
import { addHostClasses, type HostClasses, makeController, type Role, roles } from './hostControllers.ts'
import { type PlatformName, platformNames } from './platform.ts'
import { fallbackRows, type PlatformRow, platformRows } from './platformRows.ts'
import { type AppName, adUnits, ProjectConst } from './projectConst.ts'

/** Loaders of the controllers by platform, so that a build carries all hosts and loads one. */
export type Hosts = Partial<Record<PlatformName, () => Promise<HostClasses>>>

/** Editions of the Android builds; another number counts as the first. */
export const MyPackageName = { vapet: 0, rolm: 1, gisht: 2 }
const editions: AppName[] = ['BMS_APP_NAME_ANDROID', 'BMS_APP_NAME_ANDROID_4399', 'BMS_APP_NAME_ANDROID_gisht']

export async function initPlatformConfig(debugBackend: string, customPlatform: string, packageName: number, hosts: Hosts = {}) {
  const platform = getPlatform(customPlatform)
  const name = platformNames[platform ?? 0]!
  const row = platformRows[name] ?? fallbackRows[debugBackend] ?? fallbackRows.dev!
  const app = row.app === 'edition' ? (editions[packageName] ?? editions[0]!) : row.app
  cst.AppConst.BMS_APP_NAME = ProjectConst.PlanfromConst[app]
  cst.AppConst.BMS_VERSION = ProjectConst.PlanfromConst[row.version]
  await loadHost(name, hosts)
  return { platform, sdkMgrConfig: makeControllers(row) }
}

/** A host that cannot be loaded is answered by the fallback. */
async function loadHost(name: PlatformName, hosts: Hosts) {
  try {
    aliases[name]?.()
    const load = hosts[name]
    if (load) addHostClasses(await insist(load, { tries: 2, limit: 10 }))
  } catch (error) {
    console.error(`[StartUp][${name}]`, error)
  }
}

function makeControllers(row: PlatformRow): SdkMgrConfig {
  const arguments_: Partial<Record<Role, unknown>> = {
    ad: row.units === 'empty' ? {} : row.units && adUnits(row.units),
    channel: cst.AppConst.BMS_APP_NAME.toLowerCase(),
  }
  const made = (Object.keys(roles) as Role[]).map(role => {
    const family = row[role]
    return [roles[role].field, family && makeController(family, role, arguments_[role])]
  })
  return Object.fromEntries(made)
}

interface HostPage {
  swan?: Record<string, unknown>
  wx?: unknown
  wb?: unknown
  loadRuntime?(): unknown
}

/** Names under which the controllers look for their host. */
const aliases: Partial<Record<PlatformName, () => void>> = {
  BAIDU_GAME() {
    const page = globalThis as HostPage
    if (!page.swan) return
    page.wx = Object.assign(page.swan, {
      aldOnShareAppMessage: page.swan.onShareAppMessage,
      aldShareAppMessage: page.swan.shareAppMessage,
    })
  },
  SINA() {
    const page = globalThis as HostPage
    page.wb = page.loadRuntime?.()
  },
}
