import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { testBackend } from '../testBackend.ts'
import { OrlixJsSdk } from './OrlixJsSdk.ts'
import { ApiRequst } from './orlixRequests.ts'

let sent: { path: string; body: string }[]
let replies: Record<string, unknown>

beforeEach(() => {
  vi.useFakeTimers()
  sent = []
  replies = {}
  vi.stubGlobal('fetch', async (address: string, { body = '' }: { body?: string } = {}) => {
    const path = address.replace('http://log', '')
    sent.push({ path, body: decodeURIComponent(body) })
    return { ok: true, status: 200, text: async () => JSON.stringify(replies[path] ?? { code: 0 }) }
  })
  Object.assign(OrlixJsSdk, { apiRequest: new ApiRequst() })
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

function client() {
  const made = new OrlixJsSdk(1, 'game', true)
  OrlixJsSdk.apiRequest.address = 'http://log'
  return made
}

test('reports wait for the login, at most 100, and then leave one by one', async () => {
  const sdk = client()
  sdk.statevent('coins', { n: 5 })
  for (let i = 0; i < 100; i++) sdk.statevent('more')
  await vi.advanceTimersByTimeAsync(2000)
  expect(sent).toEqual([])
  new OrlixJsSdk(1, 'game', true)
  OrlixJsSdk.apiRequest.address = 'http://log'
  sdk.setLogin({ open_id: 'me' })
  await vi.advanceTimersByTimeAsync(500)
  const path = '/statistics/user_behavior_log'
  expect(sent).toEqual([{ path, body: 'event=coins&param={"n":5}&app_name=game&open_id=me&platform_name=weixin' }])
  await vi.advanceTimersByTimeAsync(60000)
  expect(sent).toHaveLength(100)
  sdk.statevent('now')
  expect(sent).toHaveLength(101)
})

test('player information goes out at once, then the latest every 30 s', async () => {
  const sdk = client()
  sdk.setLogin({ open_id: 'me' })
  for (const level of [1, 1, 2, 3, 4]) sdk.updatePlayerInfo({ level })
  expect(sent).toHaveLength(1)
  await vi.advanceTimersByTimeAsync(90000)
  expect(sent.map(({ body }) => /"level":(\d)/.exec(body)![1])).toEqual(['1', '4'])
})

test('lists are fetched once and filtered', async () => {
  const sdk = client()
  sdk.setLogin({ open_id: 'me' })
  replies['/common/game/v2/ads'] = {
    code: '0',
    data: {
      list: [
        { flag: 'sdk_suspend_ads', id: 1 },
        { flag: 'other', id: 2 },
      ],
    },
  }
  replies['/common/game/share_list'] = { code: 0, data: { list: [{ position: '3' }, { position: 3 }, { position: 4 }] } }
  const [ads, shares] = [vi.fn(), vi.fn()]
  for (let i = 0; i < 2; i++) {
    sdk.getSuspendAds(ads)
    sdk.shoreInfo(3, shares)
    await vi.advanceTimersByTimeAsync(1)
  }
  expect(ads.mock.calls).toEqual([[[{ flag: 'sdk_suspend_ads', id: 1 }]], [[{ flag: 'sdk_suspend_ads', id: 1 }]]])
  expect(shares.mock.calls[1]![0]).toHaveLength(2)
  expect(sent).toHaveLength(2)
  sdk.statAdClick({ flag: 'a', id: '9', name: 'x' })
  sdk.statAdClick({ id: 9 })
  expect(sent[2]!.body).toContain('"ad_id":9')
  expect(sent).toHaveLength(3)
})

test('a refusal or a reply that is no JSON is told to nobody, a lost connection to the one who asked', async () => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {})
  const replies = [503, '<html>', { code: 0 }]
  const backend = await testBackend(() => replies.shift())
  const sdk = client()
  OrlixJsSdk.apiRequest.address = backend.address
  sdk.setLogin({ open_id: 'me' })
  const callback = vi.fn()
  for (let i = 0; i < 3; i++) {
    sdk.statRequest({ event: 'e' }, callback)
    await vi.waitFor(() => expect(backend.requests).toHaveLength(i + 1))
    await new Promise(done => setTimeout(done, 30))
  }
  backend.close()
  sdk.statRequest({ event: 'e' }, callback)
  const materials = vi.fn()
  sdk.shoreInfo(3, materials)
  await vi.waitFor(() => expect(callback).toHaveBeenCalledTimes(2))
  await vi.waitFor(() => expect(materials.mock.calls).toEqual([[[]]]))
  expect(callback.mock.calls.flat()).toEqual([{ code: 0 }, { code: 500, data: {}, msg: '服务器请求失败' }])
  expect(errors).toHaveBeenCalledTimes(4)
  errors.mockRestore()
})
