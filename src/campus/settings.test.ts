import { afterEach, expect, test } from 'vitest'
import { SettingData } from '../data/index.ts'
import { restart } from '../data/testing.ts'
import { AudioManager } from '../framework/index.ts'
import { part, testScreen } from '../popups/testing.ts'
import { uiPath } from '../shell/uiPath.ts'
import settings from './views/menu_settingView.ts'

afterEach(() => {
  AudioManager.isAudioOn = true
})

test('the switches for sound and vibration act at once, and last', async () => {
  const screen = testScreen()
  const view = await screen.open(uiPath.uiName.menu_settingView, settings)
  const saved = () => {
    restart()
    return [SettingData.GetInstance().getSoundSwitch(), SettingData.GetInstance().getVibrateSwitch()]
  }
  screen.tap(part(view, 'btnSound'))
  expect(AudioManager.isAudioOn).toBe(false)
  expect(saved()).toEqual([false, true])
  screen.tap(part(view, 'btnVibrate'))
  expect(saved()).toEqual([false, false])
})
