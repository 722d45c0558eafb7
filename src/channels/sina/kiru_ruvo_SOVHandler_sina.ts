/** Shares on Sina, judged by how long the player was away; the cards also carry the game's address. */
import { ProjectConst } from '../../framework/projectConst.ts'
import { firstLaunch, kiru_ruvo_SOVHandler } from '../core/shareHandler.ts'
import { ReturnSharer, type ShareCard } from '../core/sharers.ts'
import { sina } from './runtime.ts'

const rewardTexts = { first: '本次为赠送提示，下次分享群可得提示', later: '即将获得奖励' }

export class kiru_ruvo_SOVHandler_sina extends kiru_ruvo_SOVHandler {
  constructor(host = sina()!) {
    super(host, () => new ReturnSharer(host, { minAway: 2500, delay: 2000, rewardTexts }))
  }

  protected override extras() {
    return firstLaunch()
  }

  protected override wrap(card: ShareCard): ShareCard {
    return { data: { ...card, url: ProjectConst.AppConst.SINA_GAME_URL } }
  }

  protected override menuCard() {
    const card = super.menuCard()
    return card && { shareType: 1, ...card }
  }
}
