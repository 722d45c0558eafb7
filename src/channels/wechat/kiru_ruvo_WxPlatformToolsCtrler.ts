/** WeChat's platform tools. */
import { hostSensor, phoneGestures, Tools } from '../core/tools.ts'
import { weChat } from './runtime.ts'

export class kiru_ruvo_WxPlatformToolsCtrler extends Tools {
  constructor(
    protected host = weChat(),
    name = 'WxPlatformToolsCtrler',
    gestures = phoneGestures(),
  ) {
    super(hostSensor(host, name, gestures))
  }

  /** The mini program to jump to, in the host's own form. */
  protected program(appId: string) {
    return { appId }
  }

  showImage(address: string) {
    this.host?.previewImage?.({ urls: [address] })
  }

  jumpApp(appId: string, path?: string, extraData?: unknown, callback?: (failure?: string) => void) {
    this.host?.navigateToMiniProgram?.({
      ...this.program(appId),
      path,
      extraData,
      envVersion: 'release',
      success: () => callback?.(),
      fail: () => callback?.('跳转失败'),
    })
  }

  override setClipboardData(text: string) {
    this.host?.setClipboardData?.({
      data: text,
      success: () => this.host?.showToast?.({ title: '文本复制成功', duration: 2000 }),
    })
  }
}
