/** The music as hosts handle it: silent during their videos. */
import { AudioManager } from './AudioManager.ts'

export const tumbo_sound_manager = {
  pause_music: () => AudioManager.pauseBGM(),
  resume_music() {
    if (AudioManager.isAudioOn) AudioManager.resumeBGM()
  },
}
