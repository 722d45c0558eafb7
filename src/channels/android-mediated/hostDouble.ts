import type { AdUnits } from '../../framework/index.ts'
import { androidShell } from '../android/hostDouble.ts'
import { kiru_vemo_AndroidJhAdCtrler } from './kiru_vemo_AndroidJhAdCtrler.ts'

type Mediator = Record<`onRewardVideo${'Complete' | 'Close' | 'Fail'}`, () => void>
const mediator = () => (globalThis as unknown as { unionSdkCallback: Mediator }).unionSdkCallback

export default (units: AdUnits) =>
  androidShell(kiru_vemo_AndroidJhAdCtrler, units, {
    watch() {
      mediator().onRewardVideoComplete()
      mediator().onRewardVideoClose()
    },
    leave: () => mediator().onRewardVideoClose(),
    fail: () => mediator().onRewardVideoFail(),
  })
