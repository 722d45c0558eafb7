/** Whether Kuaishou can record the screen, and how Jikewan turns it. Nothing asks for either yet. */
import { fw, Platform } from '../../framework/index.ts'
import { gameSdk } from '../jikewan/runtime.ts'
import { kuaishou } from '../kuaishou/runtime.ts'

export const screenState = {
  _hasScreenRecording: true,

  /** Tells at once whether there is a recorder; whether it may be offered, which it may not on iPhones, stands in the field later. */
  initScreenState(host = kuaishou()) {
    if (fw.pf !== Platform.KS_GAME) return
    if (!host) screenState._hasScreenRecording = false
    const isSupported = !!host?.createMediaRecorder
    const judge = (system?: { platform?: string }) => {
      screenState._hasScreenRecording = system?.platform !== 'iOS'
    }
    if (isSupported) host.getSystemInfo?.({ success: judge })
    return isSupported
  },
}

export const screenTurns = {
  setScreenLandescape: () => gameSdk()?.setOrientation?.(0),
  setScreenPortrait: () => gameSdk()?.setOrientation?.(1),
}
