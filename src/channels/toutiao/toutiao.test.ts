import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { memoryStorage, Stage, useStorage } from '../../engine/index.ts'
import { common, cst, fw } from '../../framework/index.ts'
import { initLocalStorageData } from '../../framework/localValues.ts'
import { fw_ruvo_NetMgr } from '../../framework/NetMgr.ts'
import { allUnits, miniGameAds } from '../core/doubles.ts'
import type { ShareCard } from '../core/sharers.ts'
import { kiru_ruvo_SOVHandler_toutiao } from './kiru_ruvo_SOVHandler_toutiao.ts'
import { kiru_vemo_ToutiaoAdCtrler } from './kiru_vemo_ToutiaoAdCtrler.ts'
import { kiru_vemo_ToutiaoLoginCtrler } from './kiru_vemo_ToutiaoLoginCtrler.ts'
import type { Toutiao } from './runtime.ts'
import { ToutiaoRecorder } from './ToutiaoRecorder.ts'
import { Promotion } from './ttPindleCommon.ts'

beforeEach(() => {
  vi.useFakeTimers()
  vi.spyOn(console, 'info').mockImplementation(() => {})
  vi.spyOn(console, 'error').mockImplementation(() => {})
  useStorage(memoryStorage())
  fw.lsd = initLocalStorageData()
  fw.net = new fw_ruvo_NetMgr({ backend: 'https://game.example/' })
  cst.AppConst.BMS_APP_NAME = 'vapettt'
  common.stage = new Stage()
  common.shareList = { 3: [{ id: 7, title: '99%的人都错了', image: 'a.png' }] }
})
afterEach(() => {
  common.stage = undefined
  common.lauchConfig = {}
  vi.useRealTimers()
  vi.restoreAllMocks()
})

const answers: Record<string, unknown> = {
  '/common/tt/session/sign_in': { anonymous_openid: 'a', openid: 'o' },
  '/game/Video/getPreVideoId?dr_pid=7': 'next',
  '/game/user/auth': { open_id: 'promoter' },
}

/** Starts the game with this launch query; `requests` collects the requests to the backends. */
function arrive(query: Record<string, unknown>) {
  const requests: [path: string, fields?: object][] = []
  const cards: ShareCard[] = []
  let menu: Parameters<NonNullable<Toutiao['onShareAppMessage']>>[0] = () => undefined
  const recorder = {
    start: vi.fn(),
    stop: vi.fn(),
    onError() {},
    onStop: (listener: (clip: { videoPath?: string }) => void) => void (recorder.stopped = listener),
    stopped: (_: { videoPath?: string }) => {},
  }
  const host = {
    ...miniGameAds().runtime,
    getLaunchOptionsSync: () => ({ query }),
    login: ({ success }) => success({ code: 'code', anonymousCode: 'nobody' }),
    getUserInfo: ({ success }) => success({ rawData: 'raw' }),
    request({ url, data, success }) {
      const path = url.replace(/^https:\/\/(game|ads)\.example/, '')
      requests.push([path, data])
      success({ data: { code: 0, data: answers[path] } })
    },
    shareAppMessage: card => void cards.push(card),
    onShareAppMessage: answer => void (menu = answer),
    getGameRecorderManager: () => recorder,
  } satisfies Toutiao
  const promotion = new Promotion(host)
  promotion.domain = 'https://ads.example'
  new kiru_vemo_ToutiaoLoginCtrler(promotion).login()
  new kiru_ruvo_SOVHandler_toutiao(host, promotion)
  return { host, promotion, requests, cards, recorder, menu: (channel?: string) => menu({ channel }) }
}

const app = { bms_app_name: 'vapettt' }
const signIn = ['/common/tt/session/sign_in', { anonymous_code: 'nobody', code: 'code', app_name: 'vapettt' }]
const known = { user_info: { anonymous_openid: 'a', openid: 'o' } }

