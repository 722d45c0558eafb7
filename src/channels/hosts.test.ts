/** Tests all services of all hosts, also with failures that could cost the player a reward or block the game. */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { memoryStorage, Node, Stage, useStorage } from '../engine/index.ts'
import { type AdUnits, common, cst, fw, platforms } from '../framework/index.ts'
import { initLocalStorageData } from '../framework/localValues.ts'
import { fw_ruvo_SdkMgr } from '../framework/SdkMgr.ts'
import { SOVCtrler } from '../framework/sov.ts'
import { allUnits, fault, type HostDouble, type ShareControls, usedFunctions } from './core/doubles.ts'
import { videoTexts } from './core/videoRequests.ts'

const folders = import.meta.glob<{ default: (units: AdUnits) => HostDouble }>('./*/hostDouble.ts', { eager: true })
const hosts = Object.entries(folders).map(([file, { default: openWith }]) => [file.split('/')[1]!, openWith] as const)

let stage: Stage
beforeEach(() => {
  vi.useFakeTimers()
  for (const level of ['info', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {})
  useStorage(memoryStorage())
  fw.lsd = initLocalStorageData()
  common.shareList = { 3: [{ id: 7, title: '99%的人都错了', image: 'a.png' }] }
  stage = common.stage = new Stage()
  stage.onScreen = ({ x, y, width, height }) => ({ x: x / 2, y: (1334 - y - height) / 2, width: width / 2, height: height / 2 })
})
afterEach(() => {
  common.stage = undefined
  vi.useRealTimers()
  vi.restoreAllMocks()
})

/** Uses all services of a host once, as the game does; returns the answers to the video and to the share. */
async function visit({ ads, video, banner, interstitial, share }: HostDouble) {
  fw.sdk = new fw_ruvo_SdkMgr({ adCtrler: ads })
  const bannerNode = stage.top.add(Object.assign(new Node('bannerNode'), { width: 750, y: -667, anchorY: 0 }))
  fw.sdk.showBannerAd(cst.BannerADType.NORMAL, bannerNode)
  await pass(1)
  banner?.load()
  await pass(1)
  fw.sdk.showInsertAd(cst.InsertADType.NORMAL)
  await pass(0.1)
  interstitial?.load()
  await pass(0.1)
  fw.sdk.hideBannerAd()
  const answers: unknown[] = []
  if (video) {
    new SOVCtrler().videoOrShare(cst.VideoADType.SHOP, result => answers.push(result))
    await pass(0.1)
    video.open()
    await pass(2)
    video.watch()
    await pass(20)
    touch()
    await pass(1)
  }
  if (share) {
    const controls = share()
    new SOVCtrler({ cbShare: controls.share }).share(result => answers.push(result))
    await pass(3)
    controls.succeed()
    await pass(20)
    touch()
  }
  return answers
}

const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)
const touch = () => stage.touch('start', 1, 0, 0)

