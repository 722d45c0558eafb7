/** The settings: switches for sound and vibration, which act and are saved at once, and the game's version. */
import { SOFT_INK } from '../../art/palette.ts'
import { pic, text } from '../../art/scene.ts'
import { button, dim, inset, onOff, panel, ribbon, roundButton } from '../../art/ui/index.ts'
import { SettingData } from '../../data/index.ts'
import { audio } from '../../engine/audio.ts'
import { toggle } from '../../engine/ui/controls.ts'
import { AudioManager, versionNumber } from '../../framework/index.ts'
import { RootCtl } from '../../shell/RootCtl.ts'
import { view } from '../../shell/view.ts'
import { menuPanel } from '../panel.ts'

export default view(
  'menu_settingView',
  {
    '#dim': dim(),
    imgBg: panel({
      y: -20,
      width: 620,
      height: 600,
      children: {
        '#title': ribbon('设 置', 0, 303, { width: 330, size: 52 }),
        sound: inset({
          y: 150,
          width: 520,
          height: 120,
          children: {
            '#icon': pic('speaker-high-volume', -200, 0, 72),
            '#words': text('声音', -90, 0, 42, { outlineWidth: 0 }),
            btnSound: onOff(170, 0),
          },
        }),
        vibrate: inset({
          y: 10,
          width: 520,
          height: 120,
          children: {
            '#icon': pic('vibration-mode', -200, 0, 72),
            '#words': text('震动', -90, 0, 42, { outlineWidth: 0 }),
            btnVibrate: onOff(170, 0),
          },
        }),
        btnBack: button('返 回', 0, -140, { width: 300, height: 108, size: 48 }),
        lbVersion: text('', 0, -248, 26, { colour: SOFT_INK, outlineWidth: 0 }),
        btnClose: roundButton('close', 300, 290, { radius: 34 }),
      },
    }),
  },
  (v, n) => {
    const settings = SettingData.GetInstance()
    const click = () => RootCtl.GetInstance().persistRootNode?.playBtnSound()
    const close = menuPanel(v, n)
    v.click(n.btnBack, close)
    n.lbVersion.text = `版本号：${versionNumber()}`

    toggle(n.btnSound, AudioManager.isAudioOn, isOn => {
      AudioManager.isAudioOn = isOn
      if (isOn) {
        // Soft, so that the first sound after the silence does not startle.
        audio.playEffect('movra_dasp_btn', { volume: 0.5 })
        AudioManager.resumeBGM()
      } else AudioManager.pauseBGM()
      settings.setSoundSwitch(isOn)
      settings.saveData()
    })
    toggle(n.btnVibrate, settings.getVibrateSwitch(), isOn => {
      click()
      settings.setVibrateSwitch(isOn)
      settings.saveData()
    })
    // A tap anywhere on a row flips its switch.
    n.sound.button = n.btnSound.button
    n.vibrate.button = n.btnVibrate.button
  },
)
