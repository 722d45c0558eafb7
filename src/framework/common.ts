/** What levels, hosts and shell share. Its slots are filled from above: toasts and panels by the shell, `gameScene` by the level host. */
import { audio } from '../engine/audio.ts'
import { luck, type Node, once, type Stage, type Vec } from '../engine/index.ts'
import { page } from '../engine/page.ts'
import type { Clip } from '../sound/index.ts'
import { attempt } from './attempt.ts'
import type { ShareInfo } from './hostServices.ts'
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
  showChoosePanel(panel: ChoosePanel): void
}

/** The live host of a challenge level. Lessons have none. */
export interface GameScene {
  /** A level stands there and waits for its solution. */
  isPlaying: boolean
  /** `then` gets 1, after a whole video only; without it the host opens its own hint. */
  lookVideo(then?: (code: 1) => void): void
  hideFlyLove?(): void
  switchGetAnswerStatus?(on: boolean): void
  isShare?: boolean
  canShare?: boolean
}

export interface ShareMaterial {
  id?: string | number
  position?: string | number
  title?: string
  image?: string
  weight?: string | number
}

export const common = {
  /** 1 or 0. The player's sound setting is another switch: it silences the loudspeaker, and mistakes still count. */
  isSoundOn: 1,
  /** Seconds after which an unsolved level asks for its hint. */
  tipBtnQuackTime: 10,
  gameScene: undefined as GameScene | undefined,
  sceneMgr: undefined as SceneMgr | undefined,
  /** The game's own, filled when there is one. */
  stage: undefined as Stage | undefined,
  /** Filled by the shell with the player's vibration setting. */
  mayVibrate: () => true,
  /** Filled by the shell: what follows a new launch configuration in the player's records and on the screen. */
  applyLaunchConfig: () => {},

  /** A guide leads the player by the hand. */
  isGuide: false,

  maxLevel: 0,
  currentLevel: 0,

  /** As the backend sent it; empty until then. */
  lauchConfig: {} as Record<string, unknown>,
  isAuditing: undefined as unknown,
  isShowBanner: 0,
  isShieldIP: 0,
  shareList: {} as Record<number, ShareMaterial[]>,

  /** What a promoter's link carries; his videos carry it on. */
  dr_params: undefined as Record<string, unknown> | undefined,
  /** Plays videos over the whole screen, where there is one. */
  videoMgr: undefined as object | undefined,

  getConditionByTag,
  getConditionValueByType,
  getShareMaterial,
  getShareInfo,

  /** Every clip of a level. Gives the number by which a loop is stopped. */
  playEffect: (clip: Clip, loop = false) => audio.playEffect(clip, { loop }),
  stopEffect: (id: number) => audio.stopEffect(id),
  /** Hears the name of every clip before it sounds, also in a silent game. The returned function ends it. */
  listenToEffects: (ear: (clip: string) => void) => audio.listen(ear),

  /** The clock stands still, and the sound if asked, until all who froze the game have called what they get here. */
  freezeGame({ sound = false } = {}) {
    const releases = [common.stage?.freeze(), sound ? audio.freeze() : undefined]
    return once(() => {
      for (const release of releases) release?.()
    })
  },

  /** A button for what the player's device cannot do; makers see it in test mode. */
  createResult({ parentNode, pos, fn, gesture = 'twoFingers' }: ResultControl): Node | undefined {
    return deviceLacks(gesture) ? parentNode.add(resultControl(gesture, fn)).at(pos.x, pos.y) : undefined
  },

  addVibrate() {
    if (common.mayVibrate()) attempt('[vibrate]', () => page.device.vibrate())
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
  return ['1', 'true'].includes(String(configured(tag)))
}

/** A count from the launch configuration; nothing where it is missing or no whole number from 0 on. */
function getConditionValueByType(name: string) {
  const value = configured(name)
  const count = typeof value === 'string' && value.trim() !== '' ? Number(value) : value
  return Number.isSafeInteger(count) && (count as number) >= 0 ? (count as number) : undefined
}

/** One of the materials of that kind, the heavier the likelier. */
function getShareMaterial(kind: number): ShareMaterial | undefined {
  const materials = common.shareList[kind] ?? []
  const weight = ({ weight = 1 }: ShareMaterial) => Math.max(0, Number(weight) || 0)
  let left = luck.next() * materials.reduce((sum, material) => sum + weight(material), 0)
  return materials.find(material => (left -= weight(material)) < 0) ?? materials[0]
}

function getShareInfo(kind: number): ShareInfo | undefined {
  const chosen = getShareMaterial(kind)
  return chosen && { id: chosen.id, position: chosen.position, title: chosen.title, imageUrl: chosen.image }
}
