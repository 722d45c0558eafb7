import { afterEach, expect, test, vi } from 'vitest'
import { audio } from '../engine/audio.ts'
import { AudioManager, musicCofig } from './AudioManager.ts'
import { common } from './common.ts'
import { tumbo_sound_manager } from './unused/soundControls.ts'

afterEach(() => {
  AudioManager.isAudioOn = true
})

test('the player’s setting silences the loudspeaker; levels play by the same rules', () => {
  const clips: string[] = []
  const stopListening = common.listenToEffects(clip => clips.push(clip))
  AudioManager.isAudioOn = false
  tumbo_sound_manager.set_music_mute(true)
  expect(audio.silent).toBe(true)
  expect(common.isSoundOn).toBe(1)
  common.playEffect('movra_dasp_error')
  expect(clips).toEqual(['movra_dasp_error'])
  const started = vi.fn()
  AudioManager.PlayEffect('a_gift', false, 1, started)
  expect(started).not.toHaveBeenCalled()
  stopListening()
})

test('the music changes with the screen, rests during a video and comes back after it', () => {
  const play = vi.spyOn(audio, 'playMusic')
  AudioManager.PlayBGM('a_homeBg')
  AudioManager.PlayBGM('a_normalBg')
  tumbo_sound_manager.pause_music()
  tumbo_sound_manager.resume_music()
  AudioManager.isAudioOn = false
  tumbo_sound_manager.pause_music()
  tumbo_sound_manager.resume_music()
  AudioManager.PlayBGM('a_passBg')
  expect(play).toHaveBeenCalledTimes(3)
  AudioManager.isAudioOn = true
  AudioManager.resumeBGM()
  const { a_homeBg, a_normalBg, a_passBg } = musicCofig
  expect(play.mock.calls).toEqual([
    [a_homeBg, { volume: 0.7 }],
    [a_normalBg, { volume: 0.7 }],
    [a_normalBg, { volume: 0.5 }],
    [a_passBg, { volume: 0.7 }],
  ])
})
