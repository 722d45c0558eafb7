/** Jikewan's platform tools. The portal's services are started here. */
import { cst } from '../../framework/index.ts'
import { ProjectConst } from '../../framework/projectConst.ts'
import { type Accelerometer, type Gestures, held, hostSensor, shaken, Tools } from '../core/tools.ts'
import { adSdk, gameSdk, type MotionPage } from './runtime.ts'

const { AcceleType } = cst

/** The portal's motion sensor has other axes than those of most hosts. */
const gestures: Gestures = {
  [AcceleType.ADOWN]: held([-0.2, 0.8], [-0.2, 1], [-1.2, 0.5]),
  [AcceleType.FRONT]: held([-0.15, 0.15], [-0.15, 0.05], [0.8, 1.2]),
  [AcceleType.HANDSTAND]: held([-0.4, 0.4], [0.1, 1], [0.1, 0.8]),
  [AcceleType.SHAKE]: shaken(1.8),
  [AcceleType.SIDE_LIE_TOWARD_RIGHT]: held([0.5, 1.1], [-0.2, 0.2], [-0.1, 1]),
  [AcceleType.THROW]: ({ y, z }) => Math.abs(y) > 0.7 && Math.abs(z) > 0.7,
}

/** The page gives each reading as three numbers, other hosts as one object. */
const withSamples = ({ startAccelerometer, onAccelerometerChange, stopAccelerometer }: MotionPage): Accelerometer => ({
  startAccelerometer,
  stopAccelerometer,
  onAccelerometerChange: listener => onAccelerometerChange?.((x, y, z) => listener({ x, y, z })),
})

export class kiru_vemo_JkwPlatformToolsCtrler extends Tools {
  constructor(
    private game = gameSdk(),
    ads = adSdk(),
    page: MotionPage = globalThis as MotionPage,
  ) {
    // Without the portal's sensor there may still be the browser's.
    super(page.onAccelerometerChange && hostSensor(withSamples(page), 'JkwPlatformToolsCtrler', gestures))
    game?.start?.(ProjectConst.AppConst.JKW_GAMEID)
    ads?.start?.()
  }

  quit() {
    this.game?.quit?.(1)
  }
}
