import { afterEach, expect, test, vi } from 'vitest'
import { platformNames, platforms } from '../framework/index.ts'
import { initPlatformConfig } from '../framework/platformSetup.ts'
import { hosts } from './index.ts'

afterEach(() => {
  vi.restoreAllMocks()
})

test('every platform finds its host, whose controllers can be built also where the host’s own objects are missing', async () => {
  vi.spyOn(console, 'info').mockImplementation(() => {})
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {})
  for (const name of platformNames) await initPlatformConfig('dev', name, 0, hosts)
  expect(errors.mock.calls.filter(([text]) => String(text).startsWith('[StartUp]'))).toEqual([])
})

test('every host has its stand-in, with which hosts.test.ts drives it', () => {
  const driven = Object.keys(import.meta.glob('./*/hostDouble.ts')).map(file => file.split('/')[1]!)
  expect(Object.keys(hosts.load).filter(folder => !driven.includes(folder))).toEqual([])
})

test('whoever brings a recorder says so: the levels are recorded where clips can be published', async () => {
  const silent = platformNames.map(name => platforms[name]).filter(row => row?.folder && !row.can?.includes('publishClips'))
  const brought = await Promise.all(
    silent.map(async row => (await hosts.load[row!.folder!]?.())?.default.ScreenRecorder && row!.folder),
  )
  expect(brought.filter(Boolean)).toEqual([])
})

test('every host has its platform: without a row in framework/platforms.ts the game never uses it', () => {
  const entered = platformNames.map(name => platforms[name]?.folder)
  expect(Object.keys(hosts.load).filter(folder => !entered.includes(folder))).toEqual([])
})
