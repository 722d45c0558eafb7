/** Shares through an analytics SDK, and with a picture of the caller's own. No build has that SDK, and no screen such a picture. */
import { ProjectConst } from '../../framework/projectConst.ts'
import { type PendingShare, ReturnSharer, type ShareCard, type ShareRuntime } from '../core/sharers.ts'

export interface AldRuntime extends Pick<ShareRuntime, 'onShow' | 'offShow'> {
  aldShareAppMessage(card: ShareCard): void
}

/** Every share counts after which the player comes back to the game. */
export class AldShareHandler extends ReturnSharer {
  constructor(host: AldRuntime) {
    const runtime = {
      shareAppMessage: (card: ShareCard) => host.aldShareAppMessage(card),
      onShow: (back: () => void) => host.onShow?.(back),
      offShow: (back: () => void) => host.offShow?.(back),
    }
    super(runtime, { minAway: 0, delay: 2000 })
  }

  protected override judge({ answer }: PendingShare) {
    this.grant(answer)
  }
}

interface HostCanvas extends HTMLCanvasElement {
  toTempFilePathSync(area: object): string
}

/** The size of a picture on a share card. */
const CARD = { width: 500, height: 400 }

/** Saves a picture, as large as it fits, to a temporary file of the host, for `customShare`. Returns the file's path. */
export function img2path(image: ImageBitmap | HTMLImageElement, host: { createCanvas(): HostCanvas }) {
  try {
    const canvas = Object.assign(host.createCanvas(), CARD)
    const scale = Math.min(CARD.width / image.width, CARD.height / image.height)
    const [width, height] = [image.width * scale, image.height * scale]
    canvas.getContext('2d')!.drawImage(image, (CARD.width - width) / 2, (CARD.height - height) / 2, width, height)
    return canvas.toTempFilePathSync({ x: 0, y: 0, ...CARD, destWidth: CARD.width, destHeight: CARD.height })
  } catch (error) {
    console.error('[SOVHandler][img2path] error', error)
    return ProjectConst.AppConst.SHARE_PICTURE
  }
}
