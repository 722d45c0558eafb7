import { expect, test } from 'vitest'
import { memoryStorage, useStorage } from '../../engine/index.ts'
import { common } from '../common.ts'
import { fw } from '../fw.ts'
import { initLocalStorageData } from '../localValues.ts'
import { statsCtl } from '../statsCtl.ts'
import { kiru_vemo_lvlIndexCtrler } from './lvIndex.ts'

test('the cursor over the levels', () => {
  useStorage(memoryStorage())
  common.maxLevel = 10
  fw.lsd = initLocalStorageData()
  fw.lsd.clearLv.value = { 1: 1, 2: 1, 4: 1 }
  const levels = new kiru_vemo_lvlIndexCtrler()
  expect(levels.nextRlsLv).toBe(3)
  expect(levels.currentLevel).toBe(3)
  expect(levels.clearLvCount).toBe(2)
  fw.cls = { lvIndex: levels }
  expect([statsCtl.getLevelReportNum(), statsCtl.getLevelReportNum(12)]).toEqual(['003', '012'])
  levels.saveLevelInfo()
  levels.saveLevelInfo()
  expect(levels.nextRlsLv).toBe(5)
  for (let level = 1; level <= 10; level++) fw.lsd.clearLv.value[level] = 1
  levels.currentGameIndex = 0
  expect(levels.nextRlsLv).toBe(11)
  levels.jumpToLv()
  expect([levels.currentLevel, common.currentLevel]).toEqual([10, 10])
})
