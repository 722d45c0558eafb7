import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { type Clip, clipUrl, effects, isClip, loops } from '.'

test('every clip has its file, also under its aliases', () => {
  const aliases: Clip[] = ['movra_dasp_boxing', 'movra_dasp_newYear', 'movrb_dasp_kiss', 'movrb_dasp_curtain']
  const names = [...effects, ...(Object.keys(loops) as Clip[]), ...aliases]
  const absent = names.filter(name => !existsSync(join(import.meta.dirname, '../..', clipUrl(name))))
  expect(absent).toEqual([])
})

test('a name from outside is a clip only if it is listed', () => {
  expect(['movra_dasp_error', 'classBg', 'toString', '', '../x'].map(isClip)).toEqual([true, true, false, false, false])
})
