/** On some portals the backend says whether there are videos. */
import { common, VideoADFailCode } from '../../framework/index.ts'
import type { VideoRequest } from './videoRequests.ts'

/** Then the request is answered. */
export function isSwitchedOff(request: VideoRequest) {
  const isOff = common.getConditionValueByType('questionVideo') !== 1
  if (isOff) request.failed('该功能暂未开放', VideoADFailCode.NOT_SUPPORT)
  return isOff
}