describe.each(hosts)('%s', (folder, openWith) => {
  const open = () => openWith(allUnits)
  const { video, banner, interstitial, share } = open()

  describe.runIf(video)('rewarded videos', () => {
    /** Requests a video and opens it; `told` has the host report how it ends. Returns the answers. */
    async function play(host: HostDouble, react?: (video: NonNullable<HostDouble['video']>) => void) {
      const answers: (string | undefined)[] = []
      host.ads.showVideoAD(message => answers.push(message || ''), cst.VideoADType.SHOP)
      await pass(0.1)
      host.video!.open()
      await pass(2)
      expect(stage.isFrozen).toBe(true)
      expect(answers).toEqual([])
      expect(host.video!.starts()).toEqual(expect.any(Number))
      react?.(host.video!)
      await pass(1)
      return answers
    }
    const refusal = expect.stringMatching(/^(?!noAds|loadSuccess).+/)

    test('the platform brings the ad units that they ask for', async () => {
      const answers: (string | undefined)[] = []
      openWith({}).ads.showVideoAD(message => answers.push(message), cst.VideoADType.SHOP)
      await pass(0.1)
      if (!answers.join().includes(videoTexts.unknown(''))) return
      const without = Object.entries(platforms).filter(([, row]) => row?.folder === folder && (row.units ?? 'empty') === 'empty')
      const advice = "its row in src/framework/platforms.ts needs units: 'PEAR', which stands for the setting VITE_ADS_PEAR"
      expect(
        without.map(([name]) => name),
        advice,
      ).toEqual([])
    })

    test('watched whole they pay, once each, however often the host says so', async () => {
      const host = open()
      const twice = () => {
        host.video!.watch()
        host.video!.watch()
      }
      expect(await play(host, twice)).toEqual([''])
      expect(stage.isFrozen).toBe(false)
      await pass(2)
      expect(await play(host, twice)).toEqual([''])
      expect(host.video!.starts()).toBe(2)
    })

    test('left early they pay nothing, whatever was watched before or is said after', async () => {
      const host = open()
      await play(host, video => video.watch())
      await pass(2)
      const answers = await play(host, video => {
        video.leave()
        video.fail()
      })
      expect(answers).toEqual([refusal])
      expect(stage.isFrozen).toBe(false)
    })

    test.skipIf(video?.failsAsLeft)(
      'an error is no end: watched whole after it, a video pays who waits, or his next request',
      async () => {
        const host = open()
        const answers = await play(host, video => {
          video.fail()
          video.watch()
        })
        await pass(2)
        host.ads.showVideoAD(message => answers.push(message || ''), cst.VideoADType.SHOP)
        expect(answers).toEqual(answers.length === 1 ? [''] : [expect.stringMatching(/./), ''])
      },
    )

    test('without an advertisement, or without the host, the player is told; the next request is served', async () => {
      const host = open()
      const answers: (string | undefined)[] = []
      const ask = () => host.ads.showVideoAD(message => answers.push(message), cst.VideoADType.SHOP)
      ask()
      await pass(0.1)
      host.video!.fail()
      await pass(2)
      expect(answers).toEqual([expect.stringMatching(/./)])
      expect(stage.isFrozen).toBe(false)
      expect(await play(host, video => video.watch())).toEqual([''])
      await pass(2)
      host.video!.vanish()
      ask()
      await pass(16)
      touch()
      expect(answers).toEqual(Array(2).fill(expect.stringMatching(/./)))
    })

    test('a video whose end is lost gives the player back his game, and the next one pays', async () => {
      const host = open()
      const answers = await play(host)
      await pass(40)
      touch()
      expect(answers).toEqual([refusal])
      expect(stage.isFrozen).toBe(false)
      await pass(1)
      expect(await play(host, video => video.watch())).toEqual([''])
    })

    test('a video that comes too late does not open by itself; on hosts where it does, it pays the next request', async () => {
      const host = open()
      const answers: (string | undefined)[] = []
      const ask = () => host.ads.showVideoAD(message => answers.push(message || ''), cst.VideoADType.SHOP)
      ask()
      await pass(16)
      touch()
      expect(answers).toEqual([refusal])
      expect(stage.isFrozen).toBe(false)
      host.video!.open()
      await pass(1)
      expect(host.video!.starts()).toBe(host.video!.opensItself ? 1 : 0)
      if (host.video!.opensItself) {
        host.video!.watch()
        ask()
      } else answers.push(...(await play(host, video => video.watch())))
      expect(answers).toEqual([refusal, ''])
    })

    test('a phone set back by an hour still gets its videos', async () => {
      const host = open()
      await play(host, video => video.watch())
      vi.setSystemTime(Date.now() - 3_600_000)
      await pass(2)
      expect(await play(host, video => video.watch())).toEqual([''])
    })
  })

  describe.runIf(banner)('banners', () => {
    const show = async ({ ads }: HostDouble) => {
      const bannerNode = stage.top.add(Object.assign(new Node('bannerNode'), { width: 750, y: -667, anchorY: 0 }))
      ads.showBannerAd_withNode(cst.BannerADType.NORMAL, bannerNode)
      await pass(1)
    }

    test('the buttons make room for one, as long as it can be seen', async () => {
      const host = open()
      await show(host)
      host.banner!.load()
      await pass(1)
      expect(host.banner!.visible()).toBe(1)
      expect(stage.bannerHeight > 90).toBe(true)
      expect(stage.bannerHeight < 300).toBe(true)
      host.ads.hideBannerAd!()
      await pass(1)
      expect(host.banner!.visible()).toBe(0)
      expect(stage.bannerHeight).toBe(0)
    })

    test('hidden before it has loaded, it does not come up over the next screen', async () => {
      const host = open()
      await show(host)
      host.ads.hideBannerAd!()
      host.banner!.load()
      await pass(1)
      expect(host.banner!.visible()).toBe(0)
      expect(stage.bannerHeight).toBe(0)
    })

    test('one that cannot be hidden is thrown away, and a size that makes no sense moves nothing', async () => {
      const host = open()
      await show(host)
      host.banner!.load()
      const { bannerHeight } = stage
      host.banner!.resize?.({ width: Number.NaN, height: Number.NaN })
      expect(stage.bannerHeight).toBe(bannerHeight)
      Object.assign(fault, { of: 'hide', how: 'throws' })
      host.ads.hideBannerAd!()
      fault.of = undefined
      expect(host.banner!.visible()).toBe(0)
      expect(stage.bannerHeight).toBe(0)
    })

    test('renewed again and again there is never more than one', async () => {
      const host = open()
      for (let i = 0; i < 3; i++) {
        await show(host)
        host.banner!.load()
        await pass(60)
        expect(host.banner!.visible()).toBe(1)
        host.ads.destoryBannerAd?.()
      }
    })
  })

  describe.runIf(share)('shares', () => {
    /** Shares a card; `then` has the host react. Returns what the game's callback got. */
    async function send(then: (controls: ShareControls) => Promise<void>) {
      const controls = open().share!()
      const answers: unknown[] = []
      controls.share(result => answers.push(result))
      await pass(3)
      await then(controls)
      await pass(3)
      return answers
    }

    test('a card that was sent counts once; it carries its material', async () => {
      const answers = await send(async controls => {
        controls.succeed()
        controls.succeed()
        expect(controls.sent).toHaveLength(1)
        expect(JSON.stringify(controls.sent[0])).toContain(encodeURIComponent('99%的人都错了'))
      })
      expect(answers).toEqual([undefined])
    })

    test.each<[string, (controls: ShareControls) => Promise<void>]>([
      ['one that the host refused', async controls => controls.fail()],
      [
        'one that never left the game, though he was away later',
        async controls => {
          await pass(15)
          touch()
          controls.succeed()
        },
      ],
    ])('%s does not count, and the player hears of it', async (_, then) => {
      expect(await send(then)).toEqual([expect.stringMatching(/./)])
    })

    test('one that is pending while a launch configuration arrives still counts, unless the next one takes its place', async () => {
      const reconfigure = () => void (fw.bb.bms_launchConfig.value = {})
      const answers: unknown[] = []
      const controls = open().share!()
      for (const shares of [[1], [2, 3], [4]]) {
        for (const share of shares) {
          controls.share(result => answers.push([share, result]))
          await pass(3)
          reconfigure()
        }
        controls.succeed()
        await pass(3)
      }
      expect(answers).toEqual([
        [1, undefined],
        [2, { iSuccess: false }],
        [3, undefined],
        // Without a new sharer, hosts that judge by the time away would refuse every second one.
        [4, undefined],
      ])
    })

    test('without a material nothing is sent', async () => {
      common.shareList = {}
      expect(await send(async ({ sent }) => expect(sent).toEqual([]))).toEqual(['素材还没准备好哦'])
    })
  })

  test('whichever function throws or is missing, nothing stops the game; every request is answered, and the next one served', async () => {
    const visitWith = async (of?: string, how?: typeof fault.how) => {
      Object.assign(fault, { of, how, calls: 0 })
      try {
        const host = open()
        const answers = await visit(host)
        fault.of = undefined
        await pass(60)
        return [of, how, answers.length, stage.isFrozen, how === 'is missing' || (await visit(host))[0]]
      } finally {
        fault.of = undefined
      }
    }
    usedFunctions.clear()
    const [, , answers, , first] = await visitWith()
    expect(answers).toBe(Number(!!video) + Number(!!share))
    expect(first).toEqual(video ? '' : undefined)
    for (const name of [...usedFunctions])
      for (const how of ['throws', 'tires', 'is missing'] as const)
        expect(await visitWith(name, how)).toEqual([name, how, answers, false, how === 'is missing' || first])
  })

  test.runIf(interstitial)('an interstitial comes once for each request, and failures keep quiet', async () => {
    const host = open()
    const ask = async () => {
      host.ads.showInsertAd!(cst.InsertADType.NORMAL)
      await pass(0.1)
    }
    await ask()
    host.interstitial!.load()
    await pass(0.1)
    expect(host.interstitial!.visible()).toBe(1)
    await pass(70)
    await ask()
    host.interstitial!.fail()
    await pass(70)
    expect(host.interstitial!.visible()).toBeLessThanOrEqual(1)
  })
})
