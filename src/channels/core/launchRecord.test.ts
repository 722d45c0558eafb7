import { expect, test, vi } from 'vitest'
import { ChannelType, fw } from '../../framework/index.ts'
import { type LaunchOptions, launchRecord } from './launchRecord.ts'

const { NONE, QRCODE, EVERY_SOURCE, SHARE } = ChannelType
const own = { enterSource: 'vapet', type: NONE }
const bms = { id: 7, title: '99%的人都错了' }
const text = JSON.stringify(bms)

test.each<[string, LaunchOptions | undefined, object]>([
  ['nothing', undefined, own],
  ['a code', { query: { scene: 1011, bms: text } }, { enterSource: '1011', type: QRCODE, promoSource: '1011', promoLv: 1 }],
  [
    'another program',
    { query: {}, referrerInfo: { extraData: { source: 'friend' } } },
    { enterSource: 'friend', type: EVERY_SOURCE, promoSource: 'friend', promoLv: 1 },
  ],
  ['a card', { query: { bms: text } }, { enterSource: 'dialog', type: SHARE, bms }],
  ['a card, still encoded', { query: { bms: encodeURIComponent(text) } }, { enterSource: 'dialog', type: SHARE, bms }],
  [
    'a card of another game',
    { query: { promoSource: 'abc', promoLv: '2' } },
    { enterSource: 'dialog', type: SHARE, promoSource: 'abc', promoLv: 3 },
  ],
  ['its own card', { query: { promoSource: 'vapet', promoLv: '2' } }, { enterSource: 'dialog', type: SHARE, promoLv: '2' }],
  ['a card that cannot be read', { query: { bms: '{"id":' } }, own],
])('the way in by %s', (_, options, record) => {
  vi.spyOn(console, 'info').mockImplementation(() => {})
  expect(launchRecord(options, 'vapet', '[test]')).toEqual(record)
})

test('what a share carries arrives', () => {
  const query = Object.fromEntries(new URLSearchParams(fw.Util.objToPath({ bms })))
  expect(launchRecord({ query }, 'vapet', '[test]').bms).toEqual(bms)
})
