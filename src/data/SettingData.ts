/** Sound and vibration. Setting a switch does not save it: `saveData` does, and so does putting the game away. */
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
