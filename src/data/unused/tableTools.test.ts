import { afterEach, expect, test, vi } from 'vitest'
import { testBackend } from '../../framework/testBackend.ts'
import { Cfg } from '../Cfg.ts'
import { unusedOfCfg } from './tableTools.ts'

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

test('a table takes only rows, from the server or else from the release', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const gifts = (keys: number) => ({ 1: { id: 1, RewardTypes: [1], RewardDatas: [keys] } })
  const answers: Record<string, object | string | number> = { '/Gift.json': gifts(7), '/Nothing.json': gifts(7) }
  const { address, close } = await testBackend(({ path }) => answers[path] ?? 404)
  const send = fetch
  vi.stubGlobal('fetch', (to: string, order: RequestInit) => send(new URL(to, address), order))
  const [label, bar] = [{ text: '' }, { progress: 0 }]
  const load = (name = 'Gift') => unusedOfCfg.initRemoteJson(`${address}/${name}`, label, bar)
  const keys = () => Cfg.Gift.get(1)?.RewardDatas

  await load()
  expect(keys()).toEqual([7])
  expect(Cfg.Gift.count).toBe(1)
  expect(label.text).toBe('1%')
  expect(bar.progress).toBe(0.01)
  for (const wrong of [503, '<html>', 'null', {}, [], { code: 1, msg: 'busy' }, { 1: { id: 2 } }]) {
    answers['/Gift.json'] = wrong
    await load()
  }
  expect(keys()).toEqual([7])
  expect(unusedOfCfg.cfgLoadNum).toBe(1)
  answers['/config/Gift.json'] = gifts(8)
  for (let i = 0; i < 11; i++) await load()
  expect(keys()).toEqual([8])
  expect(unusedOfCfg.cfgLoadNum).toBe(12)
  expect(label.text).toBe('10%')
  expect(bar.progress).toBe(0.1)

  await load('Nothing')
  expect(warn).toHaveBeenLastCalledWith('Cfg.initRemoteJson null, Nothing')
  answers['/config/Other.json'] = gifts(9)
  await expect(load('Other')).rejects.toThrow('Other')
  close()
})
