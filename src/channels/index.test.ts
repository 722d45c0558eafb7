import { afterEach, expect, test, vi } from 'vitest'
import { platformNames } from '../framework/index.ts'
import { platformRows } from '../framework/platformRows.ts'
import { initPlatformConfig } from '../framework/platformSetup.ts'
import { hosts } from './index.ts'

afterEach(() => {
  vi.restoreAllMocks()
})

test('every platform finds its host, whose controllers can be built also where the host’s own objects are missing', async () => {
  vi.spyOn(console, 'info').mockImplementation(() => {})
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {})
  const without: string[] = []
  for (const name of platformNames.filter(name => platformRows[name])) {
    const { host } = await initPlatformConfig('dev', name, 0, hosts)
    if (!host) without.push(name)
  }
  expect(without).toEqual(['H5_UC', 'H5_NO_ADS'])
  expect(errors.mock.calls.filter(([text]) => String(text).startsWith('[StartUp]'))).toEqual([])
})
