import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { BannerSlot } from './bannerSlot.ts'
import { AdDouble } from './doubles.ts'

const place = () => ({ left: 0, top: 0, width: 300, height: 90 })
const settled = () => new Promise(resolve => setTimeout(resolve))

beforeEach(() => void vi.spyOn(console, 'info').mockImplementation(() => {}))
afterEach(() => void vi.restoreAllMocks())

/** A slot whose host answers each `show` only when the test calls its function in `refusals`. */
function open(isLostByRefusal = false) {
  const made: AdDouble[] = []
  const refusals: (() => void)[] = []
  const create = () => {
    const ad = new AdDouble()
    ad.show = () => {
      ad.isSeen = true
      return new Promise((_, refuse) => refusals.push(() => refuse(new Error('refused'))))
    }
    made.push(ad)
    return ad
  }
  const slot = new BannerSlot({ name: 'test', create, isLostByError: true, isLostByRefusal })
  slot.show('unit', place)
  made[0]!.emitLoad()
  return { slot, made, refusals }
}

test.each([
  ['is tried again', false, 1],
  ['makes way for a new one, where the host wants that', true, 2],
])('a banner that the host would not show %s', async (_, isLost, count) => {
  const { slot, made, refusals } = open(isLost)
  refusals[0]!()
  await settled()
  expect([made[0]!.isSeen, made[0]!.isGone]).toEqual([false, isLost])
  slot.show('unit', place)
  made.at(-1)!.emitLoad()
  expect([made.length, made.at(-1)!.isSeen]).toEqual([count, true])
})

test('a refusal that comes late does not hide a banner that was shown again meanwhile', async () => {
  const { slot, made, refusals } = open()
  slot.hide()
  slot.show('unit', place)
  refusals[0]!()
  await settled()
  expect(made[0]!.isSeen).toBe(true)
})
