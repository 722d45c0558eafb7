/** The boot screen: a bar that moves smoothly while the game's code is loaded, one part after the other. */
import type { Node } from '../engine/index.ts'
import { showProgress } from '../engine/ui/controls.ts'
import { fw, statsCtl } from '../framework/index.ts'
import { ProjectConst } from '../framework/projectConst.ts'
import { bootScene } from './bootScene.ts'
import type { OpenView } from './view.ts'
import { view } from './view.ts'

/** The bar's share for each step of the loading, and its speeds in shares a second. */
const STEP_SHARE = 0.07
const SPEED = { waits: 0, slow: 0.045, normal: 0.07, catchesUp: 0.21 }

/** How fast the bar moves on: as many steps are loaded, so far it may go. */
export function barSpeed(share: number, stepsLoaded: number) {
  if (share > STEP_SHARE * (stepsLoaded + 2)) return SPEED.waits
  if (share > STEP_SHARE * (stepsLoaded + 1)) return SPEED.slow
  if (share < STEP_SHARE * (stepsLoaded - 2)) return SPEED.catchesUp
  return SPEED.normal
}

/** What there is to load: the rooms' code one after the other, then everything that the first screen needs. */
export interface BootWork {
  rooms: readonly (() => Promise<unknown>)[]
  startScene(): Promise<unknown>
}

/** Steps that the text counts: the rooms, and what comes after them. */
const LATER_STEPS = 3
const HINT_AFTER = 10

const scene = view('orvex_splash', bootScene, (v, n) => {
  let share = 0
  let nowLoadTotal = 0
  const show = (part: number) => {
    share = part
    showProgress(n.nodeBar, part)
    n.labelProgress.text = `${Math.floor(100 * part)}%`
  }
  show(0)
  v.node.attach({ update: seconds => void (share < 1 && show(Math.min(0.99, share + barSpeed(share, nowLoadTotal) * seconds))) })
  const stopHint = fw.isNative
    ? () => {}
    : v.node.after(HINT_AFTER, () => {
        n.nodeTips.active = true
      })

  return {
    async runGame({ rooms, startScene }: BootWork) {
      statsCtl.sendMsg('page003')
      n.labelText.text = '加载游戏资源...'
      for (const load of rooms) {
        await load().catch(error => console.warn('[orvex_splash]', error))
        n.labelText.text = `加载游戏资源(${++nowLoadTotal}/${rooms.length + LATER_STEPS})...`
      }
      n.labelText.text = '正在加载游戏场景...'
      await startScene()
      nowLoadTotal++
      n.labelText.text = '正在进入游戏...'
      stopHint()
      show(1)
    },
    /** Something that the game cannot do without did not come: a tap tries again. */
    offerRetry(retry: () => void) {
      n.labelText.text = '加载失败，点击重试'
      n.ground.on('end', retry)
    },
  }
})

interface Kuaishou {
  kwaigame?: { init?(settings: { appId: string }): void; ready?(): void }
}

/** Stays over everything until it is removed. */
export function openBootScreen(parent: Node) {
  const { kwaigame } = globalThis as Kuaishou
  kwaigame?.init?.({ appId: ProjectConst.AppConst.KS_APP_ID })
  kwaigame?.ready?.()
  return scene.open(parent, 900).script as OpenView
}
