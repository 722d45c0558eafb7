/** Further controls of music and effects. The game needs none of them: hosts silence the game by `common.freezeGame`. */
import { audio } from '../../engine/audio.ts'
import { AudioManager, musicCofig, type SoundName } from '../AudioManager.ts'

export const tumbo_sound_manager = {
  pause_music: () => AudioManager.pauseBGM(),
  resume_music() {
    if (AudioManager.isAudioOn) AudioManager.resumeBGM()
  },
}

export const unusedOfAudioManager = {
  /** Everything pauses, the music too. */
  stopAllEffect: () => audio.pause(),
  resumeAllEffect: () => audio.resume(),
  stopAllEffect2: () => audio.stopEffects(),
  InitAudioClip: (name: SoundName) => audio.preload([musicCofig[name]]),
}
