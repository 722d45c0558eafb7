/** Music and effects of the screens, by their names in the sound table. */
import { audio } from '../engine/audio.ts'
import { type Clip, clipUrl, isClip, loopOf } from '../sound/index.ts'

/** Sound name -> clip. */
export const musicCofig = {
  a_gift: 'gift',
  a_homeBg: 'classBg',
  a_normalBg: 'movra_dasp_game_bgmusic',
  a_passBg: 'movra_dasp_gamepass',
  a_successBg: 'level_win',
  a_box: 'movra_dasp_boxing',
  a_yuekao: 'yuekao',
  a_huadong: 'huadong',
  a_star: 'movra_dasp_star',
  a_levelUp: 'level_up',
  a_flyGold: 'gold_collectcoin',
  a_dianran: 'dianran',
  a_Explosion: 'Explosion',
  a_yanhua: 'yanhua',
  a_gift2: 'gift2',
  a_xiao: 'xiao',
  a_ku: 'ku',
  a_cright: 'movra_dasp_right',
  a_cflower: 'movrb_dasp_flower',
  a_jvshou: 'jvshou',
  start: 'start',
} as const satisfies Record<string, Clip>
export type SoundName = keyof typeof musicCofig

const music: readonly string[] = [musicCofig.a_homeBg, musicCofig.a_normalBg, musicCofig.a_passBg]
audio.find = name => (isClip(name) ? { url: clipUrl(name), music: music.includes(name), ...loopOf(name) } : undefined)

/** Volume of a piece of music: a little louder the first time. */
const [FIRST_VOLUME, LATER_VOLUME] = [0.7, 0.5]
const played = new Set<SoundName>()

export const AudioManager = {
  /** The music that plays, or would play if it were not paused. */
  m_curMusicPath: undefined as SoundName | undefined,

  /** The player's sound setting: silences music, effects and the clips of levels alike. */
  get isAudioOn() {
    return !audio.silent
  },
  set isAudioOn(on: boolean) {
    audio.silent = !on
  },

  /** Plays a piece of music; with the sound off, only keeps its name for `resumeBGM`. */
  PlayBGM(name: SoundName) {
    this.m_curMusicPath = name
    if (!this.isAudioOn) return
    audio.playMusic(musicCofig[name], { volume: played.has(name) ? LATER_VOLUME : FIRST_VOLUME })
    played.add(name)
  },
  pauseBGM() {
    audio.stopMusic()
  },
  /** Plays the current music again from its beginning. */
  resumeBGM() {
    if (this.m_curMusicPath) this.PlayBGM(this.m_curMusicPath)
  },

  /** The callback gets the number for `stopEffect`; with the sound off it is not called. */
  PlayEffect(name: SoundName, loop = false, volume = 1, callback?: (id: number) => void) {
    if (!this.isAudioOn) return
    const id = audio.playEffect(musicCofig[name], { loop, volume })
    callback?.(id)
  },
  stopEffect(id?: number) {
    if (id !== undefined) audio.stopEffect(id)
  },
}
