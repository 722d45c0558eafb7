import { afterEach, expect, test, vi } from 'vitest'
import { bmsCtl, common, fw } from '../../framework/index.ts'
import { fw_ruvo_NetMgr } from '../../framework/NetMgr.ts'
import { testBackend } from '../../framework/testBackend.ts'
import { kiru_vemo_H5_4399AdCtrler } from '../h5-4399/kiru_vemo_H5_4399AdCtrler.ts'
import { kiru_ruvo_SOVHandler_wx } from '../wechat/kiru_ruvo_SOVHandler_wx.ts'

afterEach(() => {
  Object.assign(common, { lauchConfig: {}, shareList: {} })
  Object.assign(bmsCtl.GetInstance(), { m_requestConfigSuccessFlag: false, m_requestShareSuccessFlag: false })
  vi.restoreAllMocks()
})

test.each([
  ['on', { questionVideo: true }, [{ position: 3, title: '谁会？' }], 1],
  ['off', { questionVideo: 0 }, [], 0],
])('where the first requests failed, a refused tap learns that videos and shares are %s', async (_, config, list, opened) => {
  vi.spyOn(console, 'info').mockImplementation(() => {})
  let isUp = false
  const backend = await testBackend(({ path }) => (isUp ? { data: path.includes('info') ? config : { list } } : 503))
  fw.net = new fw_ruvo_NetMgr({ backend: backend.address })
  const requests = (['requestConfig', 'requestShare'] as const).map(name => vi.spyOn(bmsCtl.GetInstance(), name))
  const [canPlayAd, shareAppMessage, refused] = [vi.fn(), vi.fn(), vi.fn()]
  const ads = new kiru_vemo_H5_4399AdCtrler({}, { canPlayAd, playAd() {} })
  const shares = new kiru_ruvo_SOVHandler_wx({ shareAppMessage } as never)
  async function tap() {
    ads.showVideoAD(refused)
    shares.cbShare(refused)
    await Promise.all(requests.flatMap(({ mock }) => mock.results.map(({ value }) => value)))
  }

  await tap()
  isUp = true
  await tap()
  expect(refused).toHaveBeenCalledTimes(4)
  expect(backend.requests).toHaveLength(4)
  await tap()
  await vi.waitFor(() => expect([canPlayAd, shareAppMessage].map(({ mock }) => mock.calls.length)).toEqual([opened, opened]))
  expect(refused).toHaveBeenCalledTimes(opened ? 4 : 6)
  // The backend counts the cards that players send.
  const later = () => backend.requests.slice(4).map(({ path }) => path)
  await vi.waitFor(() => expect(later()).toEqual(Array(opened).fill('/common/game/share_show')))
  backend.close()
})
