/** For tests: a screen on which views open, taps are simulated, and videos end as the test says. */
import { listen, startAnew } from '../data/testing.ts'
import { type Node, Stage } from '../engine/index.ts'
import { common, fw, type VideoAnswer } from '../framework/index.ts'
import { SOVCtrler } from '../framework/sov.ts'
import { myPersistRootNode } from '../shell/persistRootNode.ts'
import { UIManage } from '../shell/UIManage.ts'
import type { ViewPath } from '../shell/uiPath.ts'
import type { OpenView, ViewFile } from '../shell/view.ts'

const uiManage = UIManage.GetInstance()

/** `saved`: the saved records by their keys. */
export function testScreen(saved: Record<string, unknown> = {}) {
  uiManage.destroyAllUI()
  common.lauchConfig = {}
  startAnew(Object.fromEntries(Object.entries(saved).map(([key, value]) => [key, JSON.stringify(value)])))
  const stage = new Stage()
  const videos: VideoAnswer[] = []
  fw.cls = { sov: new SOVCtrler({ videoOrShare: (_slot, answer) => void videos.push(answer) }) }
  const persistent = new myPersistRootNode(stage.top)
  /** Toasts and events, as short lines. */
  const log = listen()
  persistent.showTipsUI = words => void log.push(words)

  return {
    stage,
    log,
    async open<Path extends ViewPath>(path: Path, file: ViewFile, init?: (view: OpenView<Path>) => void) {
      uiManage.addLoaders({ [path]: async () => ({ default: file }) })
      await uiManage.prepare(path)
      uiManage.showUI(path, stage.top, init)
      stage.skip(2)
      return uiManage.nodeOf(path)!
    },
    isOpen: (path: ViewPath) => !!uiManage.nodeOf(path)?.active,
    /** Taps the middle of a node, as a player would: whatever covers it there gets the tap. */
    tap(node: Node) {
      const { x, y, width, height } = node.ownBox
      const point = node.toWorld({ x: x + width / 2, y: y + height / 2 })
      for (const phase of ['start', 'end'] as const) {
        stage.touch(phase, 1, point.x, point.y)
        stage.step()
      }
    },
    /** Ends the oldest running video. '': watched; 'noAds': there was none; anything else: closed early. */
    endVideo(result = '') {
      videos.shift()!(result)
      stage.skip(0.3)
    },
    videos,
  }
}

/** Finds a node of a view by its name, at any depth. */
export function part(root: Node, name: string): Node {
  const found = root.name === name ? root : root.children.map(child => find(child, name)).find(Boolean)
  if (!found) throw new Error(`"${root.name}" has no part "${name}"`)
  return found
}
const find = (root: Node, name: string): Node | undefined =>
  root.name === name ? root : root.children.map(child => find(child, name)).find(Boolean)

export const words = (node: Node) => node.text || (node.child('#label')?.text ?? '')
