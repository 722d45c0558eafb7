/** Simulated sharing, for development: a dialog asks whether the share succeeds. */
import { common, type fw_ruvo_IShareCtrler, type ShareAnswer, type ShareInfo } from '../../framework/index.ts'

export class kiru_ruvo_FakeShareCtrler implements fw_ruvo_IShareCtrler {
  share(_info?: ShareInfo, callback?: ShareAnswer) {
    common.sceneMgr?.showChoosePanel({
      titleText: '提示',
      msgText: '模拟分享',
      yesText: '分享成功',
      noText: '分享失败',
      yesCB: () => callback?.({ iSuccess: true }),
      noCB: () => callback?.('没有分享成功'),
    })
  }
}
