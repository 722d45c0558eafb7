/** Further parts of the debug panel, which no button opens: its start from code, and a test of banners on QQ's older game platform. */
import { INK, PAPER } from '../../art/palette.ts'
import { MyConstans } from '../../data/index.ts'
import { Node } from '../../engine/index.ts'
import { gameEvents } from '../../framework/index.ts'
import { UIManage } from '../UIManage.ts'
import { uiPath } from '../uiPath.ts'

export const kiru_ruvo_StartUp_DebugIniter = {
  /** Without `open` nothing happens: the panel needs no preparation. */
  startDebug(open: boolean) {
    if (open) gameEvents.emit(MyConstans.msg.showDebugView)
  },
}

type Answer = (code: number, message: string) => void

interface BannerHandle {
  onClickContent(call: () => void): void
  onClickClose(call: () => void): void
  showAd(answer: Answer): void
  closeAd(): void
}

interface Banner {
  onLoad(call: () => void): void
  onError(call: () => void): void
  show(): void
  hide(): void
}

interface Advertisement {
  fetchBannerAd(answer: (code: number, message: string, handle: BannerHandle) => void): void
  createBannerAd(order: { viewId: number; style: { x: number; y: number } }): Banner | undefined
}

const advertisement = () => (globalThis as { BK?: { Advertisement?: Advertisement } }).BK?.Advertisement
const ignore = () => {}

export class DebugAdTestView {
  private handle?: BannerHandle
  private banner?: Banner
  private frame?: Node

  init() {
    advertisement()?.fetchBannerAd((code, message, handle) => {
      if (code !== 0) {
        console.error('[DebugAdTestView][fetchBannerAd] fail : ', code, message)
        return
      }
      handle.onClickContent(ignore)
      handle.onClickClose(ignore)
      this.handle = handle
    })
  }

  showQQBannerAd(viewId: number, x: number, y: number) {
    const banner = advertisement()?.createBannerAd({ viewId, style: { x, y } })
    if (!banner) {
      console.error('[DebugAdTestView][showBannerAd] fail : ')
      return
    }
    banner.onLoad(ignore)
    banner.onError(ignore)
    banner.show()
    this.banner = banner
  }
  hideQQBannerAd() {
    this.banner?.hide()
  }

  showQQBannerAd_withHandle() {
    this.handle?.showAd((code, message) => {
      if (code !== 0) console.error('[DebugAdTestView][showBannerAd][withHandle] fail : ', code, message)
    })
  }
  hideQQBannerAd_withHandle() {
    this.handle?.closeAd()
  }

  /** Lays a frame beside the debug panel, to be dragged to where a banner could stand. */
  creatorBannerSampleNode(parent = UIManage.GetInstance().nodeOf(uiPath.uiName.levelDebugView)?.parent) {
    this.frame?.remove()
    if (!parent) return
    const frame = parent.add(new Node('wxBannerSampleNode'))
    const anchorDrager = frame.add(dragger('anchorDrager', '+'))
    const sizeDrager = frame.add(dragger('sizeDrager', '角'))
    const arrange = (changes: Partial<Node>) => {
      frame.set(changes)
      const { x, y, width, height } = frame.ownBox
      frame.show({ kind: 'shapes', shapes: [{ box: [x, y, width, height], fill: PAPER, stroke: INK, width: 4 }] })
      sizeDrager.at(x + width, y)
    }
    arrange({ width: 200, height: 150 })
    frame.on('move', ({ dx, dy }) => frame.at(frame.x + dx, frame.y + dy))
    anchorDrager.on('move', touch => {
      touch.stop()
      const anchor = frame.toWorld()
      arrange({ anchorX: (touch.x - anchor.x) / frame.width, anchorY: (touch.y - anchor.y) / frame.height })
    })
    sizeDrager.on('move', touch => {
      touch.stop()
      arrange({ width: Math.max(SIZE, frame.width + touch.dx), height: Math.max(SIZE, frame.height - touch.dy) })
    })
    this.frame = frame
  }
}

const SIZE = 40

const dragger = (name: string, text: string) =>
  new Node(name, { kind: 'text', text, size: SIZE, colour: INK }).set({ width: SIZE, height: SIZE })