test.each<[string, Record<string, unknown>, unknown[], object]>([
  ['by himself', {}, [signIn], { ...app, ...known, play_type: 'normal' }],
  [
    'through a promoter’s video',
    { dr_type: 'share', dr_pid: '7', pre_video_id: 'v1', dr_params: '{"broken' },
    [signIn],
    { ...app, ...known, play_type: 'daren', dr_pid: '7', pre_video_id: 'v1' },
  ],
  [
    'as a promoter',
    { dr_type: 'promote', dr_pid: 7 },
    [
      ['/game/Video/getPreVideoId?dr_pid=7', undefined],
      ['/game/user/auth', { ...app, code: 'code', raw_data: 'raw', dr_pid: 7 }],
    ],
    { ...app, user_info: {}, play_type: 'normal' },
  ],
])(
  'a player who came %s is signed in, and each video that he watched whole is counted once',
  async (_, query, first, watched) => {
    const { requests, promotion } = arrive(query)
    expect(requests).toEqual(first)
    const { runtime, controls } = miniGameAds()
    const ads = new kiru_vemo_ToutiaoAdCtrler(allUnits, runtime, promotion)
    const answers = vi.fn()
    for (const end of [controls.video.watch, controls.video.leave, controls.video.watch]) {
      ads.showVideoAD(answers, cst.VideoADType.SHOP)
      controls.video.open()
      await vi.advanceTimersByTimeAsync(2000)
      end()
      end()
    }
    expect(answers.mock.calls.map(([message]) => message)).toEqual(['', '未完整观看视频广告', ''])
    expect(requests.slice(first.length)).toEqual(Array(2).fill(['/game/Video/apd', watched]))
  },
)

test('without addresses nobody is asked who he is', () => {
  fw.net = new fw_ruvo_NetMgr({ backend: '' })
  const login = vi.fn()
  for (const query of [{}, { dr_type: 'promote', dr_pid: 7 }])
    new Promotion({ ...arrive({}).host, getLaunchOptionsSync: () => ({ query }), login }).ttLogin()
  expect(login).not.toHaveBeenCalled()
})

test('a promoter’s videos say who he is, and no parameter can add others; the next one follows on them', () => {
  const { menu, requests } = arrive({ dr_type: 'promote', dr_pid: 7, dr_params: '{"from":"a&dr_pid=8"}' })
  const card = menu('video')!
  const query = Object.fromEntries(new URLSearchParams(String(card.query)))
  expect(query).toEqual({ dr_pid: '7', dr_type: 'share', pre_video_id: 'next', dr_params: '{"from":"a&dr_pid=8"}' })
  expect(card).toMatchObject({ channel: 'video', title: '99%的人都错了', extra: { withVideoId: true } })
  requests.length = 0
  card.success!({ videoId: 'v9' })
  expect(requests).toEqual([
    ['/game/Video/saveVideo', { ...app, dr_pid: 7, video_id: 'v9', pre_video_id: 'next' }],
    ['/game/Video/getPreVideoId?dr_pid=7', undefined],
  ])
  const guest = arrive({})
  const guestCard = guest.menu('video')!
  expect(guestCard).toMatchObject({ channel: 'video', query: '' })
  guest.requests.length = 0
  guestCard.success!({ videoId: 'v9' })
  expect(guest.requests).toEqual([])
  expect(menu()).toMatchObject({ query: expect.stringMatching(/^bms=/) })
})

test('a video that counts as loaded is shown at once; refused, it is loaded for the next request', async () => {
  common.lauchConfig = { adRewardType: 1 }
  const { runtime, made, controls } = miniGameAds()
  const ads = new kiru_vemo_ToutiaoAdCtrler(allUnits, runtime, new Promotion())
  const answers: unknown[] = []
  const ask = async () => {
    ads.showVideoAD(message => answers.push(message), cst.VideoADType.SHOP)
    await vi.advanceTimersByTimeAsync(2000)
  }
  ads.precreateVideoAd(undefined, cst.VideoADType.SHOP)
  const [video] = made.videos
  const load = vi.spyOn(video!, 'load')
  await ask()
  expect(controls.video.starts()).toBe(1)
  expect(load).toHaveBeenCalledTimes(0)
  controls.video.watch()
  expect(load).toHaveBeenCalledOnce()
  video!.emitLoad()
  await vi.advanceTimersByTimeAsync(1)
  vi.spyOn(video!, 'show').mockRejectedValueOnce(new Error('not ready'))
  await ask()
  await ask()
  controls.video.open()
  await vi.advanceTimersByTimeAsync(2000)
  expect(load).toHaveBeenCalledTimes(2)
  controls.video.watch()
  expect(answers).toEqual(['', '内容正在加载中，请稍后再试！', ''])
})

