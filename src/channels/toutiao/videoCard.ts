/** The card for publishing a video of the game. A promoter's card carries his id, so that he is credited for new players. */
import { common, cst, fw } from '../../framework/index.ts'
import type { ShareCard } from '../core/sharers.ts'
import type { Promotion } from './ttPindleCommon.ts'

/** `clip` is one that the game has recorded; without it the player chooses a video. */
export function videoCard(promotion: Promotion, clip?: string): ShareCard {
  const { title, image } = common.getShareMaterial() ?? {}
  const { isPromoter, drPid, preVideoId = '' } = promotion
  const origin = { dr_pid: drPid, dr_type: 'share', pre_video_id: preVideoId }
  return {
    channel: 'video',
    title,
    imageUrl: image,
    query: isPromoter ? fw.Util.objToPath(common.dr_params ? { ...origin, dr_params: common.dr_params } : origin) : '',
    extra: { withVideoId: true, ...(clip ? { videoPath: clip } : {}) },
    success(result) {
      const { videoId } = (result ?? {}) as { videoId?: string }
      if (!isPromoter || !videoId) return
      const { BMS_APP_NAME } = cst.AppConst
      promotion.uploadVideoId({ dr_pid: drPid, bms_app_name: BMS_APP_NAME, video_id: videoId, pre_video_id: preVideoId })
      promotion.getPreVideoId(drPid!)
    },
  }
}
