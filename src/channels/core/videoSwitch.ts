/** On some portals the backend can switch the videos off. */
import { common, VideoADFailCode } from '../../framework/index.ts'
import type { VideoRequest } from './videoRequests.ts'

/** If the videos are switched off, the request fails at once. */
export function isSwitchedOff(request: VideoRequest) {
  const isOff = common.getConditionValueByType('questionVideo') !== 1
  if (isOff) request.failed('该功能暂未开放', VideoADFailCode.NOT_SUPPORT)
  return isOff
}