test('a clip of three seconds or more can be published, once for a reward', async () => {
  const { host, promotion, recorder, cards } = arrive({})
  const clips = new ToutiaoRecorder(host, promotion)
  const answers: boolean[] = []
  const share = () => clips.share(isShared => answers.push(isShared))
  const record = async (seconds: number) => {
    clips.start()
    await vi.advanceTimersByTimeAsync(seconds * 1000)
    clips.stop()
    return clips.hasClip()
  }
  expect(clips.hasClip()).toBe(false)
  expect(await record(2)).toBe(false)
  expect(await record(20)).toBe(true)
  share()
  expect(cards).toEqual([])
  recorder.stopped({ videoPath: 'clip.mp4' })
  expect(cards).toMatchObject([{ channel: 'video', extra: { videoPath: 'clip.mp4' } }])
  ;(cards[0]!.fail as () => void)()
  expect(answers).toEqual([false])
  expect(clips.hasClip()).toBe(true)
  share()
  cards[1]!.success!({})
  share()
  expect(answers).toEqual([false, true, false])
  expect(clips.hasClip()).toBe(false)
  await record(20)
  share()
  await vi.advanceTimersByTimeAsync(6000)
  expect(answers).toEqual([false, true, false, false])
})

test.each([
  ['before the next recording begins', false],
  ['while the next one runs', true],
])('a published clip is that of the last level, also if the host writes the one before %s', async (_, isLate) => {
  const { host, promotion, recorder, cards, requests } = arrive({ dr_type: 'promote', dr_pid: 7 })
  const clips = new ToutiaoRecorder(host, promotion)
  const writeFirst = () => recorder.stopped({ videoPath: 'first.mp4' })
  clips.start()
  await vi.advanceTimersByTimeAsync(20_000)
  clips.stop()
  if (!isLate) writeFirst()
  clips.start()
  if (isLate) writeFirst()
  await vi.advanceTimersByTimeAsync(20_000)
  clips.stop()
  clips.share(() => {})
  recorder.stopped({ videoPath: 'second.mp4' })
  expect(cards.map(({ extra }) => extra)).toEqual([{ withVideoId: true, videoPath: 'second.mp4' }])
  requests.length = 0
  cards[0]!.success!({ videoId: 'v9' })
  expect(requests[0]?.[0]).toBe('/game/Video/saveVideo')
})

test('where nothing can be recorded no clip is offered', async () => {
  const clips = new ToutiaoRecorder({ ...arrive({}).host, getGameRecorderManager: undefined })
  clips.start()
  await vi.advanceTimersByTimeAsync(9000)
  clips.stop()
  expect(clips.hasClip()).toBe(false)
})

test('banners stand in the middle of the screen’s foot, wherever they were asked for', () => {
  const { runtime, made } = miniGameAds()
  const ads = new kiru_vemo_ToutiaoAdCtrler(allUnits, runtime, new Promotion())
  ads.showBannerAd_withStyle(cst.BannerADType.NORMAL, { top: 10, width: 300 })
  const [banner] = made.banners
  expect(banner!.style).toEqual({ left: 62.5, top: 467, width: 250 })
  banner!.emitLoad()
  banner!.emit('Resize', { width: 250, height: 80 })
  expect(banner!.style).toMatchObject({ left: 62.5, top: 587 })
})
