/** Sound and vibration. A switch that is set is saved by `saveData`, or when the game is put away. */
import { settings } from './records.ts'

const { vo } = settings

const settingData = {
  loadData: () => settings.load(),
  saveData: () => settings.save(),
  getSoundSwitch: () => vo.soundSwitch,
  setSoundSwitch(on: boolean) {
    vo.soundSwitch = on
  },
  getVibrateSwitch: () => vo.vibrateSwitch,
  setVibrateSwitch(on: boolean) {
    vo.vibrateSwitch = on
  },
}

export const SettingData = { GetInstance: () => settingData }
