import { afterEach, expect, it } from 'vitest'
import { usedArt } from '../../../art/index.ts'
import { fw } from '../../../framework/fw.ts'
import { Platform } from '../../../framework/platforms.ts'
import { teacher } from './teacher.ts'

afterEach(() => {
  fw.pf = undefined
})

it('a teacher keeps the dress of the platform in every look, and a release has both', () => {
  const looks = () => {
    const { look, options } = teacher('wang', { pose: 'think' }, 0, 0, 300, { frames: [{ pose: 'point' }] })
    return [look, ...(options?.frames ?? [])].map(one => (one?.kind === 'picture' ? one.art : ''))
  }
  const usual = looks()
  expect(usual).toEqual(['person/wang/think/think', 'person/wang/point/happy'])
  fw.pf = Platform.ZJTD
  const other = looks()
  expect(other).toEqual(usual.map(art => `${art}/clothes=suitBlack`))
  for (const art of [...usual, ...other]) expect([...usedArt.keys()]).toContain(art)
})
