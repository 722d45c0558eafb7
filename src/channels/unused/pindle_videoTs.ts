/** Plays one of Toutiao's videos over the whole screen, drawn onto a node. No screen uses this player yet. */
import { type Component, moveTo, type Node } from '../../engine/index.ts'
import { common } from '../../framework/index.ts'
import { ProjectConst } from '../../framework/projectConst.ts'
import { hostObject } from '../core/globals.ts'

export interface OffscreenVideo {
  src?: string
  duration?: number
  play(): void
  stop?(): void
  destroy?(): void
  onCanplay(listener: () => void): void
  onEnded(listener: () => void): void
  onError(listener: () => void): void
}

export interface VideoRuntime {
  createOffscreenVideo?(): OffscreenVideo
}

export interface Playback {
  src?: string
  start?: () => void
  end?: () => void
  error?: () => void
}

/** Seconds beyond its length after which a video counts as over, whether or not the host has said so. */
const END_TOLERANCE = 0.1

export class pindle_videoTs implements Component {
  private node?: Node
  private initData: Playback = {}
  private video?: OffscreenVideo
  private seconds = 0

  constructor(
    private videoSprite: Node,
    private loadLabel: Node,
    private host = hostObject<VideoRuntime>('tt'),
  ) {}

  onLoad(node: Node) {
    const { width, height } = node.stage!
    Object.assign(node, { width, height, active: false, y: -height / 2 })
    this.node = node
    common.videoMgr = this
  }

  playVideo(request: Playback) {
    this.close()
    const { node, host } = this
    if (!host?.createOffscreenVideo) {
      common.sceneMgr?.showTipsUI('暂不支持该接口,请更新软件')
      return
    }
    if (!node) return
    this.initData = request
    this.seconds = 0
    node.active = true
    node.run(moveTo(0, 0, 0.3))
    const video = host.createOffscreenVideo()
    this.video = video
    const whileOpen = (then: () => void) => () => {
      if (this.video === video) then()
    }
    video.onCanplay(whileOpen(() => this.begin(video)))
    video.onEnded(whileOpen(() => this.close()))
    video.onError(
      whileOpen(() => {
        request.error?.()
        this.close()
      }),
    )
    video.src = request.src || ProjectConst.AppConst.TT_TEST_VIDEO
  }

  update(seconds: number) {
    const { duration = 0 } = this.video ?? {}
    if (duration <= 0) return
    this.seconds += seconds
    if (this.seconds > duration + END_TOLERANCE) this.close()
  }

  private begin(video: OffscreenVideo) {
    if (this.videoSprite.look) return
    video.play()
    this.loadLabel.active = false
    this.videoSprite.show({ kind: 'snapshot', image: video })
    this.initData.start?.()
  }

  private close() {
    const { node, video } = this
    if (!node || !video) return
    this.video = undefined
    video.stop?.()
    video.destroy?.()
    this.videoSprite.show(null)
    this.loadLabel.active = true
    node.stop()
    node.active = false
    node.at(0, -node.height / 2)
    this.initData.end?.()
  }
}
