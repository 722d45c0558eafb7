/** What levels, hosts and shell share. The shell fills in toasts and panels, the play screen fills in `gameScene`. */
import { audio } from '../engine/audio.ts'
import { environment } from '../engine/environment.ts'
import { type Node, random, type Stage, type Vec } from '../engine/index.ts'
import type { Clip } from '../sound/index.ts'
import { attempt } from './attempt.ts'
import type { ShareInfo } from './hostServices.ts'
import { isYes } from './parse.ts'
import { type DeviceGesture, deviceLacks, resultControl } from './resultControl.ts'

export interface ChoosePanel {
  titleText?: string
  msgText: string
  yesText: string
  noText: string
  yesCB?: () => void
  noCB?: () => void
}

export interface SceneMgr {
  showTipsUI(text: string): void
  /** Takes this toast away, if it is still shown. */
  hideTipsUI?(text: string): void
  showChoosePanel(panel: ChoosePanel): void
}

/** The play screen of a challenge level. Lessons have none. */
export interface GameScene {
  /** A level is open and not solved yet. */
  isPlaying: boolean
  /** The same, and its closing scene has not begun. */
  needsHelp: boolean
  /** Plays a rewarded video. Calls `then`, with 1, only if it was watched to its end; without `then` the hint opens instead. */
  lookVideo(then?: (watched: 1) => void): void
  hideFlyLove(): void
  switchGetAnswerStatus(on: boolean): void
  /** The player has shared the clip of this chapter. */
  isShare: boolean
  /** The level just solved was recorded, and its clip may be shared. */
  canShare: boolean
}

export interface ShareMaterial {
  id?: string | number
  position?: string | number
  title?: string
  image?: string
  weight?: string | number
}

/** The kind of share material that the game uses. */
export const SHARE_POSITION = 3

export const common = {
  /** At 0, levels are silent and mistakes cost no hearts: the host hears them by their sound. Players set `isAudioOn` instead. */
  isSoundOn: 1,
  /** Seconds after which the hint button of an unsolved level pulses. */
  tipBtnQuackTime: 10,
  gameScene: undefined as GameScene | undefined,
  sceneMgr: undefined as SceneMgr | undefined,
  /** The game's stage, once it is built. */
  stage: undefined as Stage | undefined,
  /** Filled by the shell with the player's vibration setting. */
  mayVibrate: () => true,
  /** Filled by the shell: applies a new launch configuration to the player's records and the screen. */
  applyLaunchConfig: () => {},

  /** A tutorial is leading the player. */
  isGuide: false,

  maxLevel: 0,
  currentLevel: 0,

  /** The launch configuration as the backend sent it; empty until then. */
  lauchConfig: {} as Record<string, unknown>,
  isAuditing: undefined as unknown,
  isShowBanner: 0,
  isShieldIP: 0,
  shareList: {} as Record<number, ShareMaterial[]>,

  /** Parameters of the promoter's link by which the player came. Videos that the player shares pass them on. */
  dr_params: undefined as Record<string, unknown> | undefined,
  /** The video player for full-screen videos, where there is one. */
  videoMgr: undefined as object | undefined,

  getConditionByTag,
  getConditionValueByType,
  getShareMaterial,
  getShareInfo,

  /** Plays a clip for a level. Returns the number for `stopEffect`. */
  playEffect: (clip: Clip, loop = false) => audio.playEffect(clip, { loop }),
  stopEffect: (id: number) => audio.stopEffect(id),
  /** Calls `ear` with the name of every clip before it plays, even with the sound off. The returned function removes it. */
  listenToEffects: (ear: (clip: string) => void) => audio.listen(ear),

  /** Stops the clock, and the sound if asked, until every caller has called the function that it received. */
  freezeGame({ sound = false } = {}) {
    const releases = [common.stage?.freeze(), sound ? audio.freeze() : undefined]
    return () => {
      for (const release of releases) release?.()
    }
  },

  /** Adds a button in place of a gesture that the player's device cannot sense; in test mode always. */
  createResult({ parentNode, pos, fn, gesture = 'twoFingers' }: ResultControl): Node | undefined {
    return deviceLacks(gesture) ? parentNode.add(resultControl(gesture, fn)).at(pos.x, pos.y) : undefined
  },

  addVibrate() {
    if (common.mayVibrate()) attempt('[vibrate]', () => environment.device.vibrate())
  },
}

interface ResultControl {
  parentNode: Node
  pos: Vec
  fn: () => void
  gesture?: DeviceGesture
}

const configured = (name: string) => (Object.hasOwn(common.lauchConfig, name) ? common.lauchConfig[name] : undefined)

/** A switch is on when the backend says 1 or true, also as text; a missing one is off. */
function getConditionByTag(tag: string) {
  return isYes(configured(tag))
}

/** A count from the launch configuration; undefined where it is missing, negative or no whole number. */
function getConditionValueByType(name: string) {
  const value = configured(name)
  const count = typeof value === 'string' && value.trim() !== '' ? Number(value) : value
  return Number.isSafeInteger(count) && (count as number) >= 0 ? (count as number) : undefined
}

/** One of the materials of that kind, at random by their weights. */
function getShareMaterial(kind = SHARE_POSITION): ShareMaterial | undefined {
  const materials = common.shareList[kind] ?? []
  const weight = ({ weight = 1 }: ShareMaterial) => Math.max(0, Number(weight) || 0)
  let left = random.next() * materials.reduce((sum, material) => sum + weight(material), 0)
  for (const material of materials) {
    left -= weight(material)
    if (left < 0) return material
  }
  return materials[0]
}

function getShareInfo(kind = SHARE_POSITION): ShareInfo | undefined {
  const chosen = getShareMaterial(kind)
  return chosen && { id: chosen.id, position: chosen.position, title: chosen.title, imageUrl: chosen.image }
}
