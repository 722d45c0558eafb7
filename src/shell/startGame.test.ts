import { afterEach, expect, test, vi } from 'vitest'
import { GameData } from '../data/index.ts'
import { startAnew } from '../data/testing.ts'
import { environment } from '../engine/environment.ts'
import { Stage } from '../engine/index.ts'
import { AudioManager, common } from '../framework/index.ts'
import { RootCtl } from './RootCtl.ts'
import { startGame } from './startGame.ts'

afterEach(() => {
  common.lauchConfig = {}
  AudioManager.isAudioOn = true
  vi.restoreAllMocks()
})

test.each([
  [false, {}, { seconds: 0, hearts: 60 }],
  [true, { delayclose: 1, defaultVITCount: 30 }, { seconds: 1.5, hearts: 30 }],
])('switches of the player (%s) and of the backend (%j) are in force', async (isOn, configuration, expected) => {
  vi.spyOn(console, 'info').mockImplementation(() => {})
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  const vibrate = vi.spyOn(environment.device, 'vibrate')
  startAnew({ orvex_settingData: JSON.stringify({ soundSwitch: isOn, vibrateSwitch: isOn }) })
  const root = RootCtl.GetInstance()
  root.closeBtnDelayShowTime = 1.5
  await startGame(new Stage(), { hosts: {}, preloadLevel: async () => {}, loadRestOfFont: async () => {} })
  common.lauchConfig = configuration
  common.applyLaunchConfig()
  common.addVibrate()
  expect({ seconds: root.closeBtnDelayShowTime, hearts: GameData.GetInstance().getLoveCount() }).toEqual(expected)
  expect(AudioManager.isAudioOn).toBe(isOn)
  expect(vibrate.mock.calls.length > 0).toBe(isOn)
})
