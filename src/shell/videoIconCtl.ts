/** The small video icon on reward buttons: shown or hidden by a remote switch, with one of its own on Toutiao. */
import type { Node, Vec } from '../engine/index.ts'
import { common, fw } from '../framework/index.ts'
import type { baseComponent } from './baseComponent.ts'

export interface VideoIcon {
  imgVideoIcon?: Node
  imgVideoIconTT?: Node
  /** The button's text, which makes room for Toutiao's sign. */
  nodeText?: Node
  textPosition?: Vec
  textFontSize?: number
  tag?: string
}

/** Shows or hides the video icon each time the view appears, and when the launch configuration has arrived. */
export function videoIconCtl(v: baseComponent, icon: VideoIcon) {
  const setVideoIconState = () => {
    const { imgVideoIcon, imgVideoIconTT, nodeText, textPosition, textFontSize, tag = 'videoicon' } = icon
    const isShown = common.getConditionByTag(tag)
    if (imgVideoIcon) imgVideoIcon.active = isShown && !fw.can('markVideos')
    if (imgVideoIconTT) imgVideoIconTT.active = isShown && fw.can('markVideos')
    if (!nodeText || !isShown || !fw.can('markVideos')) return
    if (textPosition) nodeText.pos = textPosition
    if (textFontSize) nodeText.restyle({ size: textFontSize })
  }
  v.onShow(setVideoIconState)
  v.onConfig(setVideoIconState)
  return setVideoIconState
}
