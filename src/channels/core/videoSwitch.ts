/** On some portals the backend can switch the videos off. */
import { bmsCtl, common, VideoADFailCode } from '../../framework/index.ts'
import type { VideoRequest } from './videoRequests.ts'

export const canShowVideoAD = () => common.getConditionByTag('questionVideo')

/** If the videos are switched off, the request fails at once. Without a launch configuration they are, so it is asked for again. */
export function isSwitchedOff(request: VideoRequest) {
  if (canShowVideoAD()) return false
  void bmsCtl.GetInstance().requestConfig()
  request.failed('该功能暂未开放', VideoADFailCode.NOT_SUPPORT)
  return true
}
