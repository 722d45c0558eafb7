/** Launch attribution: how the player came into the game, read from the host's launch options. */
import { type ChannelData, ChannelType } from '../../framework/index.ts'

export interface LaunchOptions {
  query?: Record<string, unknown>
  /** The mini program that led here. */
  referrerInfo?: { extraData?: Record<string, unknown> }
}

/** `ownName` is the game's own name: the launch source if the host reports none. `tag` names the host in the log. */
export function launchRecord({ query, referrerInfo }: LaunchOptions = {}, ownName: string, tag: string): ChannelData {
  const found = read(query, tag) ?? read(referrerInfo?.extraData, tag) ?? { enterSource: ownName, type: ChannelType.NONE }
  const { promoSource: _, ...record } = found
  const candidate = found.promoSource || found.enterSource
  if (!candidate || candidate === ownName || candidate === 'dialog') return record
  return { ...record, promoSource: candidate, promoLv: (Number.parseInt(String(found.promoLv), 10) || 0) + 1 }
}

function read(query: Record<string, unknown> | undefined, tag: string): ChannelData | undefined {
  if (!query) return undefined
  const { scene, source, bms, promoSource, promoLv } = query
  if (scene) return { enterSource: String(scene), type: ChannelType.QRCODE }
  if (source) return { enterSource: String(source), type: ChannelType.EVERY_SOURCE }
  if (!bms && !promoSource) return undefined
  try {
    const record: ChannelData = { enterSource: 'dialog', type: ChannelType.SHARE }
    if (bms) record.bms = material(String(bms))
    if (promoSource) record.promoSource = String(promoSource)
    if (promoLv !== undefined) record.promoLv = String(promoLv)
    return record
  } catch (error) {
    console.info(tag, error)
    return undefined
  }
}

/** Reads the shared card's data. Some hosts have decoded it: a title such as "99%的人" cannot be decoded once more. */
function material(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return JSON.parse(decodeURIComponent(text))
  }
}
