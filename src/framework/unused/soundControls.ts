/** Further controls of music and effects. The game needs none of them: hosts silence the game by `common.freezeGame`. */
import { audio } from '../../engine/audio.ts'
import { storage } from '../../engine/index.ts'
import { isClip } from '../../sound/index.ts'
import { AudioManager, musicCofig, type SoundName } from '../AudioManager.ts'
import { fw } from '../fw.ts'
import { isAmong } from '../predicates.ts'
import { furtherPredicates } from './furtherPredicates.ts'

const MUSIC_KEY = 'movra_dasp_music_mute'
const EFFECT_KEY = 'movra_dasp_effect_mute'

interface Presence {
  onHide?(call: () => void): void
  onShow?(call: () => void): void
}

/** The clip at a path such as 'resources/audio/gift.mp3'. */
function clipAt(path: string) {
  const name = path.replace(/^.*\/|\.mp3$/g, '')
  if (isClip(name)) return name
  console.error(`[soundManager][loadAudioClipFail] ${path}`)
  return undefined
}

export const tumbo_sound_manager = {
  music_mute: 0,
  b_effect_mute: 0,
  /** Path of the music that `play_music` has begun. */
  bg_music_name: '',
  bg_music_loop: false,

  /** Leaves `isSoundOn` alone: at 0, mistakes would cost no hearts. */
  set_music_mute(mute: boolean | number) {
    if (Number(mute) === this.music_mute) return
    this.music_mute = mute ? 1 : 0
    storage.set(MUSIC_KEY, String(this.music_mute))
    if (mute) this.pause_music()
    else this.begin()
  },
  /** Holds for `play_effect` only. */
  set_effect_mute(mute: boolean | number) {
    if (Number(mute) === this.b_effect_mute) return
    this.b_effect_mute = mute ? 1 : 0
    storage.set(EFFECT_KEY, String(this.b_effect_mute))
  },
  check_ifOpen() {
    this.music_mute = this.music_mute === 0 ? 0 : 1
  },

  pause_music: () => AudioManager.pauseBGM(),
  resume_music() {
    if (AudioManager.isAudioOn) AudioManager.resumeBGM()
  },
  stop_music() {
    this.pause_music()
    this.bg_music_name = ''
  },
  play_music(path: string, loop: boolean) {
    this.check_ifOpen()
    this.stop_music()
    this.bg_music_name = path
    this.bg_music_loop = loop
    if (!this.music_mute) this.begin()
  },
  begin() {
    const clip = this.bg_music_name && clipAt(this.bg_music_name)
    if (clip) audio.playMusic(clip, { loop: this.bg_music_loop })
  },

  /** Returns the number for `stopEffect`. */
  play_effect(path: string) {
    const clip = this.b_effect_mute ? undefined : clipAt(path)
    return clip && audio.playEffect(clip)
  },

  /** On WeChat, music begun by `play_music` pauses while the game is put away. */
  backGuang_listen() {
    const { wx } = globalThis as { wx?: Presence }
    if (!isAmong(furtherPredicates.isWX!, fw.pf)) return
    wx?.onHide?.(() => {
      if (this.bg_music_name) audio.pauseMusic()
    })
    wx?.onShow?.(() => {
      if (this.bg_music_name) audio.resumeMusic()
    })
  },
}
tumbo_sound_manager.set_music_mute(Number.parseInt(storage.get(MUSIC_KEY) || '0', 10))

let resume: (() => void) | undefined

export const unusedOfAudioManager = {
  /** Everything pauses, the music too. */
  stopAllEffect() {
    resume ??= audio.freeze()
  },
  resumeAllEffect() {
    resume?.()
    resume = undefined
  },
  stopAllEffect2: () => audio.stopEffects(),
  /** Loads a clip before its first use. The callback is not called if it does not come. */
  async InitAudioClip(name: SoundName, callback?: (isThere: true) => void) {
    if (await audio.preload(musicCofig[name])) callback?.(true)
  },
}
