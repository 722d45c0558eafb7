/** The sound as hosts handle it: silent during their videos, and a player for any clip by its name. */
import { audio } from '../engine/audio.ts'
import { AudioManager } from './AudioManager.ts'

export const tumbo_sound_manager = {
  pause_music: () => AudioManager.pauseBGM(),
  resume_music() {
    if (AudioManager.isAudioOn) AudioManager.resumeBGM()
  },
  stop_music: () => AudioManager.pauseBGM(),
  play_music: (clip: string, loop = false) => audio.playMusic(clip, { loop }),
}
