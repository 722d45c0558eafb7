/** The boot screen: a bar that moves smoothly while the game's code is loaded, part by part. */
import { setProgress } from '../art/ui/index.ts'
import { fadeOut, type Node, removeSelf, tween } from '../engine/index.ts'
import { attempt, fw } from '../framework/index.ts'
import { ProjectConst } from '../framework/projectConst.ts'
import { bootScene } from './bootScene.ts'
import { view } from './view.ts'
import { waitForArt } from './waitForArt.ts'

/** The fraction of the bar that each loading step fills, and the bar's speeds, in fractions a second. */
const STEP_SHARE = 0.07
const SPEED = { waits: 0, slow: 0.045, normal: 0.07, catchesUp: 0.21 }

/** How fast the bar moves: it stops when it is two steps ahead of what is loaded. */
function barSpeed(fraction: number, stepsLoaded: number) {
  if (fraction > STEP_SHARE * (stepsLoaded + 2)) return SPEED.waits
  if (fraction > STEP_SHARE * (stepsLoaded + 1)) return SPEED.slow
  if (fraction < STEP_SHARE * (stepsLoaded - 2)) return SPEED.catchesUp
  return SPEED.normal
}

/** What there is to load: the views' code, then everything that the first screen needs. */
export interface BootWork {
  viewLoaders: readonly (() => Promise<unknown>)[]
  startScene(): Promise<unknown>
}

export interface BootScreen {
  /** Resolves when all is loaded; the bar then still runs to its end. */
  runGame(work: BootWork): Promise<void>
  /** Fades out, and already lets taps through to the screen beneath. */
  leave(): void
  /** Tells the player that loading has failed. A tap retries. */
  offerRetry(retry: () => void): void
}

/** Seconds in which pictures that have just loaded fade in. */
const FADE_IN = 0.15
/** Seconds in which the bar covers what is left. The game does not wait for that. */
const FINISH_TIME = 0.15
/** Steps after the views, which the progress text includes in its total. */
const LATER_STEPS = 3
/** Seconds after which the player is advised to update the app. */
const HINT_DELAY = 10

/** The bar moves on smoothly, however unevenly the steps are loaded. */
function loadingBar(node: Node) {
  let fraction = 0
  const show = (part: number) => {
    fraction = part
    setProgress(node, part, `${Math.floor(100 * part)}%`)
  }
  const bar = {
    isLoading: false,
    stepsLoaded: 0,
    finish() {
      bar.isLoading = false
      node.run(tween({ from: fraction, to: 1 }, FINISH_TIME, show))
    },
  }
  show(0)
  node.attach({
    update(seconds) {
      if (bar.isLoading) show(Math.min(0.99, fraction + barSpeed(fraction, bar.stepsLoaded) * seconds))
    },
  })
  return bar
}

const scene = view('orvex_splash', bootScene, (v, n) => {
  const bar = loadingBar(n.nodeBar)
  // The platform is not known yet, so only the callback asks what it can do.
  const stopHint = v.node.after(HINT_DELAY, () => {
    n.nodeTips.active = !fw.can('bringFiles')
  })

  return {
    async runGame({ viewLoaders, startScene }) {
      bar.isLoading = true
      bar.stepsLoaded = 0
      const say = (words: string) => {
        if (bar.isLoading) n.labelText.text = words
      }
      say('加载游戏资源...')
      // The code of all views loads at the same time, and each view is counted when its code arrives.
      const load = async (loadView: () => Promise<unknown>) => {
        await loadView().catch(error => console.warn('[orvex_splash]', error))
        say(`加载游戏资源(${++bar.stepsLoaded}/${viewLoaders.length + LATER_STEPS})...`)
      }
      const loadViews = async () => {
        await Promise.all(viewLoaders.map(load))
        say('正在加载游戏场景...')
      }
      // Together, so that the player learns at once when the first screen does not come.
      await Promise.all([startScene(), loadViews()])
      say('正在进入游戏...')
      stopHint()
      bar.finish()
    },
    leave() {
      n.ground.blocks = false
      v.node.run(fadeOut(0.25), removeSelf)
    },
    offerRetry(retry) {
      bar.isLoading = false
      n.labelText.text = '加载失败，点击重试'
      // A tap outside the stage's area only reaches nodes that have a `button`.
      n.ground.button = {
        call() {
          n.ground.button = null
          retry()
        },
      }
    },
  } satisfies BootScreen
})

interface Kuaishou {
  kwaigame?: { init?(settings: { appId: string }): void; ready?(): void }
}

/** Opens the boot screen, which stays over everything until removed. `onShown` is called when it has faded in. */
export function openBootScreen(parent: Node, onShown: () => void) {
  const { kwaigame } = globalThis as Kuaishou
  attempt('[orvex_splash]', () => {
    kwaigame?.init?.({ appId: ProjectConst.AppConst.KS_APP_ID })
    kwaigame?.ready?.()
  })
  void waitForArt(scene.art).then(() => parent.after(FADE_IN, onShown))
  return scene.open(parent, 900).script as BootScreen
}
