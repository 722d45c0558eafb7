/** Sets up the host on which the game runs: its names at the backend and its controllers. */
import { retry } from '../engine/index.ts'
import { attempt } from './attempt.ts'
import { cst } from './cst.ts'
import { getPlatform } from './getPlatform.ts'
import { type Host, type Hosts, makeControllers } from './hosts.ts'
import { browserRows, isPlatform, type PlatformRow, rowOf } from './platforms.ts'
import { adUnits, ProjectConst } from './projectConst.ts'

/** Editions of the Android builds; another number counts as the first. */
export const MyPackageName = { vapet: 0, rolm: 1, gisht: 2 }
const { BMS_APP_NAME_ANDROID, BMS_APP_NAME_ANDROID_4399, BMS_APP_NAME_ANDROID_gisht } = ProjectConst.PlanfromConst
const editions = [BMS_APP_NAME_ANDROID, BMS_APP_NAME_ANDROID_4399, BMS_APP_NAME_ANDROID_gisht]

export async function initPlatformConfig(debugBackend: string, customPlatform: string, packageName: number, hosts: Hosts = {}) {
  const platform = getPlatform(customPlatform)
  const ownRow = rowOf(platform)
  const row = ownRow ?? browserRows[debugBackend] ?? browserRows.dev!
  cst.AppConst.BMS_APP_NAME = row.app === 'edition' ? (editions[packageName] ?? editions[0]!) : row.app
  cst.AppConst.BMS_VERSION = row.version
  const isMisnamed = customPlatform !== 'dev' && !isPlatform(customPlatform)
  if (isMisnamed) console.error(`[StartUp] There is no platform ${customPlatform}`)
  // A build for a host that we do not know must not give its rewards away.
  const substitute = isMisnamed ? hosts.fallback : hosts.development
  const host = ownRow ? await loadHost(ownRow, hosts) : substitute
  // What a real host lacks comes from the fallback, which grants nothing: rewards are only given away where there is no host.
  const sources = ownRow?.folder ? [host, hosts.fallback] : [host]
  const units = row.units ? adUnits(row.units) : undefined
  return { platform, host, sdkMgrConfig: makeControllers(sources, units, cst.AppConst.BMS_APP_NAME.toLowerCase()) }
}

async function loadHost({ folder }: PlatformRow, { load = {} }: Hosts): Promise<Host | undefined> {
  if (!folder || folder === 'fallback') return undefined
  try {
    const found = load[folder]
    if (!found) throw new Error(`There is no src/channels/${folder}/index.ts, which platforms.ts names`)
    // Without its host the game would grant nothing until it is opened again: that is worth a second wait.
    const host = (await retry(found, { rounds: 2 })).default
    attempt(`[StartUp][${folder}]`, () => host.prepare?.())
    return host
  } catch (error) {
    console.error(`[StartUp][${folder}]`, error)
    return undefined
  }
}
