/** Sets up the host on which the game runs: its names at the backend and its controllers. */
import { insist } from '../engine/resources.ts'
import { cst } from './cst.ts'
import { getPlatform } from './getPlatform.ts'
import { type Host, type Hosts, makeControllers } from './hosts.ts'
import { type PlatformName, platformNames } from './platform.ts'
import { fallbackRows, type PlatformRow, platformRows } from './platformRows.ts'
import { type AppName, adUnits, ProjectConst } from './projectConst.ts'

/** Editions of the Android builds; another number counts as the first. */
export const MyPackageName = { vapet: 0, rolm: 1, gisht: 2 }
const editions: AppName[] = ['BMS_APP_NAME_ANDROID', 'BMS_APP_NAME_ANDROID_4399', 'BMS_APP_NAME_ANDROID_gisht']

export async function initPlatformConfig(debugBackend: string, customPlatform: string, packageName: number, hosts: Hosts = {}) {
  const platform = getPlatform(customPlatform)
  const name = platformNames[platform ?? 0]!
  const ownRow = platformRows[name]
  const row = ownRow ?? fallbackRows[debugBackend] ?? fallbackRows.dev!
  const app = row.app === 'edition' ? (editions[packageName] ?? editions[0]!) : row.app
  cst.AppConst.BMS_APP_NAME = ProjectConst.PlanfromConst[app]
  cst.AppConst.BMS_VERSION = ProjectConst.PlanfromConst[row.version]
  const host = ownRow ? await loadHost(name, ownRow, hosts) : hosts.development
  // A host that lacks something gets the quiet answer: only where there is no host are rewards given away.
  const sources = ownRow?.folder ? [host, hosts.quiet] : [host]
  const units = row.units === 'empty' ? {} : row.units && adUnits(row.units)
  return { platform, host, sdkMgrConfig: makeControllers(sources, units, cst.AppConst.BMS_APP_NAME.toLowerCase()) }
}

async function loadHost(name: PlatformName, { folder }: PlatformRow, { load = {} }: Hosts): Promise<Host | undefined> {
  try {
    aliases[name]?.()
    if (!folder || folder === 'quiet') return undefined
    const found = load[folder]
    if (!found) throw new Error(`There is no folder ${folder}`)
    return (await insist(found, { tries: 2, limit: 10 })).default
  } catch (error) {
    console.error(`[StartUp][${name}]`, error)
    return undefined
  }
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
